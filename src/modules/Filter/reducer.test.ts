/*
 * Feeds lists of actions to the reducer, beginning with no state at all, and compares what comes
 * out. The table covers the criteria: its rows press medications, fields and types of pain, round
 * times to their minute and clear the filter, and one shared body checks the result. The tests
 * after it look at the rest of the state: whether results are pending, what a logout leaves and
 * what a foreign action does.
 */
import type { AppAction } from '@/core/store/types';
import {
  checkField,
  checkMedication,
  checkTypeOfPain,
  clearFilter,
  setDateRange,
  setMode,
  setSeverity,
  setTime,
  setTimeMode,
} from './actions';
import type { FilterCriteria } from './model';
import { FilterReducer } from './reducer';

/**
 * The explicit undefined makes the reducer fall back on its initial state; without that argument
 * the first action would itself be taken as the state. The leading action is one the reducer has
 * no case for, so `reduce()` alone gives the initial state.
 */
const reduce = (...actions: AppAction[]) =>
  [{ type: 'FILTER_RECORDS_FINISHED' } as AppAction, ...actions].reduce(FilterReducer, undefined as never);

/**
 * Milliseconds since midnight: `minute(10, 15)` is 615 * 60,000 = 36,900,000.
 */
const minute = (hours: number, minutes: number) => (hours * 60 + minutes) * 60_000;
const chosen = (...type: string[]) => ({ medications: type.length > 0 ? { 12: { id: 12, type } } : {} });

// A row runs its actions in order, so `setMode` at the start and `setMode` at the end test
// different things: how later presses behave, and how earlier choices are cut down.
test.each<[string, AppAction[], Partial<FilterCriteria> | object]>([
  ['a medication itself is pressed', [checkMedication(undefined, 12)], chosen('alleviating')],
  [
    'and pressed again, whatever its effects',
    [checkMedication('ineffective', 12), checkMedication('alleviating', 12), checkMedication(undefined, 12)],
    chosen(),
  ],
  [
    'a second effect joins the first',
    [checkMedication('alleviating', 12), checkMedication('ineffective', 12)],
    chosen('alleviating', 'ineffective'),
  ],
  [
    'an effect pressed again goes',
    [
      checkMedication('alleviating', 12),
      checkMedication('ineffective', 12),
      checkMedication('alleviating', 12),
    ],
    chosen('ineffective'),
  ],
  [
    'the last effect takes the medication along',
    [checkMedication('ineffective', 12), checkMedication('ineffective', 12)],
    chosen(),
  ],
  [
    'with "all" an effect replaces the other',
    [
      setMode('all'),
      checkMedication('alleviating', 12),
      checkMedication('ineffective', 12),
      checkMedication('ineffective', 12),
    ],
    chosen('ineffective'),
  ],
  [
    'a change to "all" keeps the last effect and the last type of pain',
    [
      checkMedication('alleviating', 12),
      checkMedication('ineffective', 12),
      checkTypeOfPain('Constant'),
      checkTypeOfPain('Breakthrough'),
      setMode('all'),
    ],
    { ...chosen('ineffective'), type_of_pain: ['Breakthrough'] },
  ],
  [
    'with "all" a type of pain replaces the other',
    [setMode('all'), checkTypeOfPain('Constant'), checkTypeOfPain('Breakthrough')],
    { type_of_pain: ['Breakthrough'] },
  ],
  [
    'an item is pressed twice, another one once',
    [checkField('location', 1), checkField('symptom', 1), checkField('location', 1)],
    { fields: [{ field: 'symptom', id: 1 }] },
  ],
  [
    'a medication gets its server id',
    [
      checkMedication('ineffective', -3),
      { type: 'MED_NID_CHANGED', payload: { old_nid: -3, nid: 12 }, shouldFilter: true },
    ],
    chosen('ineffective'),
  ],
  ['a time within its minute', [setTime(minute(10, 15) + 42_300)], { time: minute(10, 15) }],
  [
    'a time for "later than"',
    [setTime(minute(9, 0)), setTimeMode('>'), setTime(minute(10, 15) + 42_300)],
    { time: minute(10, 15) + 59_999 },
  ],
  ['midnight is a time like any other', [setTime(0), setTimeMode('=')], { time: 0 }],
  ['and back', [setTime(minute(10, 15)), setTimeMode('>'), setTimeMode('<')], { time: minute(10, 15) }],
  [
    'no time chosen yet',
    [{ type: 'FILTER_SET_TIME_MODE', payload: '=', now: Date.parse('2024-03-15T07:08:09Z') }],
    { time: minute(7, 8) },
  ],
  [
    'clearing keeps the date range',
    [
      setSeverity({ start: 2, end: 5 }),
      checkField('location', 1),
      setDateRange('custom', { first: 5, last: 6 }),
      clearFilter(),
    ],
    { ...reduce().current, id: 1, dateRange: 'custom', days: { first: 5, last: 6 } },
  ],
])('%s', (_case, actions, expected) => {
  // Keys that a row leaves out are not compared, but an array such as `type` has to agree in
  // length and order.
  expect(reduce(...actions).current).toMatchObject(expected);
});

test('results are pending from a date change until they arrive', () => {
  const results = { first_day: 1, last_day: 2, filtered: [], filteredWithoutDateRange: [], dateRange: 3 };
  expect(reduce(setDateRange('alltime')).filtering).toBe(true);
  // The payload's `dateRange` is a count and has to turn up as `dateRangeRecords`.
  expect(reduce(setDateRange('alltime'), { type: 'FILTER_RECORDS_END', payload: results })).toMatchObject({
    first_day: 1,
    dateRangeRecords: 3,
    filtering: false,
  });
});

test('a logout forgets the criteria', () => {
  expect(reduce(setMode('all'), setDateRange('alltime'), { type: 'LOGOUT' })).toEqual(reduce());
});

test('actions of others change nothing', () => {
  const state = reduce();
  // `toBe` asks for the very same object, since an equal copy would look like a change to code
  // that compares by reference.
  expect(FilterReducer(state, { type: 'FEED_CARD_TOGGLE_CARD_COLLAPSE', payload: 'RATE_CARD' })).toBe(state);
});
