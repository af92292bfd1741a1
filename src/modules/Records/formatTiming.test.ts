/*
 * Checks that parts round down, seconds give way to longer units and hours run past 24.
 */
import { formatTiming } from './formatTiming';

test.each([
  [0, ''],
  [1.5, '1 sec'],
  [59, '59 sec'],
  [60, '1 min'],
  [61, '1 min'],
  [3600, '1 h'],
  [3661, '1 h 1 min'],
  [86_400, '24 h'],
  [176_400, '49 h'],
])('%d seconds read "%s"', (seconds, text) => {
  expect(formatTiming(seconds)).toBe(text.replaceAll(' ', '\u00a0'));
});
