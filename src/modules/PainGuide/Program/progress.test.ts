/*
 * Runs the progress thunks of a phone against a test server and checks which answers survive lost
 * calls, restarts, a second device and a logout. Each test gets its own server, account and phone
 * from `setUp`. The account's direct calls play the other device and read what is really stored,
 * while the phone goes through the store and the save queue. That queue belongs to the module
 * under test, so all tests share it, and a test that checks the server after a report first awaits
 * `saved` or a sync.
 */
import { sync } from '@/core/server/sync';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { showErrorDialog } from '@/shared/components';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { listPrograms } from '../actions';
import type { ProgramProgressRecord } from '../model';
import { loadProgress, saveProgress, sendAnswers } from './progress';

// Replaces the dialog, so that the tests can count how often a failure is told.
jest.mock('@/shared/components', () => ({ showErrorDialog: jest.fn() }));

const save = 'programsUpdateProgramProgressPost';

async function setUp() {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  // Bypasses the phone, so its store learns of this data only by loading it.
  const store = (program_id: number, data: string) => account.call(save, { program_id, data });
  const load = async (id: number) => (await phone.dispatch(loadProgress(id))).record;
  const stored = async (program_id: number) =>
    JSON.parse((await account.call('programsGetProgramProgressPost', { program_id })).data ?? 'null');
  /** What a page reports that was opened on an empty record. */
  const report = (id: number, record: ProgramProgressRecord) => phone.dispatch(saveProgress(id, {}, record));
  // Doesn't only wait: whatever is still unsent at this moment gets one more send at the end of
  // the queue.
  const saved = () => phone.dispatch(sendAnswers());
  return { server, phone, store, load, stored, report, saved };
}

beforeEach(() => {
  // The queue's time limit runs on `setTimeout`, so with fake timers a held save blocks the queue
  // until it is released or the clock is moved.
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('a module keeps its own place and gets the answers of the earlier ones, the earliest winning', async () => {
  const { store, load } = await setUp();
  await store(1, '{"currentPageNo":9,"progress":100,"data":{"a":"first"}}');
  await store(2, '{"currentPageNo":8,"progress":100,"data":{"a":"copy","b":"second"}}');
  await store(3, '{"currentPageNo":2,"progress":40,"data":{"b":"copy","c":"third"}}');
  // Each earlier module is laid over the result so far: module 2 replaces the `b` of module 3,
  // then module 1 replaces the `a` of module 2. Page and progress are left out of those two, so 2
  // and 40 remain.
  expect(await load(3)).toEqual({
    currentPageNo: 2,
    progress: 40,
    data: { a: 'first', b: 'second', c: 'third' },
  });
});

test.each(['', 'null', '[1]', '"text"'])('stored progress of %j is an empty record', async (data) => {
  const { store, load } = await setUp();
  await store(1, data);
  expect(await load(1)).toEqual({ data: {} });
});

test('a module does not start without the answers of an earlier one', async () => {
  const { phone, load } = await setUp();
  // Picked by its body, since both modules are fetched with the same operation: module 2 arrives,
  // and only its predecessor's record is lost.
  phone.network.loseRequest(({ body }) => body === '{"program_id":1}');
  await expect(load(2)).rejects.toBeDefined();
});

test('without a list, a module goes on with its own progress', async () => {
  const { phone, store, load } = await setUp();
  await store(2, '{"progress":40}');
  // The failed list leaves the program unknown, so there are no related ids to fetch and the
  // module's own record is the whole result.
  phone.network.loseRequest('programsListProgramsPost');
  expect(await load(2)).toMatchObject({ progress: 40 });
});

test('saves keep their order, and the next module has their answers without waiting for them', async () => {
  const { phone, load, stored, report, saved } = await setUp();
  await phone.dispatch(listPrograms());
  const first = phone.network.hold(save);
  report(1, { progress: 50, data: { a: 'old' } });
  // Both reports are kept before the queue gets its turn. A send reads the store when it starts,
  // so the first one already carries "new", and the second finds nothing left to send.
  report(1, { progress: 100, data: { a: 'new' } });
  await first.reached;
  // The server doesn't have the held save yet, so "new" comes from the kept answers. The progress
  // of 100 belongs to module 1 and is not handed on.
  expect(await load(2)).toEqual({ data: { a: 'new' } });
  first.release();
  await saved();
  expect(await stored(1)).toEqual({ progress: 100, data: { a: 'new' } });
  // A report at 100 queues a reload of the list behind its save, which is how the unlocked module
  // gets into the state.
  expect(phone.state.guide.programs?.[1]?.available).toBe(true);
  expect(phone.state.answers).toEqual({});
});

test('a lost save outlives a restart, and undoes nothing that another device has answered since', async () => {
  const { phone, store, load, stored, saved } = await setUp();
  await store(1, '{"currentPageNo":4,"progress":40,"data":{"a":1,"b":1,"c":1}}');
  const opened = await load(1);
  // Two, because `saved` sends once more after the save that the report has queued.
  phone.network.loseRequest(save, 2);
  phone.dispatch(saveProgress(1, opened, { currentPageNo: 2, progress: 20, data: { a: 2, b: 1, d: false } }));
  await saved();
  await phone.restart();
  await store(1, '{"currentPageNo":5,"progress":60,"data":{"a":1,"b":3,"c":1,"e":3}}');

  // Between opening and reporting, `a` changed, `c` went and `d` came, so these three follow the
  // phone. `b` was left at 1 there, so the other device's 3 stays, as does its new `e`. Page and
  // progress take the higher values, 5 and 60.
  const whole = { currentPageNo: 5, progress: 60, data: { a: 2, b: 3, d: false, e: 3 } };
  expect(await load(1)).toEqual(whole);
  await saved();
  expect(await stored(1)).toEqual(whole);
});

test('an answer that is taken back after its save lost the answer stays so', async () => {
  const { phone, store, load, stored, saved } = await setUp();
  await store(1, '{"data":{"a":1,"b":1}}');
  const opened = await load(1);
  phone.network.loseAnswer(save, 2);
  const changed = phone.dispatch(saveProgress(1, opened, { data: { a: 2, b: 1 } }));
  await saved();
  // The server has 2 by now, though the phone never heard so. Against the first record, `a` would
  // look unchanged at 1 and the 2 would stay. Since `a` differs from the last report, it is
  // dropped from the base and counts as changed.
  phone.dispatch(saveProgress(1, changed, { data: { a: 1, b: 1 } }));
  await saved();
  expect(await stored(1)).toEqual({ data: { a: 1, b: 1 } });
});

test('until the next sync has sent the lost saves, a logout would lose something', async () => {
  const { phone, stored, report } = await setUp();
  // One for the queued save of each module, so only a later send can bring them to the server.
  phone.network.loseRequest(save, 2);
  report(1, { progress: 50 });
  report(2, { progress: 60 });
  expect(hasUnsentData(phone.state)).toBe(true);
  await phone.dispatch(sync());
  expect([await stored(1), await stored(2)]).toMatchObject([{ progress: 50 }, { progress: 60 }]);
  expect(hasUnsentData(phone.state)).toBe(false);
});

test('a save that met an expired token is made again', async () => {
  const { phone, stored, report, saved } = await setUp();
  phone.expireToken();
  report(1, { progress: 50 });
  await saved();
  expect(await stored(1)).toMatchObject({ progress: 50 });
});

test.each([
  [50, 0],
  [100, 1],
])('a failed save at %i%% does not count, and is told %i times', async (progress, times) => {
  const { phone, report, saved } = await setUp();
  await phone.dispatch(listPrograms());
  phone.network.loseRequest(save, 2);
  report(1, { progress });
  await saved();
  // The report is kept on the phone, but the list goes by what has been saved.
  expect(phone.state.guide.programs?.[0]?.progress).toBe(0);
  // Only the report's own save tells of its failure. The second attempt, made by `saved`, fails
  // silently.
  expect(showErrorDialog).toHaveBeenCalledTimes(times);
});

test('the answers and queued saves of a user who has left reach nobody else', async () => {
  const { server, phone, load, report } = await setUp();
  const list = phone.network.hold('programsListProgramsPost', 'answer');
  const listed = phone.dispatch(listPrograms());
  const first = phone.network.hold(save);
  report(1, { progress: 50 });
  report(1, { progress: 100, data: { a: 'private' } });
  // The logout has to fall while both calls are under way, with another save waiting behind the
  // held one.
  await Promise.all([first.reached, list.reached]);

  phone.dispatch({ type: 'LOGOUT' });
  await phone.signIn(await server.createAccount());
  first.release();
  list.release();
  await expect(listed).rejects.toBeDefined();
  expect(phone.state.guide.programs).toBeUndefined();
  expect(await load(1)).toEqual({ data: {} });
  // At 100 a failed save would be told, but only while the session that made it is current.
  expect(showErrorDialog).not.toHaveBeenCalled();
});

test('a report without answers takes none away', async () => {
  const { phone, store, load, stored, saved } = await setUp();
  await store(1, '{"progress":40,"data":{"a":1}}');
  const changed = phone.dispatch(saveProgress(1, await load(1), { progress: 50, data: { a: 2 } }));
  // Without data in the report, the answers of `changed` are carried over. Taken as empty, it
  // would make `a` count as removed.
  phone.dispatch(saveProgress(1, changed, { progress: 60 }));
  await saved();
  expect(await stored(1)).toEqual({ progress: 60, data: { a: 2 } });
});

test('neither page nor progress falls when the user pages backwards', async () => {
  const { phone } = await setUp();
  const before = { currentPageNo: 5, progress: 80 };
  // The higher value wins for each: 5 over 2, and 80 over 9. The result also has a `data` key
  // holding undefined, which `toEqual` passes over.
  expect(phone.dispatch(saveProgress(1, before, { currentPageNo: 2, progress: 9 }))).toEqual(before);
});
