/*
 * Runs the account thunks on a simulated phone against a test server, and checks both the requests
 * and what the two sides hold afterwards. Links from mails are opened by fetching them from the
 * server, and the phone's network can lose a request or hold back an answer.
 */
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { items } from '@/platform/fakes/deviceItems';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { changeEmail, changePassword, deleteAccount, register } from './account';

// Time passes only when a test advances it, so the wait of 20 seconds costs none.
beforeEach(() => jest.useFakeTimers());

test('a registration tells what was agreed to, and logs nobody in', async () => {
  const server = new TestServer();
  const phone = await TestPhone.start(server);
  const login = { email: 'ann@example.org', password: 'velvet otter lantern' };
  await phone.dispatch(register(login.email, login.password));
  const { body } = phone.network.calls[0]!;
  expect(JSON.parse(body)).toMatchObject({
    username: login.email,
    eula_version: 1,
    privacy_notice_version: 1,
  });
  // The thunk hashes the password before it builds the body, so the plain text must not appear
  // anywhere in it.
  expect(body).not.toContain(login.password);
  expect(phone.state.auth.user).toBeNull();

  await server.fetch(server.linkTo(login.email));
  expect(await server.logIn(login)).toMatchObject({ email: login.email });
});

test('a new password and a confirmed new address open the account, and push messages still come', async () => {
  // The token has to be stored before the password changes, as the thunk registers the stored one
  // again.
  items.set('pushToken', 'push-1');
  const server = new TestServer();
  const ann = await server.createAccount();
  const phone = await TestPhone.start(server, ann);
  const login = { email: 'new@example.org', password: 'velvet otter lantern' };
  await phone.dispatch(changePassword(ann.password, login.password));
  // changePassword does not wait for the push token's registration. Advancing by 0 ms lets the
  // pending promises run before the table is read.
  await jest.advanceTimersByTimeAsync(0);
  expect(server.db.all('SELECT account FROM push_tokens')).toEqual([{ account: ann.user_id }]);
  await phone.dispatch(changeEmail(login.email, login.password));
  await server.fetch(server.linkTo(login.email));
  expect(await server.logIn(login)).toMatchObject({ user_id: ann.user_id });
});

test('only a deletion that the server has confirmed signs the user out, and none is sent after that', async () => {
  const server = new TestServer();
  const phone = await TestPhone.start(server, await server.createAccount());
  // The first deletion gets no answer because its request is lost, so the user must stay signed in
  // and can try again.
  phone.network.loseRequest('coreDeleteUserPost');
  await expect(phone.dispatch(deleteAccount())).rejects.toMatchObject({ result_code: '-1' });
  expect(phone.state.auth.user).not.toBeNull();

  await phone.dispatch(deleteAccount());
  expect(phone.state.auth.user).toBeNull();
  // Rejected with the constant itself, before a request is made: the count below stays at 2, the
  // lost deletion and the confirmed one.
  await expect(phone.dispatch(deleteAccount())).rejects.toBe(NOT_LOGGED_IN);
  expect(phone.network.calls.filter(({ name }) => name === 'coreDeleteUserPost')).toHaveLength(2);
});

test.each([
  ['coreRegisterUserPost', register('ann@example.org', 'velvet otter lantern'), /may have been created/],
  ['coreDeleteUserPost', deleteAccount(), /may be deleted/],
] as const)(
  'without an answer to %s, the user is told after 20 seconds what may have happened',
  async (name, action, text) => {
    const server = new TestServer();
    const phone = await TestPhone.start(server, await server.createAccount());
    const held = phone.network.hold(name, 'answer');
    const told = jest.fn();
    phone.dispatch(action).catch(told);
    await held.reached;
    // The request has reached the server by now and its answer is held. At 19,999 ms nothing may
    // be told yet; one more millisecond completes the 20 seconds.
    await jest.advanceTimersByTimeAsync(19_999);
    expect(told).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(told).toHaveBeenCalledWith(expect.objectContaining({ result_msg: expect.stringMatching(text) }));
  },
);
