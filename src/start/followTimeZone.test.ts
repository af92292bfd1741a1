import { clockReading, dayOf, dayText } from '@/core/dates/clock';
import { getCurrentScreen } from '@/core/navigation/rootNavigation';
import {
  clearDailyReflection,
  emptyPainRecord,
  saveDailyReflection,
  saveRecord,
  setRecordToEdit,
} from '@/modules/Records/actions';
import { openReflection } from '@/modules/Records/CreateReflectionScene/openReflection';
import {
  setCurrentNote,
  setCurrentSeverity,
  setCurrentTime,
  setDurationType,
} from '@/modules/Records/editing';
import { ownDay } from '@/modules/Records/joinReflections';
import { comeToForeground, foregroundListeners } from '@/platform/fakes/appState';
import { items } from '@/platform/fakes/deviceItems';
import { device } from '@/platform/fakes/locale';
import { reloads } from '@/platform/fakes/reloadApp';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { inTimeZone } from '@/testing/inTimeZone';
import { followTimeZone } from './followTimeZone';

jest.mock('@/core/navigation/rootNavigation', () => ({ getCurrentScreen: jest.fn() }));

const settled = () => new Promise((resolve) => setImmediate(resolve));

/** The tests' own clock stands at UTC, like an engine that was started there. */
async function start(screen = 'main') {
  jest.mocked(getCurrentScreen).mockReturnValue(screen);
  const store = exampleStore();
  await store.dispatch(emptyPainRecord());
  const flush = jest.fn(async () => undefined);
  foregroundListeners.clear();
  followTimeZone({ store, flush } as never);
  await settled();
  return {
    store,
    flush,
    async returnIn(timeZone: string) {
      device.timeZone = timeZone;
      comeToForeground();
      await settled();
      return reloads.count;
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  items.clear();
  reloads.count = 0;
  device.timeZone = 'UTC';
});

test('the app is reloaded once for each change of the zone, also when that doesn’t help', async () => {
  const { returnIn } = await start();
  expect(await returnIn('Africa/Abidjan')).toBe(0);
  expect(await returnIn('Asia/Kolkata')).toBe(1);
  expect(await returnIn('Asia/Kolkata')).toBe(1);
  const restarted = await start();
  expect(await restarted.returnIn('Asia/Kolkata')).toBe(1);
  expect(await restarted.returnIn('UTC')).toBe(1);
  expect(await restarted.returnIn('Asia/Kolkata')).toBe(2);
});

test('nothing that is being written or can’t be stored is lost to a reload', async () => {
  const editor = await start('createRecord');
  expect(await editor.returnIn('Asia/Tokyo')).toBe(0);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(reloads.count).toBe(0);

  const slider = await start();
  slider.store.dispatch(setCurrentSeverity(4));
  expect(await slider.returnIn('Asia/Tokyo')).toBe(0);

  const full = await start();
  full.flush.mockRejectedValueOnce(new Error('The storage is full'));
  expect(await full.returnIn('Asia/Tokyo')).toBe(0);
  expect(await full.returnIn('Asia/Tokyo')).toBe(1);
});

test('an editor that was open at the return only delays the reload', async () => {
  const { returnIn } = await start('createRecord');
  expect(await returnIn('Asia/Tokyo')).toBe(0);
  jest.mocked(getCurrentScreen).mockReturnValue('main');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(reloads.count).toBe(1);
});

test('where the engine follows the journey itself, an open entry keeps its time and a reflection its day', async () => {
  const evening = { recordTime: Date.parse('2024-03-14T20:00Z'), timeOffset: 0 };
  const opened = painRecord({ createDate: 1, ...evening });
  const { store, returnIn } = await start('editRecord');
  store.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: [opened] } });
  await store.dispatch(setRecordToEdit(store.getState().records.list[0]!));
  await store.dispatch(setRecordToEdit(dailyReflection({ createDate: undefined, id: -1, ...evening }), true));
  store.dispatch(setCurrentNote('Only this is new'));

  await inTimeZone('Asia/Tokyo', async () => {
    expect(await returnIn('Asia/Tokyo')).toBe(0);
    await store.dispatch(saveRecord());
    await store.dispatch(saveDailyReflection());
  });
  const [record, reflection] = store.getState().records.list;
  expect(record).toMatchObject({ ...evening, note: 'Only this is new' });
  expect(dayText(ownDay(reflection!))).toBe('2024-03-14');
});

test('a new record of a whole day stays on that day, too', async () => {
  const { store, returnIn } = await start('createRecord');
  store.dispatch(setCurrentTime(Date.parse('2024-03-14T20:00Z')));
  store.dispatch(setDurationType('all_day'));
  await inTimeZone('Asia/Tokyo', async () => {
    await returnIn('Asia/Tokyo');
    await store.dispatch(saveRecord());
  });
  expect(dayText(ownDay(store.getState().records.list[0]!))).toBe('2024-03-14');
});

// Its editor is opened after the return, or was open and has asked about another day before the zone was known.
test.each([
  ['Asia/Tokyo', '2024-03-15T12:00Z', 'after'],
  ['America/New_York', '2024-03-16T00:00Z', 'after'],
  ['America/New_York', '2024-03-16T00:00Z', 'before'],
])(
  'in %s a reflection that nobody has begun is of the day there (at %s, opened %s the return)',
  async (zone, time, order) => {
    jest.setSystemTime(Date.parse('2024-03-14T20:00Z'));
    const { store, returnIn } = await start();
    await store.dispatch(clearDailyReflection());
    jest.setSystemTime(Date.parse(time));
    await inTimeZone(zone, async () => {
      if (order === 'before') store.dispatch(openReflection(undefined));
      await returnIn(zone);
      if (order === 'after') store.dispatch(openReflection(undefined));
      const { recordTime } = store.getState().records.current.reflection!;
      expect(dayText(dayOf(clockReading(recordTime)))).toBe('2024-03-15');
    });
  },
);
