/*
 * Checks the trend line, the choice of days for a span and the thinning of crowded days, on short
 * series whose results can be worked out by hand.
 */
import { around, type Sample, thinOut, trendOf } from './series';

const series = (values: Record<number, number>): Sample[] =>
  Object.entries(values).map(([date, value]) => ({ date: Number(date), value }));

// For 6, 0, 0 the mean is 2 and the line falls by 3 a day, from 5 to -1, which is raised to 0.
test.each([
  ['ignores the gaps between the days', { 1: 2, 2: 4, 30: 6 }, { 1: 2, 30: 6 }],
  ['ends at 0 when it would fall below', { 1: 6, 2: 0, 3: 0 }, { 1: 5, 3: 0 }],
  ['needs two days', { 1: 5 }, {}],
])('the trend %s', (_what, days, ends) => {
  expect(trendOf(series(days))).toEqual(series(ends));
});

test.each([
  ['with the days on either side', 15, 35, [10, 20, 30, 40]],
  ['between two days', 22, 28, [20, 30]],
  ['after the last day', 60, 70, []],
])('a span %s', (_where, start, end, dates) => {
  const days = [0, 10, 20, 30, 40, 50].map((date) => ({ date }));
  expect(around(days, start, end).map(({ date }) => date)).toEqual(dates);
});

test('days that share a column keep their best and their worst, in order', () => {
  const days = series({ 1: 5, 2: 9, 3: 4, 4: 1, 5: 6, 11: 3 });
  expect(thinOut(days, (date) => Math.floor(date / 10))).toEqual(series({ 2: 9, 4: 1, 11: 3 }));
});
