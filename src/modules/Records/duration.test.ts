/*
 * Checks how a length in seconds is shown in each unit, and how it is counted between two times.
 */
import { durationText, secondsBetween } from './duration';

test.each([
  [0, 'Hours', ''],
  [5400, 'Minutes', '90'],
  [5400, 'Hours', '1.5'],
  [5400, 'Seconds', '5400'],
  [1200, 'Hours', '0.33'],
  [3600, 'Hours', '1'],
  [90, 'Minutes', '2'],
] as const)('%i seconds in %s read "%s"', (seconds, unit, text) => {
  expect(durationText(seconds, unit)).toBe(text);
});

// Seconds within a minute don't count: 13:00:49 is taken as 13:00, so 14:00:00 is 3600 seconds
// away, not 3551.
test.each([
  ['13:00:49', '14:00:00', 3600],
  ['13:00:49', '13:00:00', 0],
  ['13:00:00', '12:59:59', -60],
])('from %s to %s are %i seconds', (start, end, seconds) => {
  const at = (time: string) => Date.parse(`2024-03-15T${time}Z`);
  expect(secondsBetween(at(start), at(end))).toBe(seconds);
});
