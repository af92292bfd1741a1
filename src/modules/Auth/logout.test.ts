import { sync } from '@/core/server/sync';
import type { AppDispatch, RootState } from '@/core/store/types';
import { addField, changeShow } from '@/modules/Fields/actions';
import { setMode } from '@/modules/Filter/actions';
import { addMedicationOfflineMeds, deleteMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { addTemporaryPainConditionInfo } from '@/modules/MedsEditor/conditionBuffer';
import { deleteRecord, emptyPainRecord, saveRecord } from '@/modules/Records/actions';
import { items } from '@/platform/fakes/deviceItems';
import { medication } from '@/testing/exampleMeds';
import { exampleStore } from '@/testing/exampleStore';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { hasUnsentData } from './hasUnsentData';
import { logout } from './logout';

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
  return { account, phone };
}

beforeEach(() => {
  jest.useFakeTimers();
  items.clear();
});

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
  const onSyncError = jest.fn();
  await phone.dispatch(logout(false, onSyncError));
  expect(phone.state.auth.user !== null).toBe(isHeldUp);
  expect(onSyncError).toHaveBeenCalledTimes(Number(isHeldUp));
  expect(phone.state.auth.logout_attempt_flag).toBe(false);
});

test('a logout sends what is unsent, and then detaches the push token', async () => {
  const { account, phone } = await setUp();
  items.set('pushToken', 'push-1');
  await writeEntry(phone.dispatch);
  await phone.dispatch(logout());
  await jest.advanceTimersByTimeAsync(2000);
  expect(phone.state.auth.user).toBeNull();
  const onServer = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(onServer.filter(({ record_type }) => record_type === 'pain_record')).toHaveLength(2);
  expect(phone.network.calls.at(-1)?.name).toBe('notificationsRegisterAnonymousFcmTokenPost');
});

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
    phone.network.isOffline = true;
    await dispatch(addField('location', 'Jaw hinge'));
    await dispatch(deleteMedicationOfflineMeds(phone.state.profile.content.medications![0]!.nid));
    const opening = { new_created: true, type_of_action: 'add', scene_key_to_return_after_save: '' } as const;
    dispatch(addTemporaryPainConditionInfo({ data: { value: 'Gout' }, ...opening }));
    dispatch(setMode('all'));

    dispatch({ type });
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
    for (const slice of slices) expect(phone.state[slice]).toEqual(fresh[slice]);
  },
);
