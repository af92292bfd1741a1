/*
 * Tests the ways to log in: with a first sync, for a token only, and silently with the stored
 * token. `setUp` gives a server, an account for Ann and a phone that nobody has signed in to. The
 * tests hold or refuse single calls and then look at `auth.loading`, which drives the overlay, and
 * at what was sent and stored. The last test puts a mocked client in place of the server to see
 * the exact request.
 */
import { sync } from '@/core/server/sync';
import { getMyProfile } from '@/modules/Profile/serverActions';
import { emptyPainRecord, saveRecord } from '@/modules/Records/actions';
import { exampleStore } from '@/testing/exampleStore';
import { writeRecord } from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { login, loginAndSync, loginSilently } from './login';
import { requestIsPasswordSet } from './userRecord';

async function setUp() {
  const server = new TestServer();
  const ann = await server.createAccount();
  return { server, ann, phone: await TestPhone.start(server) };
}

beforeEach(() => jest.useFakeTimers());

test('a log-in fetches everything, under an overlay that ends with the first sync', async () => {
  const { ann, phone } = await setUp();
  // Records a sync at twice the present time, so a log-in that asked only for what is newer would
  // find nothing.
  phone.dispatch({ type: 'SYNC_SUCCESS', payload: Date.now() * 2 });
  const held = phone.network.hold('syncGetAllRecordsPost');
  const attempt = phone.dispatch(loginAndSync(ann.email, ann.password));
  await held.reached;
  // The log-in request has been answered by now and the first sync is waiting, so the overlay
  // outlasts the log-in itself.
  expect(phone.state.auth.loading).toBe(true);
  held.release();
  await attempt;
  expect(phone.state.auth).toMatchObject({
    user: { user_id: ann.user_id, token_type: 'android' },
    full_user_received: true,
    loading: false,
  });
  expect(JSON.stringify(phone.network.calls)).not.toContain(ann.password);
  expect(await phone.dispatch(requestIsPasswordSet())).toBeTruthy();
});

test('after 20 seconds without a diary the log-in is done, and what is written meanwhile is safe', async () => {
  const { server, ann, phone } = await setUp();
  const tablet = await TestPhone.start(server, ann);
  // Two entries of one millisecond would be one entry.
  tablet.clockOffset = 500;
  writeRecord(tablet, { note: 'On the tablet' });
  await tablet.dispatch(sync());
  writeRecord(phone, { note: 'Before the log-in' });

  const held = phone.network.hold('syncGetAllRecordsPost', 'answer');
  const attempt = phone.dispatch(loginAndSync(ann.email, ann.password));
  await held.reached;
  // Reaches the limit of the wait in `finishLogin`. The attempt then resolves although the answer
  // is still held, and the sync goes on behind it.
  await jest.advanceTimersByTimeAsync(20_000);
  await attempt;
  expect(phone.state.auth).toMatchObject({ user: { user_id: ann.user_id }, loading: false });
  // Written between the request and its answer, so storing the answer must not drop it.
  writeRecord(phone, { note: 'During the fetch' });
  held.release();
  await phone.dispatch(sync());
  await tablet.dispatch(sync());
  const notes = ['Before the log-in', 'During the fetch', 'On the tablet'];
  for (const { state } of [phone, tablet])
    expect(state.records.list.map(({ note }) => note).sort()).toEqual(notes);
});

test.each([132, 156, 145, 176])('a log-in refused with %d ends the overlay', async (code) => {
  const { ann, phone } = await setUp();
  phone.network.refuse('coreLoginUserPost', code);
  const attempt = phone.dispatch(loginAndSync(ann.email, ann.password));
  await expect(attempt).rejects.toMatchObject({ result_code: code });
  // A refused log-in never gets to `finishLogin`, which ends the overlay after a success, so
  // `loading` has to be reset on the way out.
  expect(phone.state.auth).toMatchObject({ user: null, loading: false });
});

test('another account gets nothing of the diary that is on the device', async () => {
  const { server, ann, phone } = await setUp();
  const bob = await server.createAccount('bob@example.org');
  await phone.signIn(ann);
  await phone.dispatch(emptyPainRecord());
  await phone.dispatch(saveRecord());
  await expect(phone.dispatch(loginAndSync(bob.email, bob.password))).rejects.toMatchObject({
    result_msg: expect.stringContaining('different account'),
  });
  expect(phone.state.auth).toMatchObject({ user: { user_id: ann.user_id }, loading: false });
  expect(phone.state.records.list).toHaveLength(1);
  // The one call is Bob's log-in request. `saveToken` refuses his account before a sync starts, so
  // Ann's entry is not sent.
  expect(phone.network.calls).toHaveLength(1);
});

test('the token of a token-only log-in travels on its one request', async () => {
  const { server, ann, phone } = await setUp();
  const bob = await server.createAccount('bob@example.org');
  await bob.call('syncUpdateRecordPost', { record_type: 'user_profile_record', content: { name: 'Bob' } });
  await phone.signIn(ann);
  const { token, token_type } = await phone.dispatch(login(bob.email, bob.password, true));
  // The decimal number at the end is the random part that `loginDevice` appends for a token-only
  // log-in.
  expect(JSON.parse(phone.network.calls[0]!.body).device_id).toMatch(/^00c0ffee_android0\.\d+/);
  // Bob's token is handed over explicitly for this one request, while Ann stays the stored user
  // for the next.
  expect((await phone.dispatch(getMyProfile(token, token_type))).content?.name).toBe('Bob');
  await phone.dispatch(requestIsPasswordSet());
  expect(phone.state.auth.user?.email).toBe(ann.email);
});

// The columns are the stored token type, the stored `password_set` and the type that is sent:
// "google" is kept, while "default" becomes "android".
test.each([
  ['google', undefined, 'google'],
  ['default', true, 'android'],
])('a silent log-in of a %s user keeps password_set %s', async (token_type, password_set, sentType) => {
  const client = jest.fn().mockResolvedValue({ user_id: 7, token: 'new' });
  const user = { user_id: 7, username: 'ann', token: 'old', token_type, password_set };
  const store = exampleStore({ auth: { user } }, { client });
  await store.dispatch(loginSilently(false));
  const [, body, { headers }] = client.mock.lastCall;
  expect(body).toMatchObject({ username: 'ann', prev_token: 'old', token_type: sentType });
  expect(headers).toEqual({
    'X-Client-Type': 'android',
    'X-App-Package': 'org.brelvio.diary',
    'X-App-Version': '1.0',
    'X-Authenticated-Userid': '7',
    Timezone: expect.any(String),
  });
  // `password_set` comes from the stored user, as the answer has none. For the google row it is
  // undefined, which `toEqual` treats like a missing key.
  expect(store.getState().auth.user).toEqual({
    user_id: 7,
    token: 'new',
    token_type: sentType,
    password_set,
  });
});
