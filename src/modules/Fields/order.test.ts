/*
 * Checks moveItem on five items for all 20 pairs of different places, by sorting the result on
 * position alone.
 */
import { moveItem } from './order';

const items = (positions: readonly number[]) =>
  positions.map((position, index) => ({ name: 'ABCDE'[index], position }));
const places = [0, 1, 2, 3, 4];
const moves = places.flatMap((from) => places.filter((to) => to !== from).map((to) => ({ from, to })));

test.each([
  ['never ordered', [0, 0, 0, 0, 0]],
  ['with one value added since', [0, 1, 0, 0, 0]],
  ['partly equal', [9, 4, 4, 2, 1]],
  ['ordered', [5, 4, 3, 2, 1]],
  ['ordered with gaps, down to below zero', [40, 7, 0, -1, -6]],
])('in a list %s, a value lands where it was dropped', (_case, positions) => {
  for (const { from, to } of moves) {
    const expected = [...'ABCDE'];
    expected.splice(to, 0, ...expected.splice(from, 1));

    // From 5, 4, 3, 2, 1, dropping A at index 2 gives it C's 3, while B and C rise to 5 and 4 and
    // the rest stay.
    const moved = moveItem(items(positions), { from, to });
    // Shuffled by name first: only the positions may bring the order back.
    const listed = moved.sort((a, b) => (a.name! < b.name! ? 1 : -1)).sort((a, b) => b.position - a.position);
    expect(listed.map(({ name }) => name)).toEqual(expected);
    expect(new Set(listed.map(({ position }) => position)).size).toBe(5);
  }
});
