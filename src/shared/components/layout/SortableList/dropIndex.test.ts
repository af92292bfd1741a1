/*
 * Checks which place dropIndex picks for a row dragged by a given distance.
 */
import { dropIndex } from './dropIndex';

const even = [70, 70, 70, 70];
/**
 * Passing row 2 from row 1 means travelling 100, so the turning point is 50: 49 stays, 51 passes.
 * Row 0 has no height.
 */
const uneven = [0, 70, 100, 70];

test.each([
  ['stays when it is let go at once', even, 1, 0, 1],
  ['stays when less than half of the next row is covered', even, 1, 34, 1],
  ['passes a row that is more than half covered', even, 1, 36, 2],
  ['goes up the same way', even, 2, -106, 0],
  ['ends last, however far it is pulled', even, 0, 5000, 3],
  ['ends first, however far it is pulled', even, 3, -5000, 0],
  ['needs half of a tall row to pass it', uneven, 1, 49, 1],
  ['passes a tall row', uneven, 1, 51, 2],
  ['never takes the place of a row that is drawn elsewhere', uneven, 2, -5000, 1],
])('a row %s', (_case, heights, from, distance, to) => {
  expect(dropIndex(heights, from, distance)).toBe(to);
});
