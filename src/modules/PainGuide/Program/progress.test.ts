import { showErrorDialog } from '@/shared/components';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { listPrograms } from '../actions';
import { keepFurthestPage, loadProgress, saveProgress } from './progress';

jest.mock('@/shared/components', () => ({ showErrorDialog: jest.fn() }));

const save = 'programsUpdateProgramProgressPost';

async function setUp() {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  const store = (program_id: number, data: string) => account.call(save, { program_id, data });
  const load = async (id: number) => (await phone.dispatch(loadProgress(id))).record;
  return { server, phone, store, load };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('a module keeps its own place and gets the answers of the earlier ones, the earliest winning', async () => {
  const { store, load } = await setUp();
  await store(1, '{"currentPageNo":9,"progress":100,"data":{"a":"first"}}');
  await store(2, '{"currentPageNo":8,"progress":100,"data":{"a":"copy","b":"second"}}');
  await store(3, '{"currentPageNo":2,"progress":40,"data":{"b":"copy","c":"third"}}');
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
  phone.network.loseRequest(({ body }) => body === '{"program_id":1}');
  await expect(load(2)).rejects.toBeDefined();
});

test('without a list, a module goes on with its own progress', async () => {
  const { phone, store, load } = await setUp();
  await store(2, '{"progress":40}');
  phone.network.loseRequest('programsListProgramsPost');
  expect(await load(2)).toMatchObject({ progress: 40 });
});

test('saves keep their order, and the next module waits for them', async () => {
  const { phone, load } = await setUp();
  await phone.dispatch(listPrograms());
  const first = phone.network.hold(save);
  phone.dispatch(saveProgress(1, { progress: 50, data: { a: 'old' } }));
  phone.dispatch(saveProgress(1, { progress: 100, data: { a: 'new' } }));
  const next = load(2);
  await jest.advanceTimersByTimeAsync(1000);
  first.release();
  expect(await next).toEqual({ data: { a: 'new' } });
  expect(phone.state.guide.programs?.[1]?.available).toBe(true);
});

test('a save that met an expired token is made again', async () => {
  const { phone, load } = await setUp();
  phone.expireToken();
  phone.dispatch(saveProgress(1, { progress: 50 }));
  expect(await load(1)).toMatchObject({ progress: 50 });
});

test.each([
  [50, 0],
  [100, 1],
])('a failed save at %i%% does not count, and is told %i times', async (progress, times) => {
  const { phone, load } = await setUp();
  await phone.dispatch(listPrograms());
  phone.network.loseRequest(save);
  phone.dispatch(saveProgress(1, { progress }));
  await load(1);
  expect(phone.state.guide.programs?.[0]?.progress).toBe(0);
  expect(showErrorDialog).toHaveBeenCalledTimes(times);
});

test('the answers and queued saves of a user who has left reach nobody else', async () => {
  const { server, phone, load } = await setUp();
  const list = phone.network.hold('programsListProgramsPost', 'answer');
  const listed = phone.dispatch(listPrograms());
  const first = phone.network.hold(save);
  phone.dispatch(saveProgress(1, { progress: 50 }));
  phone.dispatch(saveProgress(1, { progress: 100, data: { a: 'private' } }));
  await Promise.all([first.reached, list.reached]);

  phone.dispatch({ type: 'LOGOUT' });
  await phone.signIn(await server.createAccount());
  first.release();
  list.release();
  await expect(listed).rejects.toBeDefined();
  expect(phone.state.guide.programs).toBeUndefined();
  expect(await load(1)).toEqual({ data: {} });
  expect(showErrorDialog).not.toHaveBeenCalled();
});

test('paging back keeps the furthest page', () => {
  expect(keepFurthestPage({ currentPageNo: 5 }, { currentPageNo: 2, progress: 9 })).toEqual({
    currentPageNo: 5,
    progress: 9,
  });
});
