/*
 * Checks both shapes of `BRVIcon`: a glyph of the font, found by its code point, and the circle
 * with a first letter. Both are hidden from screen readers, so the queries find them only with
 * `hidden: true`.
 */
import { screen } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { baseColors } from '../theme';
import { BRVIcon } from './BRVIcon';
import glyphMap from './glyphMap.json';

const { blue, white } = baseColors;

// The same name is given twice to show that the label "Nothing" wins over it.
test.each([
  { label: 'Nothing', name: 'locations-head', glyph: 'none' },
  { label: 'Head', name: 'locations-head', glyph: 'locations-head' },
] as const)('$label with a glyph name is drawn as "$glyph"', async ({ label, name, glyph }) => {
  await renderPart(<BRVIcon label={label} name={name} size={26} color={blue} />);
  expect(await screen.findByText(String.fromCodePoint(glyphMap[glyph]), { hidden: true })).toBeOnTheScreen();
});

// The emoji takes two UTF-16 units, so taking `label[0]` would cut it in half. A white circle
// needs a blue letter to be seen.
test.each([
  { label: 'yoga', color: blue, letter: 'Y', letterColor: white },
  { label: '🧘 yoga', color: white, letter: '🧘', letterColor: blue },
  { label: undefined, color: blue, letter: '', letterColor: white },
])('the circle for "$label" holds "$letter"', async ({ label, color, letter, letterColor }) => {
  await renderPart(<BRVIcon label={label} size={26} color={color} />);
  // Finding nothing without `hidden` proves that screen readers pass over the letter.
  expect(screen.queryByText(letter)).toBeNull();
  expect(screen.getByText(letter, { hidden: true })).toHaveStyle({ color: letterColor, fontSize: 26 / 1.5 });
});
