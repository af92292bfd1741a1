/*
 * Checks that steps split into rows that differ by one at most, longer first.
 */
import { rowLengths } from './balanceScales';

test.each([
  [11, 10, [6, 5]],
  [11, 5, [4, 4, 3]],
  [7, 3, [3, 2, 2]],
  [5, 9, [5]],
])('%i steps, of which %i fit into a row, stand in rows of %j', (count, room, lengths) => {
  expect(rowLengths(count, room)).toEqual(lengths);
});
