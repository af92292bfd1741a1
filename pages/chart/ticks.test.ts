/*
 * Checks the round steps of a count axis and the days that a time axis names.
 */
import { countTicks, timeTicks } from './ticks';

test.each([
  [0, 5, [0]],
  [1, 5, [0, 1]],
  [7, 3, [0, 2, 4, 6]],
  [11, 5, [0, 2, 4, 6, 8, 10]],
  [95, 5, [0, 20, 40, 60, 80]],
  [1200, 5, [0, 500, 1000]],
])('%d records in at most %d steps', (total, limit, ticks) => {
  expect(countTicks(total, limit)).toEqual(ticks);
});

const march = (day: number, hour = 0) => new Date(2024, 2, day, hour).getTime();

// Thirty days are 29 steps of a day, which neither 4 nor 3 divides, so the ticks stand 8 days
// apart and the last step is shorter. In the zoomed span the end falls on 3 March like the
// midnight before it, and is dropped.
test.each([
  ['thirty days', march(1), march(30), [1, 9, 17, 25, 30]],
  ['a whole month, which divides evenly', march(1), march(31), [1, 11, 21, 31]],
  ['a week', march(1), march(7), [1, 3, 5, 7]],
  ['four days', march(1), march(4), [1, 2, 3, 4]],
  ['one day', march(5), march(5), [5]],
  ['a zoomed span, which names no day twice', march(1, 18), march(3, 18), [1, 2, 3]],
])('the ticks of %s', (_span, start, end, days) => {
  expect(timeTicks(start, end, 4).map((tick) => new Date(tick).getDate())).toEqual(days);
});
