/*
 * Runs the date-range thunks against an example store with the filter middleware, a fake clock and
 * four entries. Each test builds its own with device(), whose helpers run the pending timers
 * before they read the state, so that the assertions see a settled filter. The cases cover how a
 * custom range starts out, which days are refused, a change of time zone, and a single shown day
 * that takes precedence over the chosen range.
 */
import { dayOf } from '@/core/dates/clock';
import { exampleDevice } from '@/testing/exampleDevice';
import { painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import { setDateRange, showDay, stopShowingDay } from '../actions';
import { dateRange, shownCriteria } from '../filterRecords';
import { filterRecordsMiddleware } from '../middleware';
import { chooseDateRange, chooseDay } from './dateRangeActions';

const berlin = (text: string) => Date.parse(`${text}+01:00`);
/**
 * A bare date parses as midnight UTC in any time zone, which is also how chooseDay reads its text.
 */
const day = (text: string) => dayOf(Date.parse(text));
const longAgo = { first: day('2023-01-05'), last: day('2023-02-04') };

/** A Wednesday in March; the diary began in January. */
function device() {
  jest.useFakeTimers({ now: berlin('2024-03-13T15:40') });
  const times = ['2024-01-02T08:15', '2024-03-12T23:59', '2024-03-13T00:00', '2024-03-13T14:00'];
  const list = times.map((time, id) =>
    painRecord({ id, createDate: id, recordTime: berlin(time), timeOffset: 3_600_000 }),
  );
  const { dispatch, store } = exampleDevice(list, '2024-03-13T14:40Z', filterRecordsMiddleware);
  const filter = () => {
    jest.runAllTimers();
    return store.getState().filter;
  };
  return {
    dispatch,
    filter,
    days: () => shownCriteria(filter()).days,
    entries: () => filter().filteredRecords.map(({ id }) => id),
  };
}

afterEach(() => jest.useRealTimers());

// 7 days back from 13 March is 6 March, and 30 back is 12 February, as 2024 has a 29 February. All
// time begins with the first entry, on 2 January.
test.each([
  ['7days', '2024-03-06', '2024-03-13'],
  ['30days', '2024-02-12', '2024-03-13'],
  ['alltime', '2024-01-02', '2024-03-13'],
] as const)('after %s a custom range starts out with the days shown before', (before, first, last) => {
  inTimeZone('Europe/Berlin', () => {
    const { dispatch, filter, days } = device();
    dispatch(setDateRange(before));
    filter();
    dispatch(chooseDateRange('custom'));
    expect(days()).toEqual({ first: day(first), last: day(last) });
  });
});

// Equal days make a valid range of one day. A first day after the last is refused, and the days of
// longAgo then remain.
test.each([
  ['first', '2023-01-20', true, '2023-01-20', '2023-02-04'],
  ['first', '2023-02-04', true, '2023-02-04', '2023-02-04'],
  ['first', '2023-02-05', false, '2023-01-05', '2023-02-04'],
  ['last', '2023-01-05', true, '2023-01-05', '2023-01-05'],
  ['last', '2023-01-04', false, '2023-01-05', '2023-02-04'],
] as const)('the %s day %s is accepted: %s', (edge, chosen, accepted, first, last) => {
  const { dispatch, days } = device();
  dispatch(setDateRange('custom', longAgo));
  expect(dispatch(chooseDay(edge, chosen))).toBe(accepted);
  expect(days()).toEqual({ first: day(first), last: day(last) });
});

test('a custom range means the same days after a flight', () => {
  const { dispatch, filter } = device();
  // The range is stored in Berlin and read in New York: it holds calendar days, which become
  // moments in the zone where they are read.
  inTimeZone('Europe/Berlin', () => dispatch(setDateRange('custom', longAgo)));
  inTimeZone('America/New_York', () =>
    expect(dateRange(filter().current, Date.now())).toEqual({
      start: Date.parse('2023-01-05T00:00-05:00'),
      end: Date.parse('2023-02-04T23:59:59.999-05:00'),
    }),
  );
});

test('a day looked at hides the chosen range, and changes nothing that is stored', () => {
  const { dispatch, filter, entries } = device();
  dispatch(setDateRange('7days'));
  const { current } = filter();
  expect(entries()).toEqual([3, 2, 1]);
  dispatch(showDay(day('2024-03-13')));
  expect(entries()).toEqual([3, 2]);
  // Identity is compared here, so even an equal copy of the criteria would fail.
  expect(filter().current).toBe(current);
  dispatch(stopShowingDay());
  expect(entries()).toEqual([3, 2, 1]);
});

test('a range chosen while a day is shown replaces both', () => {
  const { dispatch, filter, entries, days } = device();
  dispatch(showDay(day('2024-03-13')));
  // The other edge comes from the shown day, so the range becomes 12 to 13 March and entry 1 joins
  // the list.
  dispatch(chooseDay('first', '2024-03-12'));
  expect(entries()).toEqual([3, 2, 1]);
  expect(filter().current.days).toEqual(days());
  dispatch(stopShowingDay());
  expect(entries()).toEqual([3, 2, 1]);
});
