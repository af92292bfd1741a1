/*
 * Pins when typed text is searched for: one whole syllable suffices, otherwise three trimmed
 * letters.
 */
import { isLongEnough } from './isLongEnough';

test.each([
  ['痛风', true],
  ['痛', true],
  ['통', true],
  ['ㅌ', false],
  ['go', false],
  [' go ', false],
  ['gou', true],
  ['по', false],
  ['под', true],
])('"%s" is searched for: %s', (typed, expected) => {
  expect(isLongEnough(typed)).toBe(expected);
});
