/*
 * Drives apiError mainly through one operation, a password change, sent from a test phone to a
 * test server. The cases refuse calls or let the token expire, then look at the calls sent, the
 * error that the caller gets, the session and the crash reports. The order of the calls shows
 * whether a recovery ran and whether the operation was sent again.
 */
import { crashReporter } from '@/core/reporting/crashReporter';
import { callServer } from '@/core/server/callServer';
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { hashPassword } from '@/core/server/hashPassword';
import { askForLogin } from '@/modules/Auth/forcedLogin';
import { logout } from '@/modules/Auth/logout';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { apiError } from './apiError';
import { askForUpdate } from './prompts';

// Jest lifts these mocks above the imports, so apiError gets them too, and the prompts are only
// counted.
jest.mock('./prompts', () => ({ askForUpdate: jest.fn() }));
jest.mock('@/modules/Auth/forcedLogin', () => ({ askForLogin: jest.fn() }));
const notify = jest.spyOn(crashReporter, 'notify').mockImplementation();

const change = 'coreChangePasswordPost';

async function setUp() {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  const body = { current_password: hashPassword(account.password), password: hashPassword('new') };
  return {
    server,
    account,
    phone,
    changePassword: () => phone.dispatch(callServer(change, body, 'CHANGE_PASSWORD')),
    // Asks the server itself: the new password logs in only after a change that went through, and
    // a refusal becomes false.
    isChanged: () => server.logIn({ ...account, password: 'new' }).then(Boolean, () => false),
    sent: () => phone.network.calls.map(({ name }) => name),
  };
}

// Fake timers hold back the log-in screen until a test advances them. Clearing empties the
// recorded calls and keeps the silent notify.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('after an expired token the operation is sent again, and nothing covers the app', async () => {
  const { phone, changePassword, isChanged, sent } = await setUp();
  const { token } = phone.state.auth.user!;
  phone.expireToken();
  const isCovered = jest.fn();
  // Looks at every change of the store, since a cover that was shown only for a moment would be
  // missed at the end.
  phone.store.subscribe(() => isCovered(Boolean(phone.state.auth.loading)));
  await changePassword();
  expect(sent()).toEqual([change, 'coreLoginUserPost', change]);
  expect(await isChanged()).toBe(true);
  expect(phone.state.auth.user?.token).not.toBe(token);
  expect(isCovered).not.toHaveBeenCalledWith(true);
});

test('176 logs in with the raw device id and keeps the stored token', async () => {
  const { phone, changePassword, isChanged } = await setUp();
  const { user } = phone.state.auth;
  phone.network.refuse(change, '176');
  await changePassword();
  // The first call is the refused change, the second the silent log-in.
  expect(JSON.parse(phone.network.calls[1]!.body)).toMatchObject({ device_id: '00c0ffee' });
  expect(await isChanged()).toBe(true);
  // The very same object, so this log-in has stored nothing in its place.
  expect(phone.state.auth.user).toBe(user);
});

test.each([204, 180, 227])('%d is followed by a repair, a sync and the operation itself', async (code) => {
  const { phone, changePassword, isChanged } = await setUp();
  phone.network.refuse(change, code);
  await changePassword();
  expect(phone.state.sync.synced_first_time).toBe(true);
  expect(await isChanged()).toBe(true);
});

test.each([145, 176, 204, 180, 227])('%d gets one recovery only', async (code) => {
  const { phone, changePassword, sent } = await setUp();
  // The refusals outlast the retry, whose failure finds its code in recovered and is given up.
  phone.network.refuse(change, code, 5);
  await expect(changePassword()).rejects.toMatchObject({ result_code: code });
  expect(sent().filter((name) => name === change)).toHaveLength(2);
});

test.each([145, 156, 176])('a silent log-in refused with %d fails the operation', async (code) => {
  const { phone, changePassword, sent } = await setUp();
  phone.expireToken();
  phone.network.refuse('coreLoginUserPost', code, 5);
  await expect(changePassword()).rejects.toMatchObject({ result_code: code });
  // When the recovery itself fails, the operation isn't sent again.
  expect(sent()).toEqual([change, 'coreLoginUserPost']);
  // Of these codes only 156 means an outdated app, which brings up the update prompt.
  expect(askForUpdate).toHaveBeenCalledTimes(code === 156 ? 1 : 0);
});

test('with nobody signed in there is no token to renew', async () => {
  const phone = await TestPhone.start(new TestServer());
  phone.network.refuse('coreFindConditionPost', 145);
  const search = phone.dispatch(callServer('coreFindConditionPost', { value: 'a' }, 'SEARCH'));
  await expect(search).rejects.toMatchObject({ result_code: 145 });
  // Without a token apiError looks for no recovery, though 145 has one.
  expect(phone.network.calls).toHaveLength(1);
});

test('several calls with a revoked token ask for one log-in', async () => {
  const { server, account, phone, changePassword } = await setUp();
  server.revokeToken(phone.state.auth.user!.token!);
  const results = await Promise.allSettled([changePassword(), changePassword()]);
  const reason = { result_code: 143, result_msg: expect.stringContaining('you have been logged out') };
  expect(results).toMatchObject([{ reason }, { reason }]);
  // Passes the delay of the log-in screen. Both failures have set a timer, and only the latest
  // request still counts.
  await jest.advanceTimersByTimeAsync(500);
  expect(jest.mocked(askForLogin).mock.calls).toEqual([[account.email]]);
  expect(notify).not.toHaveBeenCalled();
});

test.each([change, 'coreLoginUserPost'] as const)(
  'when the user changes while %s is on its way, nothing more is sent or stored',
  async (name) => {
    const { server, phone, changePassword, sent } = await setUp();
    phone.expireToken();
    // Keeps back the answer, so that the user can change between the call and its result.
    const held = phone.network.hold(name, 'answer');
    const operation = changePassword();
    await held.reached;
    await phone.dispatch(logout(true));
    await phone.signIn(await server.createAccount('bob@example.org'));
    // Taken after the second sign-in, so that its own calls don't count as sent by the old
    // operation.
    const before = sent();
    held.release();
    // It must arrive as the very same object, since apiError recognises it by identity.
    await expect(operation).rejects.toBe(NOT_LOGGED_IN);
    expect(sent()).toEqual(before);
    expect(phone.state.auth.user?.email).toBe('bob@example.org');
  },
);

test('a crash report names operation and code, and nothing of either body', async () => {
  const { phone, changePassword } = await setUp();
  phone.network.refuse(change, 999);
  await expect(changePassword()).rejects.toEqual({ result_code: 999, result_msg: 'Refused with 999' });
  // The server's message reaches the caller, but not the report.
  expect(notify.mock.calls).toEqual([['CHANGE_PASSWORD, code 999, coreChangePasswordPost: HTTP 400']]);
});

test('a crash report of the app’s own error tells its kind, and not its words', async () => {
  const { phone } = await setUp();
  await expect(
    phone.dispatch(apiError(new SyntaxError('"My knee" is no JSON'), 'SYNC')),
  ).rejects.toBeDefined();
  // The words of a SyntaxError can quote what was parsed, here a note, so only its name is
  // reported.
  expect(notify.mock.calls).toMatchObject([[{ message: 'SYNC: SyntaxError' }]]);
});
