import { applyMiddleware, combineReducers, createStore } from 'redux';
import type { AppAction, AppStore } from '../../core/store/types';
import { AuthReducer } from '../Auth/reducer';
import { getDefaultFields } from '../Fields/defaults';
import { FieldsReducer } from '../Fields/reducer';
import { exampleDiary } from '../Records/exampleDiary';
import { dailyReflection, painRecord } from '../Records/examples';
import type { DiaryRecord } from '../Records/model';
import { RecordsReducer } from '../Records/reducer';
import { checkType, performFilter, setDateRange } from './actions';
import { filterRecordsMiddleware } from './middleware';
import { FilterReducer } from './reducer';

const now = Date.parse('2024-03-15T12:00Z');
const day = 86_400_000;
const fields = getDefaultFields();

beforeEach(() => jest.useFakeTimers({ now }));

function device(list: readonly DiaryRecord[]) {
  const reducer = combineReducers({
    auth: AuthReducer,
    fields: FieldsReducer,
    filter: FilterReducer,
    records: RecordsReducer,
  });
  const state = { records: { current: {}, list, deleted: [], overlays: {}, consecutive: 0 } };
  const store = createStore(
    reducer as never,
    state as never,
    applyMiddleware(filterRecordsMiddleware),
  ) as unknown as AppStore;
  return {
    dispatch: (action: AppAction) => store.dispatch(action),
    /** The results once the insights have arrived. */
    results() {
      jest.runAllTimers();
      return store.getState().filter;
    },
    diary: () => store.getState().records,
  };
}

const ago = (days: number, members = {}) =>
  painRecord({ createDate: now - days * day, recordTime: now - days * day, timeOffset: 0, ...members });

test('without entries the results are empty and all days are today', () => {
  const { dispatch, results } = device([]);
  expect(results().parsedRecords).toEqual({});
  dispatch(performFilter());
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
  dispatch(setDateRange('alltime', true));
  dispatch(setDateRange('7days', true));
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
  dispatch(performFilter());
  expect(marks()).toEqual([
    [null, true],
    [true, null],
  ]);
  const name = fields.location[9]?.name ?? '';
  dispatch({ type: 'CHECK_OVERLAY', payload: { field: 'location', fieldId: 9, name } });
  dispatch(performFilter());
  expect(marks()).toEqual([
    [true, null],
    [null, null],
  ]);
});

test('a long diary loses nothing on its way through saves, deletions, a merge and the filter', () => {
  const { dispatch, results, diary } = device(exampleDiary({ size: 500, fields, end: now }));
  dispatch(setDateRange('alltime', true));
  const [first, second, third] = diary().list;
  if (!first || !second || !third) throw new Error('The diary is too short');

  dispatch({
    type: 'SAVE_RECORD_SUCCESS',
    payload: ago(1, { id: -1, createDate: undefined }),
    shouldFilter: true,
  });
  dispatch({ type: 'SAVE_RECORD_SUCCESS', payload: { ...second, note: 'edited' }, shouldFilter: true });
  dispatch({ type: 'DELETE_RECORD', payload: first, shouldFilter: true });
  const fromServer = [{ ...third, idOnServer: 71 }, ago(5, { idOnServer: 72, createDate: 5 })];
  dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: fromServer }, shouldFilter: true });

  const { list, deleted } = diary();
  expect([list.length, deleted.length]).toEqual([501, 1]);
  expect(new Set(list.map(({ id }) => id)).size).toBe(501);
  expect(list.filter(({ note }) => note === 'edited')).toHaveLength(1);

  const { filteredRecords, filteredWithoutDateRange, parsedRecords } = results();
  expect(new Set(filteredRecords)).toEqual(new Set(list));
  expect(filteredWithoutDateRange).toHaveLength(501);
  if (!('processedData' in parsedRecords)) throw new Error('The insights are missing');
  const { painRecords, dailyReflections, calendarsData } = parsedRecords.processedData;
  expect(painRecords.length + dailyReflections.length).toBe(501);
  const counted = calendarsData.flatMap(({ events }) => events).map(({ num = 0 }) => num);
  expect(counted.reduce((one, other) => one + other)).toBe(painRecords.length);
});
