/*
 * Checks the accounts from outside, through the calls that the app makes and the links that the
 * server mails. Each test starts a TestServer of its own, with its own database, outbox and clock,
 * so the tests share no state. codeOf turns a call into 'ok' or its error number, which lets a
 * refusal be compared like any other result. linkTo gives the link mailed to an address, and
 * fetching it does what opening it in a browser would. Moving clockOffset makes tokens and links
 * grow old without waiting.
 */
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { hashPassword } from '@/core/server/hashPassword';
import { standInCredential } from '@/core/server/standInCredential';
import { codeOf, exampleAccount, ibuprofen, serverEntry } from '@/testing/server/exampleAccount';
import { anyDevice, type Caller, TestServer } from '@/testing/server/TestServer';
import { samplePicture } from '../pictures/samplePicture';
import { sendPush } from '../push';

const password = 'correct horse battery';
/**
 * Registration and the calls that ask for the current password send this digest. logIn and the
 * form behind a reset link get the password as typed.
 */
const digest = hashPassword(password);

/**
 * The id decides which identity this is. The email is what the provider reports; without one, the
 * user has to type an address, as google('2') does below.
 */
function google(id: string, email?: string) {
  return { provider: 'google', access_token: standInCredential({ id, name: 'Ann', email }) };
}

type Credential = ReturnType<typeof google>;

/**
 * With login_only 1 an identity that no account has is refused with 188; with 0 the same call
 * signs it up. The email is the address typed by the user, not the provider's.
 */
function withProvider(server: TestServer, credential: Credential, login_only = 0, email?: string) {
  return server.caller()('coreLoginUserWithProviderPost', { ...credential, ...anyDevice, login_only, email });
}

/**
 * Any call that needs a log-in would do here. A good token gives 'ok', an expired one 145, and an
 * unknown or missing one 143.
 */
function tryToken(server: TestServer, token?: string) {
  return codeOf(server.caller(token)('syncGetRecordPost', { type: 'user_record' }));
}

/**
 * One account for each state: active with a password, registered but not activated, made by a
 * provider that reports the address, and made by a provider with a typed address that still awaits
 * its link. The tables below rely on these addresses and on the ids 1 and 2.
 */
async function withEveryKindOfAccount() {
  const server = new TestServer();
  await server.createAccount('active@example.org');
  await server.caller()('coreRegisterUserPost', { email: 'new@example.org', username: '', password: digest });
  await withProvider(server, google('1', 'google@example.org'));
  await codeOf(withProvider(server, google('2'), 0, 'typed@example.org'));
  return server;
}

// Spaces and capitals around an address don't matter. An unknown address and a wrong password both
// give 132, and 152 for a missing activation appears only with the right password, so a guesser
// learns nothing about who is registered. Accounts made by a provider have no password and answer
// 186, or 1004 before their activation.
test.each([
  [' Active@Example.org ', password, 'ok'],
  ['active@example.org', 'wrong', 132],
  ['nobody@example.org', password, 132],
  ['new@example.org', password, 152],
  ['new@example.org', 'wrong', 132],
  ['google@example.org', password, 186],
  ['typed@example.org', password, 1004],
])('a log-in as "%s" with "%s": %s', async (email, typed, code) => {
  const server = await withEveryKindOfAccount();
  expect(await codeOf(server.logIn({ email, password: typed }))).toBe(code);
});

// A known address is not enough to enter an account: the unlinked identity gets 188 at log-in and
// 139 at sign-up. An id counts only together with its provider, so id 1 at Facebook is a stranger.
test.each([
  ['a linked identity', google('1'), 1, 'ok'],
  ['one that awaits its activation', google('2'), 1, 152],
  ['an unlinked one with a known address', google('3', 'active@example.org'), 1, 188],
  ['a sign-up with an address in use', google('3', 'active@example.org'), 0, 139],
  ['the same id at another provider', { ...google('1'), provider: 'facebook' }, 1, 188],
  ['a credential that is none', { provider: 'google', access_token: 'stand-in:{' }, 0, 132],
])('a provider log-in with %s', async (_name, credential, loginOnly, code) => {
  expect(await codeOf(withProvider(await withEveryKindOfAccount(), credential, loginOnly))).toBe(code);
});

test('a typed address is activated by its link, and an identity belongs to one account', async () => {
  const server = await withEveryKindOfAccount();
  await server.fetch(server.linkTo('typed@example.org'));
  expect(await withProvider(server, google('2'), 1)).toMatchObject({
    email: 'typed@example.org',
    password_set: false,
  });

  const { call, profile, user_id } = await exampleAccount(server);
  // Identity 2 belongs to the account activated above, so a second account can't connect it.
  // Identity 3 is free, and works for log-ins only until it is disconnected.
  expect(await codeOf(call('coreConnectUserToProviderPost', google('2')))).toBe(139);
  await call('coreConnectUserToProviderPost', google('3'));
  expect((await profile()).providers).toEqual({ google_id: '3' });
  expect(await withProvider(server, google('3'), 1)).toMatchObject({ user_id });
  await call('coreDisconnectUserFromProviderPost', { provider: 'google' });
  expect(await codeOf(withProvider(server, google('3'), 1))).toBe(188);
});

test('an expired token renews itself, more than once', async () => {
  const server = new TestServer();
  const { token } = await server.logIn(await server.createAccount());
  // After 31 days the token has expired. It answers 145, unlike the 143 of an unknown one, and can
  // still be renewed.
  server.clockOffset = 31 * MILLISECONDS_IN_DAY;
  expect([await tryToken(server, token), await tryToken(server, 'unknown'), await tryToken(server)]).toEqual([
    145, 143, 143,
  ]);
  // The former token stands in for the password, and the username isn't compared. Both renewals
  // start from the same expired token, so the first must not use it up.
  const renew = () =>
    server.caller(token)('coreLoginUserPost', { username: 'any', prev_token: token, ...anyDevice });
  for (const renewed of [await renew(), await renew()])
    expect(await tryToken(server, renewed.token)).toBe('ok');
});

test("a password change revokes every token but the caller's, and a reset all", async () => {
  const server = new TestServer();
  const account = await server.createAccount();
  const [own, other] = [await server.logIn(account), await server.logIn(account)];
  const change = (current_password: string) =>
    codeOf(server.caller(own.token)('coreChangePasswordPost', { current_password, password: 'new' }));
  // The wrong password comes first and must change nothing, since the second attempt still needs
  // the old one.
  expect([await change('wrong'), await change(digest)]).toEqual([132, 'ok']);
  expect([await tryToken(server, own.token), await tryToken(server, other.token)]).toEqual(['ok', 143]);
  // A revoked token can't be renewed, unlike one that has merely expired.
  expect(
    await codeOf(
      server.caller()('coreLoginUserPost', {
        username: account.email,
        prev_token: other.token,
        ...anyDevice,
      }),
    ),
  ).toBe(143);

  await server.caller()('coreForgotPasswordPost', account);
  await server.fetch(server.linkTo(account.email), { method: 'POST', body: 'password=reset' });
  expect(await tryToken(server, own.token)).toBe(143);
  await server.logIn({ ...account, password: 'reset' });
});

/** A stranger takes an address before its owner comes, and gets as far in as he can. */
type TakeAddress = (server: TestServer, stranger: Credential, email: string) => Promise<Caller>;

/**
 * The address is still unconfirmed here, so the stranger has no token and gets a caller without
 * one.
 */
async function signUpFirst(server: TestServer, stranger: Credential, email: string) {
  await codeOf(withProvider(server, stranger, 0, email));
  return server.caller();
}

test.each<[string, TakeAddress]>([
  ['sign-up with her address', signUpFirst],
  [
    'sign-up that she activated',
    async (server, stranger, email) => {
      await signUpFirst(server, stranger, email);
      await server.fetch(server.linkTo(email));
      return server.caller((await withProvider(server, stranger, 1)).token);
    },
  ],
  [
    'change of address that she confirmed',
    async (server, stranger, email) => {
      // Here he has an active account of his own, linked to his identity, and moves it to her
      // address.
      const { call } = await server.createAccount();
      await call('coreConnectUserToProviderPost', stranger);
      await call('coreChangeEmailPost', { email, password: digest });
      await server.fetch(server.linkTo(email));
      return call;
    },
  ],
])("whoever resets the password has the account alone, after a stranger's %s", async (_name, takeAddress) => {
  const server = new TestServer();
  const email = 'ann@example.org';
  const [ann, stranger] = [google('ann', 'Ann@example.org'), google('stranger', 'stranger@example.org')];
  const device = { fcm_token: 'his', type: 'android' };
  const callAsStranger = await takeAddress(server, stranger, email);
  // The stranger without a token is refused here, which codeOf turns into a value so that the test
  // goes on.
  await codeOf(callAsStranger('notificationsRegisterFcmTokenPost', device));
  async function reset() {
    await server.caller()('coreForgotPasswordPost', { email });
    await server.fetch(server.linkTo(email), { method: 'POST', body: 'password=hers' });
    return server.logIn({ email, password: 'hers' });
  }

  const { user_id, token } = await reset();
  // Everything he might have kept is tried in turn: his device gets no message, his token is
  // revoked, and his identity no longer opens the account.
  sendPush({ db: server.db, account: user_id }, { title: 'for Ann', message: '', data: {} });
  expect(await server.caller()('notificationsPollMessagesPost', device)).toEqual([]);
  expect(await codeOf(callAsStranger('syncGetRecordPost', { type: 'user_record' }))).toBe(143);
  expect(await codeOf(withProvider(server, stranger, 1))).toBe(188);

  await server.caller(token)('coreConnectUserToProviderPost', ann);
  // A second reset must spare the identity that Ann linked herself after the first.
  await reset();
  expect(await withProvider(server, ann, 1)).toMatchObject({ user_id });
});

test('an address changes with its link, which ends the links sent to the former one', async () => {
  const { server, call, email } = await exampleAccount();
  const taken = await server.createAccount();
  expect(await codeOf(call('coreChangeEmailPost', { email: taken.email, password: digest }))).toBe(136);
  await call('coreForgotPasswordPost', { email });
  await call('coreChangeEmailPost', { email: 'Next@example.org', password: digest });
  // Until the new address is confirmed, the former one still logs in.
  await server.logIn({ email, password });

  await server.fetch(server.linkTo('next@example.org'));
  expect(await server.logIn({ email: 'next@example.org', password })).toMatchObject({
    username: 'next@example.org',
  });
  // This is the reset link requested before the change. It would otherwise let whoever reads the
  // old mailbox set the password.
  expect((await server.fetch(server.linkTo(email))).status).toBe(400);
});

test.each<[string, (server: TestServer, link: string) => unknown]>([
  ['used', (server, link) => server.fetch(link)],
  ['old', (server) => (server.clockOffset = MILLISECONDS_IN_DAY + 1)],
])('a link that is %s opens nothing', async (_name, spoil) => {
  const server = await withEveryKindOfAccount();
  const link = server.linkTo('new@example.org');
  // The purpose is part of the link: one for activation can't be turned into one for a new
  // password by editing its path.
  expect((await server.fetch(link.replace('activate', 'password'))).status).toBe(400);
  await spoil(server, link);
  expect((await server.fetch(link)).status).toBe(400);
});

test('a picture is served to its owner only, until the next one', async () => {
  const ann = await exampleAccount();
  const { server } = ann;
  const ben = await server.createAccount();
  const status = async (url: string, viewer = ann as typeof ben) =>
    (await server.fetch(url, { headers: { Authorization: `google ${(await server.logIn(viewer)).token}` } }))
      .status;
  const { url } = await ann.call('syncUploadAvatarPost', { image: samplePicture });
  // Another user gets 404, as if there were no picture, while a request without a token gets 401.
  expect([await status(url), await status(url, ben), (await server.fetch(url)).status]).toEqual([
    200, 404, 401,
  ]);
  expect(await codeOf(ann.call('syncUploadAvatarPost', { image: btoa('<script>') }))).toBe(100);
  // Even the same image gets a new address, and the former one ends.
  await ann.call('syncUploadAvatarPost', { image: samplePicture });
  expect(await status(url)).toBe(404);
});

test("a device gets each push message once, and none of its former user's", async () => {
  const server = new TestServer();
  const [ann, ben] = [await server.createAccount(), await server.createAccount()];
  const device = { fcm_token: 'device', type: 'android' };
  const send = ({ user_id }: typeof ann, title: string) =>
    sendPush({ db: server.db, account: user_id }, { title, message: '', data: {} });
  const poll = async () =>
    (await server.caller()('notificationsPollMessagesPost', device)).map(({ title }) => title);

  await ann.call('notificationsRegisterFcmTokenPost', device);
  send(ann, 'waiting');
  // The device changes hands while Ann's message still waits on it. That message must go, and her
  // next one must not arrive either.
  await ben.call('notificationsRegisterFcmTokenPost', device);
  send(ann, 'late');
  send(ben, 'for Ben');
  // Registering again for the same user keeps the message that waits for him.
  await ben.call('notificationsRegisterFcmTokenPost', device);
  expect([await poll(), await poll()]).toEqual([['for Ben'], []]);
  await server.caller()('notificationsRegisterAnonymousFcmTokenPost', device);
  send(ben, 'after the logout');
  expect(await poll()).toEqual([]);
});

test('no secret is stored as it is, and a deleted account leaves no row', async () => {
  const { server, call, upload, email } = await exampleAccount();
  const { token } = await server.logIn({ email, password });
  await upload(serverEntry());
  await call('syncAddMedicationPost', ibuprofen);
  await call('coreConnectUserToProviderPost', google('1'));
  await call('syncUpdateAvatarFromProviderPost', { provider: 'google' });
  await call('notificationsRegisterFcmTokenPost', { fcm_token: 'device', type: 'android' });
  await call('coreUpdateEmailSubscriptionsPost', [{ id: 'offers', title: '', status: true }]);
  expect(await call('coreGetUserEmailSubscriptionsPost', {})).toMatchObject({ offers: { status: true } });
  await call('coreForgotPasswordPost', { email });

  // The tables come from the schema, so a new one is checked without touching this test. The calls
  // above put rows into them first, as empty tables would prove nothing.
  const tables = server.db.all<{ name: string }>(
    "SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT IN ('counters', 'gaps')",
  );
  const rows = () => tables.flatMap(({ name }) => server.db.all(`SELECT * FROM ${name}`));
  const linkSecret = new URL(server.linkTo(email)).pathname.split('/').at(-1);
  for (const secret of [token, digest, linkSecret]) expect(JSON.stringify(rows())).not.toContain(secret);
  await call('coreDeleteUserPost', {});
  // The server has only this account, so any row left would be a trace of it.
  expect(rows()).toEqual([]);
  expect(server.outbox.at(-1)).toMatchObject({ to: email, subject: 'Your account is deleted' });
});
