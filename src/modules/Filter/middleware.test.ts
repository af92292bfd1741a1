/*
 * Runs the filter middleware in an example store and looks at the results it leaves in the filter
 * state. Time is faked: an action starts a run, and `results` lets the pending timers fire before
 * it reads the state, so a test that dispatches twice without reading has the first run still
 * waiting. Entries are placed whole days away from a fixed noon, which makes the expected days and
 * ranges easy to compute.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import type { DiaryRecord } from '@/modules/Records/model';
import { comeToForeground } from '@/platform/fakes/appState';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import { checkType, performFilter, setDateRange } from './actions';
import { filterOnNewDay } from './filterOnNewDay';
import { filterRecordsMiddleware } from './middleware';

const now = Date.parse('2024-03-15T12:00Z');
const day = 86_400_000;

beforeEach(() => jest.useFakeTimers({ now }));

function device(list: readonly DiaryRecord[]) {
  const { store, dispatch } = exampleDevice(list, undefined, filterRecordsMiddleware);
  return {
    dispatch,
    /** The results once the insights have arrived. */
    results() {
      jest.runAllTimers();
      return store.getState().filter;
    },
  };
}

const ago = (days: number, members = {}) =>
  painRecord({ createDate: now - days * day, recordTime: now - days * day, timeOffset: 0, ...members });

test('without entries the results are empty and all days are today', () => {
  const { dispatch, results } = device([]);
  // Creating the store starts no run; the insights come with the first `performFilter`.
  expect(results().parsedRecords).toEqual({});
  dispatch(performFilter());
  // Noon is half a day from either midnight, hence the `day / 2` at both ends of the range.
  expect(results()).toMatchObject({
    first_day: now,
    last_day: now,
    filteredRecords: [],
    dateRangeRecords: 0,
    filtering: false,
    parsedRecords: { processedData: { painRecords: [] } },
    parsedDate: { date: now - 30 * day - day / 2, date_end: now + day / 2 - 1, date_mode: '30days' },
  });
});

test('the results follow the criteria, the number of entries in the range does not', () => {
  const reflection = dailyReflection({ createDate: 1, recordTime: now - day, timeOffset: 0 });
  // The range holds the entries of 3, 2 and 1 days ago, the last being the reflection; those of
  // 400 days ago and of next week lie outside. Unticking reflections shortens the list but not
  // that count.
  const { dispatch, results } = device([ago(400), ago(3), reflection, ago(2), ago(-7)]);
  dispatch(checkType('daily_reflections'));
  expect(results()).toMatchObject({
    first_day: now - 400 * day,
    last_day: now + 7 * day,
    dateRangeRecords: 3,
    filteredRecords: [{ recordTime: now - 2 * day }, { recordTime: now - 3 * day }],
  });
  expect(results().filteredWithoutDateRange.map(({ timing }) => (now - timing) / day)).toEqual([
    -7, 2, 3, 400,
  ]);
});

test('of two runs in a row the last one stays', () => {
  const { dispatch, results } = device([ago(400), ago(20)]);
  // All time would find both entries and 7 days finds neither, so a result left over from the
  // first run would show.
  dispatch(setDateRange('alltime'));
  dispatch(setDateRange('7days'));
  expect(results()).toMatchObject({
    filteredRecords: [],
    parsedDate: { date_mode: '7days' },
    filtering: false,
  });
});

test.each(['LOGOUT', 'SYNC_FAILED_LOGOUT', 'ACCOUNT_DELETED'] as const)(
  'after %s no result tells of the old diary',
  (type) => {
    const { dispatch, results } = device([ago(2)]);
    dispatch(performFilter());
    expect(results().filteredRecords).toHaveLength(1);
    // Leaves insights pending at the moment of the logout; if their timer were not cleared, they
    // would bring the old diary back.
    dispatch(performFilter());
    dispatch({ type });
    expect(results()).toMatchObject({
      filteredRecords: [],
      filteredWithoutDateRange: [],
      dateRangeRecords: 0,
    });
  },
);

test('chosen overlays mark the calendar, without any the most used items do', () => {
  const { dispatch, results } = device([
    ago(2, { fields: { location: [9] } }),
    ago(3, { fields: { location: [1] } }),
  ]);
  const marks = () => {
    const { parsedRecords } = results();
    const months = 'processedData' in parsedRecords ? parsedRecords.processedData.calendarsData : [];
    return months.flatMap(({ events }) => events).map(({ overlay0, overlay1 }) => [overlay0, overlay1]);
  };
  // Both items are used once; item 1 gets the first overlay and item 9 the second. The events come
  // latest first, so the entry with item 9 leads.
  dispatch(performFilter());
  expect(marks()).toEqual([
    [null, true],
    [true, null],
  ]);
  const name = getDefaultFields().location[9]?.name ?? '';
  dispatch({ type: 'CHECK_OVERLAY', payload: { field: 'location', fieldId: 9, name } });
  // The overlay action above does not ask for a run by itself.
  dispatch(performFilter());
  expect(marks()).toEqual([
    [true, null],
    [null, null],
  ]);
});

test('coming back on another day or in another time zone brings new results, and on the same day none', () => {
  const { store, dispatch, clock } = exampleDevice([ago(0)], '2024-03-15T12:00Z', filterRecordsMiddleware);
  const resultIn = (zone: string) =>
    inTimeZone(zone, () => {
      comeToForeground();
      jest.runAllTimers();
      return store.getState().filter.parsedRecords;
    });
  inTimeZone('Europe/Berlin', () => dispatch(filterOnNewDay()));
  expect(resultIn('Europe/Berlin')).toEqual({});

  // Noon UTC is 08:00 in New York, still the same date, so it is the change of zone that brings
  // new results.
  const [point] = resultIn('America/New_York').processedData!.severityChartData;
  expect(point?.date).toBe(Date.parse('2024-03-15T00:00-04:00'));

  // Moves the example device's clock and the system time together.
  jest.setSystemTime((clock.time += day));
  expect(resultIn('America/New_York').daterange?.end_date).toBe('2024-03-16');
});
