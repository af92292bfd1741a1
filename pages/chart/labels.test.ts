/*
 * Checks label shortening, breaking, spreading and thinning with plain numbers. A text counts as
 * wide as its length, so nothing has to be measured on a page.
 */
import { inTwoLines, percentText, shorten, spreadLabels, withoutOverlaps } from './labels';

// The dots count too: "Lower back" in 9 letters stays "Lower...", as "Lower b..." needs 10. Where
// not even one letter fits with them, nothing is left.
test.each([
  ['Head', 4, 'Head'],
  ['Lower back', 8, 'Lower...'],
  ['Lower back', 9, 'Lower...'],
  ['🔥🔥🔥🔥', 6, '🔥...'],
  ['Head', 3, ''],
])('%s in the room of %d letters reads "%s"', (text, room, shown) => {
  expect(shorten(text, room, ({ length }) => length)).toBe(shown);
});

test.each([
  ['Time with friends', 9, ['Time with', 'friends']],
  ['Time with friends and family', 10, ['Time with', 'friends...']],
  ['Irregularity of the heart', 8, ['Irreg...']],
])('%s in two lines of %d letters', (text, room, lines) => {
  expect(inTwoLines(text, room, ({ length }) => length)).toEqual(lines);
});

test('a share under half a percent is not written as none', () => {
  expect([percentText(1, 201), percentText(1, 200), percentText(1, 3)]).toEqual(['< 1%', '1%', '33%']);
});

test.each([
  ['stay where there is room', [50, 120, 250], [50, 120, 249]],
  ['move up from the bottom', [245.1, 247.5, 250], [223, 236, 249]],
  ['move down from the top', [1, 2, 250], [10, 23, 249]],
])('labels %s', (_what, targets, places) => {
  expect(spreadLabels(targets, 10, 249, 13)).toEqual(places);
});

test('an axis keeps its ends, and drops the labels that would touch a neighbour', () => {
  // Widths of 30 and the gap of 6 ask for 36 between centers: 20 is too near 0, and 110 too near
  // the end at 130.
  const labels = [0, 20, 60, 110, 130].map((center) => ({ center, width: 30 }));
  expect(withoutOverlaps(labels).map(({ center }) => center)).toEqual([0, 60, 130]);
});
