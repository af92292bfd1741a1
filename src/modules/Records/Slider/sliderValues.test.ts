/*
 * Checks the slider's arithmetic without rendering: touch positions, the choice of a range's end,
 * and steps by key.
 */
import { moveEnd, moveNearerEnd, valueAfterKey, valueAt } from './sliderValues';

const tenths = { minimumValue: 0, maximumValue: 10, step: 0.1 };

test.each([
  [0.37, 0.1, 3.7],
  [0.374, 0.1, 3.7],
  [0.3742, 0, 3.742],
  [0.05, 1, 1],
  [-0.2, 0.1, 0],
  [1.4, 0.1, 10],
])('at %d of the way, in steps of %d, the value is %d', (fraction, step, value) => {
  // Multiples of 0.1 carry floating-point errors, so an exact comparison could fail.
  expect(valueAt(fraction, { ...tenths, step })).toBeCloseTo(value, 9);
});

// At equal distance the start moves, as 5 does between 2 and 8. Where both ends meet, the side of
// the touch decides.
test.each([
  [[2, 8], 6, [2, 6]],
  [[2, 8], 5, [5, 8]],
  [[5, 5], 4, [4, 5]],
  [[5, 5], 6, [5, 6]],
  [[2, 3], 9, [2, 9]],
])('a touch on the range %j at %d makes it %j', ([start = 0, end = 0], value, expected) => {
  const range = moveNearerEnd({ start, end }, value);
  expect([range.start, range.end]).toEqual(expected);
});

// Keys go to the next whole number in their direction, whatever the step, and stop at the limits.
test.each([
  [3.7, 1, 4],
  [3.7, -1, 3],
  [4, 1, 5],
  [9.5, 2, 10],
  [0, -1, 0],
])('from %d, %i steps by key lead to %d', (value, steps, expected) => {
  expect(valueAfterKey(value, steps, tenths)).toBe(expected);
});

test('a key moves one end of a range at most to the other', () => {
  expect(moveEnd({ start: 3, end: 4 }, 'start', 6)).toEqual({ start: 4, end: 4 });
  expect(moveEnd({ start: 3, end: 4 }, 'end', 0)).toEqual({ start: 3, end: 3 });
});
