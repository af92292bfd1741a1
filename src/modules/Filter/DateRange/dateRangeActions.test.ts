import { applyMiddleware, combineReducers, createStore, type Middleware } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { AppAction, AppStore } from '@/core/store/types';
import { inTimeZone } from '@/testing/inTimeZone';
import type { FilterCriteria } from '../model';
import { FilterReducer } from '../reducer';
import { addMissingDates, chooseDateRange, chooseDay } from './dateRangeActions';

const berlin = (text: string) => Date.parse(`${text}+01:00`);
const ends = (day: string) => berlin(`${day}T23:59:59.999`);
const starts = (day: string) => berlin(`${day}T00:00`);
const longAgo = { date: starts('2023-01-05'), date_end: ends('2023-02-04') };

/** A Wednesday in March; the diary began in January. */
function device(criteria: Partial<FilterCriteria>) {
  const now = berlin('2024-03-13T15:40');
  let runs = 0;
  const countRuns: Middleware = () => (next) => (action) => {
    const { shouldFilter, applyDateRange } = action as AppAction;
    if (shouldFilter || applyDateRange) runs += 1;
    return next(action);
  };
  const filter = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' });
  const store = createStore(
    combineReducers({ filter: FilterReducer }) as never,
    {
      filter: {
        ...filter,
        current: { ...filter.current, ...criteria },
        first_day: berlin('2024-01-02T08:15'),
        last_day: now,
      },
    } as never,
    applyMiddleware(withExtraArgument({ now: () => now }), countRuns),
  ) as unknown as AppStore;
  return {
    dispatch: store.dispatch,
    range() {
      const { dateRange, date_mode, date = NaN, date_end = NaN } = store.getState().filter.current;
      return { dateRange, date_mode, start: date, end: date_end, runs };
    },
  };
}

test.each([
  ['30days', '7days', '>', '2024-03-06', '2024-03-13'],
  ['alltime', '30days', '>', '2024-02-12', '2024-03-13'],
  ['30days', 'alltime', 'all', '2024-01-02', '2024-03-13'],
  ['7days', 'custom', '<>', '2024-03-06', '2024-03-13'],
  [undefined, 'custom', '<>', '2024-02-12', '2024-03-13'],
  ['alltime', 'custom', '<>', '2024-01-02', '2024-03-13'],
] as const)('from %s to %s the range is that of today', (before, key, date_mode, first, last) => {
  inTimeZone('Europe/Berlin', () => {
    const { dispatch, range } = device({ dateRange: before, ...longAgo });
    dispatch(chooseDateRange(key));
    expect(range()).toEqual({ dateRange: key, date_mode, start: starts(first), end: ends(last), runs: 1 });
    dispatch(chooseDateRange(key));
    expect(range().runs).toBe(1);
  });
});

test.each([
  ['start', '2023-01-20', true, '2023-01-20', '2023-02-04'],
  ['start', '2023-02-04', true, '2023-02-04', '2023-02-04'],
  ['start', '2023-02-05', false, '2023-01-05', '2023-02-04'],
  ['end', '2023-01-05', true, '2023-01-05', '2023-01-05'],
  ['end', '2023-01-04', false, '2023-01-05', '2023-02-04'],
] as const)('the %s day %s is accepted: %s', (edge, day, accepted, first, last) => {
  inTimeZone('Europe/Berlin', () => {
    const { dispatch, range } = device({ dateRange: 'custom', ...longAgo });
    expect(dispatch(chooseDay(edge, day))).toBe(accepted);
    expect(range()).toMatchObject({ start: starts(first), end: ends(last), runs: accepted ? 1 : 0 });
  });
});

test('missing dates are those of the last 30 days, without a run of the filter', () => {
  inTimeZone('Europe/Berlin', () => {
    const { dispatch, range } = device({});
    dispatch(addMissingDates());
    expect(range()).toMatchObject({ start: starts('2024-02-12'), end: ends('2024-03-13'), runs: 0 });
  });
});
