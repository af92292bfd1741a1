import { countTicks, timeTicks } from './ticks';

test.each([
  [7, 3, [0, 2, 4, 7]],
  [9, 3, [0, 3, 6, 9]],
  [3, 5, [0, 1, 2, 3]],
  [11, 5, [0, 2, 4, 6, 8, 11]],
  [1, 3, [0, 1]],
])('%d records in %d steps', (total, steps, ticks) => {
  expect(countTicks(total, steps)).toEqual(ticks);
});

const march = (day: number, hour = 0) => new Date(2024, 2, day, hour).getTime();

test.each([
  ['thirty days', march(1), march(30), [1, 9, 17, 25, 30]],
  ['a week', march(1), march(7), [1, 3, 5, 7]],
  ['four days', march(1), march(4), [1, 2, 3, 4]],
  ['one day', march(5), march(5), [5]],
  ['a zoomed span, which names no day twice', march(1, 18), march(3, 18), [1, 2, 3]],
])('the ticks of %s', (_span, start, end, days) => {
  expect(timeTicks(start, end, 4).map((tick) => new Date(tick).getDate())).toEqual(days);
});
