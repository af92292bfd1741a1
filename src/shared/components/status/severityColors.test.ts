/*
 * Pins the colours at points along the scale and for a missing value.
 */
import { getProgressColor, getSeverityColor } from './severityColors';

test.each([
  [0, 'rgb(82,201,117)'],
  [0.5, 'rgb(97,202,109)'],
  [3, 'rgb(172,206,67)'],
  [5, 'rgb(232,209,33)'],
  [6.5, 'rgb(237,176,25)'],
  [10, 'rgb(248,100,6)'],
])('a severity of %p and the opposite score are %s', (severity, color) => {
  expect(getSeverityColor(severity)).toBe(color);
  // Reflection scores run the other way, so a score of 7 must match a severity of 3.
  expect(getSeverityColor(10 - severity, 'DailyReflection')).toBe(color);
});

test('a missing value is grey', () => {
  expect(getProgressColor(null)).toBe('rgb(158,158,158)');
});
