/*
 * Tests what a logout does with the diary: it tries to send what is unsent, asks when that fails,
 * and otherwise signs out and clears the device. `setUp` leaves phone and server in step, so each
 * test adds just the change or the network trouble that it is about. The spies on `Alert` and
 * `Toast` tell a logout that needs the user from one that went through, and fake timers drive the
 * 20-second limit. The last two tests skip `logout` and dispatch the closing actions themselves,
 * to see what is left in the store.
 */
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { sync } from '@/core/server/sync';
import type { AppDispatch, AppThunk, RootState } from '@/core/store/types';
import { addField, changeShow } from '@/modules/Fields/actions';
import { setMode } from '@/modules/Filter/actions';
import { addMedicationOfflineMeds, deleteMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { addTemporaryPainConditionInfo } from '@/modules/MedsEditor/conditionBuffer';
import { selectPhotoFromProvider, updateMyProfile, uploadAvatar } from '@/modules/Profile/serverActions';
import { retrieveQuestionnaires } from '@/modules/Questionnaires/actions';
import { deleteRecord, emptyPainRecord, saveRecord } from '@/modules/Records/actions';
import { items } from '@/platform/fakes/deviceItems';
import { Alert, Toast } from '@/shared/components';
import { medication } from '@/testing/exampleMeds';
import { exampleStore } from '@/testing/exampleStore';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { hasUnsentData } from './hasUnsentData';
import { loginSilently } from './login';
import { logout } from './logout';
import { requestIsPasswordSet } from './userRecord';

/**
 * Saves a blank entry, which is enough to make the diary unsent.
 */
async function writeEntry(dispatch: AppDispatch) {
  await dispatch(emptyPainRecord());
  await dispatch(saveRecord());
}

/** Signed in, with one entry and one medication that the server has too. */
async function setUp() {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  await writeEntry(phone.dispatch);
  await phone.dispatch(addMedicationOfflineMeds(medication({ nid: -1, fid: -1 })));
  await phone.dispatch(sync());
  await jest.advanceTimersByTimeAsync(2000);
  return { account, phone, server };
}

const alert = jest.spyOn(Alert, 'alert');
const toast = jest.spyOn(Toast, 'show');

// `items` is shared by the whole file, so a push token set in one test would still be there in the
// next. `clearAllMocks` drops the recorded calls but leaves the spies in place.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  items.clear();
});

// The last column says whether the logout is held up. A hidden built-in value doesn't hold it up,
// because `hasUnsentValues` passes over items with `systemDefault`.
test.each<[string, (dispatch: AppDispatch, state: RootState) => unknown, boolean]>([
  ['a new entry', writeEntry, true],
  ['a deleted entry', (dispatch, { records }) => dispatch(deleteRecord(records.list[0]!)), true],
  ['an own value', (dispatch) => dispatch(addField('location', 'Jaw hinge')), true],
  [
    'a deleted medication',
    (dispatch, { profile }) => dispatch(deleteMedicationOfflineMeds(profile.content.medications![0]!.nid)),
    true,
  ],
  ['a hidden built-in value', (dispatch) => dispatch(changeShow('location', 1, false)), false],
])('a logout without a network, after %s', async (_name, write, isHeldUp) => {
  const { phone } = await setUp();
  expect(hasUnsentData(phone.state)).toBe(false);
  phone.network.isOffline = true;
  await write(phone.dispatch, phone.state);
  await jest.advanceTimersByTimeAsync(100);
  await phone.dispatch(logout());
  expect(phone.state.auth.user !== null).toBe(isHeldUp);
  // Exactly one of the two appears: an alert when the user stays signed in, a toast when the
  // logout is done.
  expect([alert.mock.calls.length, toast.mock.calls.length]).toEqual(isHeldUp ? [1, 0] : [0, 1]);
  expect(phone.state.auth.logout_attempt_flag).toBe(false);
});

test('a logout sends what is unsent, tells that it comes back, and detaches the push token', async () => {
  const { account, phone } = await setUp();
  items.set('pushToken', 'push-1');
  await writeEntry(phone.dispatch);
  const held = phone.network.hold('syncCreateRecordsPost', 'answer');
  // Starts the logout twice, as two quick taps would. One toast in the end shows that the second
  // start adds nothing.
  const leaving = [phone.dispatch(logout()), phone.dispatch(logout())];
  await held.reached;
  // Written while the logout waits for the answer about the entry before, so a single round of
  // sending is not enough. With the one from `setUp`, the server must end up with three.
  await writeEntry(phone.dispatch);
  held.release();
  await Promise.all(leaving);
  // Lets work that nobody awaits run, so that the anonymous registration of the push token is the
  // last recorded call.
  await jest.advanceTimersByTimeAsync(0);
  expect(phone.state.auth.user).toBeNull();
  expect(toast.mock.calls).toEqual([
    [expect.objectContaining({ text: expect.stringMatching(/comes back/) })],
  ]);
  const onServer = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(onServer.filter(({ record_type }) => record_type === 'pain_record')).toHaveLength(3);
  expect(phone.network.calls.at(-1)?.name).toBe('notificationsRegisterAnonymousFcmTokenPost');
});

test('a logout gives a server that was restored from a backup back what it lacks', async () => {
  const { account, phone, server } = await setUp();
  const restore = server.backUp();
  await writeEntry(phone.dispatch);
  await phone.dispatch(sync());
  await jest.advanceTimersByTimeAsync(2000);
  // Takes the server back to one entry, while the phone regards both as sent. The logout has to
  // notice and send the second again before it clears the list.
  restore();
  await phone.dispatch(logout());
  expect(phone.state.records.list).toEqual([]);
  const onServer = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(onServer.filter(({ record_type }) => record_type === 'pain_record')).toHaveLength(2);
  server.close();
});

test('a logout asks when a restored server could not tell what it lacks', async () => {
  const { phone, server } = await setUp();
  const restore = server.backUp();
  await writeEntry(phone.dispatch);
  await phone.dispatch(sync());
  await jest.advanceTimersByTimeAsync(2000);
  restore();
  // Loses the request that asks for everything since 0. Without its answer the phone can't tell
  // what the server lacks, so it has to ask and not clear the diary.
  phone.network.loseRequest(({ body }) => body === '{"last_updated":0}');
  await phone.dispatch(logout());
  expect(alert).toHaveBeenCalledTimes(1);
  expect(phone.state.records.list).toHaveLength(2);
  // The request gets through this time, so the same logout succeeds without being forced.
  await phone.dispatch(logout());
  expect(phone.state.records.list).toEqual([]);
  server.close();
});

test('a logout leaves the diary to the forced log-in when the server does not know the user any more', async () => {
  const { phone, server } = await setUp();
  server.revokeToken(phone.state.auth.user?.token ?? '');
  await phone.dispatch(logout());
  // The pattern `[{}]` matches a list of exactly one entry, whatever it contains. The diary is
  // still there, and no toast claims that the logout is done.
  expect(phone.state).toMatchObject({ auth: { logout_attempt_flag: false }, records: { list: [{}] } });
  expect(toast).not.toHaveBeenCalled();
  await phone.dispatch(logout(true));
  expect(phone.state.records.list).toEqual([]);
});

test('a logout on a full phone outlasts a restart, and nothing else removes a diary there', async () => {
  const { phone } = await setUp();
  await phone.flush();
  // Writes an entry that no longer fits on the disk and leaves a minute for attempts to save it. A
  // crash then loses this entry and must lose nothing else.
  async function fill() {
    phone.isFull = true;
    await writeEntry(phone.dispatch);
    await jest.advanceTimersByTimeAsync(60_000);
  }
  await fill();
  await phone.crash();
  // The entry from `setUp` was flushed before the phone was full, so it is the one that comes
  // back, along with the user.
  expect(phone.state).toMatchObject({ auth: { user: expect.anything() }, records: { list: [{}] } });

  await phone.dispatch(logout(true));
  await phone.crash();
  expect(phone.state).toMatchObject({ auth: { user: null }, records: { list: [] } });

  // An entry written after the logout must outlast the same treatment, so the removal may not take
  // effect again at a later start.
  await writeEntry(phone.dispatch);
  await phone.flush();
  await fill();
  await phone.crash();
  expect(phone.state.records.list).toHaveLength(1);
});

test('a logout that cannot remove the diary says so until it can', async () => {
  const { phone } = await setUp();
  await phone.flush();
  phone.isFull = phone.isStuck = true;
  await phone.dispatch(logout());
  // Presses the last button of the latest alert, whose arguments are the title, the message and
  // the buttons.
  const retry = () => alert.mock.calls.at(-1)?.[2]?.at(-1)?.onPress?.();
  retry();
  await jest.advanceTimersByTimeAsync(0);
  const title = 'Your diary is still on this device';
  // One alert comes from the logout and one from the retry that failed too.
  expect(alert.mock.calls.map(([shown]) => shown)).toEqual([title, title]);
  expect(toast).not.toHaveBeenCalled();

  phone.isStuck = false;
  retry();
  await jest.advanceTimersByTimeAsync(0);
  // The second retry works: the alerts stay at two, and the toast appears only now.
  expect([alert.mock.calls.length, toast.mock.calls.length]).toEqual([2, 1]);
  await phone.crash();
  expect(phone.state.records.list).toEqual([]);
});

test('a logout asks about what the server keeps refusing', async () => {
  const { phone } = await setUp();
  await phone.dispatch(addMedicationOfflineMeds(medication({ nid: -1, fid: -1, common_name: 'Aspirin' })));
  // Refuses far more often than the logout tries. It makes the call twice in all and then asks the
  // user.
  phone.network.refuse('syncAddMedicationPost', 215, 99);
  await phone.dispatch(logout());
  expect(phone.network.calls.filter(({ name }) => name === 'syncAddMedicationPost')).toHaveLength(2);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(phone.state.auth).toMatchObject({ user: expect.anything(), logout_attempt_flag: false });
});

test('without an answer the logout asks after 20 seconds, and does not happen by itself later', async () => {
  const { phone } = await setUp();
  await writeEntry(phone.dispatch);
  const held = phone.network.hold('syncGetAllRecordsPost');
  const leaving = phone.dispatch(logout());
  // One millisecond before the limit the attempt is still marked as running, and the next
  // millisecond ends it.
  await jest.advanceTimersByTimeAsync(19_999);
  expect(phone.state.auth.logout_attempt_flag).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  await leaving;
  expect(phone.state.auth.logout_attempt_flag).toBe(false);
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Sync failed during logout']);

  // The late answer lets the sync finish and leaves nothing unsent. The user must stay signed in
  // all the same, because the attempt ended with the alert.
  held.release();
  await phone.dispatch(sync());
  await jest.advanceTimersByTimeAsync(2000);
  expect(hasUnsentData(phone.state)).toBe(false);
  expect(phone.state.auth.user).not.toBeNull();
});

test('with nothing to send the logout happens by itself after 20 seconds, and a late answer changes nothing', async () => {
  const { phone } = await setUp();
  // Everything is on the server already, so the held answer puts nothing at risk and the logout
  // needs no question when the limit is reached.
  const held = phone.network.hold('syncGetAllRecordsPost', 'answer');
  const run = phone.dispatch(sync());
  await held.reached;
  const leaving = phone.dispatch(logout());
  await jest.advanceTimersByTimeAsync(20_000);
  await leaving;
  const after = phone.state;
  expect(after.auth.user).toBeNull();
  held.release();
  await expect(run).rejects.toBe(NOT_LOGGED_IN);
  // Compares the state object itself, so the sync that ends late may not change the store at all.
  expect(phone.state).toBe(after);
});

// Without a user there is no account that could give the diary back, so even a forced logout has
// to leave it.
test.each([true, false])('a diary without an account survives a logout, forced: %s', async (force) => {
  const store = exampleStore();
  await writeEntry(store.dispatch);
  await store.dispatch(logout(force));
  expect(store.getState().records.list).toHaveLength(1);
  expect(store.getState().auth.logout_attempt_flag).toBeFalsy();
});

test.each(['LOGOUT', 'SYNC_FAILED_LOGOUT', 'ACCOUNT_DELETED'] as const)(
  '%s leaves the next user nothing',
  async (type) => {
    const { phone } = await setUp();
    const { dispatch } = phone;
    // Without a network the changes below stay unsent, so the check covers that the waiting
    // changes and deletions are cleared too.
    phone.network.isOffline = true;
    await dispatch(addField('location', 'Jaw hinge'));
    await dispatch(deleteMedicationOfflineMeds(phone.state.profile.content.medications![0]!.nid));
    const opening = { new_created: true, type_of_action: 'add', scene_key_to_return_after_save: '' } as const;
    dispatch(addTemporaryPainConditionInfo({ data: { value: 'Gout' }, ...opening }));
    dispatch(setMode('all'));

    dispatch({ type });
    // Gives delayed work five seconds, in which nothing may write back into the cleared slices.
    await jest.advanceTimersByTimeAsync(5000);
    const fresh = exampleStore().getState();
    const slices = [
      'records',
      'fields',
      'profile',
      'meds',
      'filter',
      'report',
      'questionnaires',
      'guide',
      'sync',
    ] as const;
    // Compares with a store that nobody has used, so a leftover in any field of these slices fails
    // the test.
    for (const slice of slices) expect(phone.state[slice]).toEqual(fresh[slice]);
  },
);

const picture = { url: 'picture', provider: 'google' };

test.each<[string, () => AppThunk<Promise<unknown>>, object]>([
  ['a list of questionnaires', retrieveQuestionnaires, [{ institution_id: '1', title: 'Clinic' }]],
  ['a profile', updateMyProfile, { record_type: 'user_profile_record', content: { name: 'Ann' } }],
  ['a user record', requestIsPasswordSet, { record_type: 'user_record', content: { password_set: true } }],
  ['a silent log-in', () => loginSilently(false), { token: 'new', user_id: 7 }],
  ['a new picture', () => uploadAvatar('picture'), picture],
  ['a picture of a provider', () => selectPhotoFromProvider('google'), picture],
])('%s that arrives in the moment of a logout is not stored', async (_what, ask, answer) => {
  const user = { token: 'token', user_id: 7 };
  // The answer passes through several promises before it is stored, and a logout could fall
  // between any two of them. Round 0 logs out at once, and round 19 after 19 turns of the
  // microtask queue.
  for (let moment = 0; moment < 20; moment++) {
    const { dispatch, getState } = exampleStore({ auth: { user } }, { client: async () => answer as never });
    const asking = Promise.allSettled([dispatch(ask())]);
    for (let passed = 0; passed < moment; passed++) await null;
    dispatch({ type: 'LOGOUT' });
    const stored = () => [getState().auth.user, getState().profile.content, getState().questionnaires];
    // Taken after the logout, so an answer that was stored earlier and cleared by it is no
    // failure. Only what gets stored afterwards is.
    const before = stored();
    await asking;
    expect(stored()).toEqual(before);
  }
});
