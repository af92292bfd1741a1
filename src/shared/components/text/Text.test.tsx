/*
 * Draws the text once for each set of props and compares the flattened style with the look
 * expected. The rows pin down which prop wins when several compete, and a last test covers the
 * live region.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { renderPart } from '@/testing/renderPart';
import { lightPalette as colors } from '../theme/palettes';
import { Text, type TextProps } from './Text';

// Each row lists only the style entries it cares about. `headerLarge` beats `small`, `blue` beats
// `red`, `note` overrides both size and colour, and the caller's own style beats them all.
test.each<[TextProps, object]>([
  [{}, { fontSize: 16, color: colors.textPrimary, textAlign: 'left', fontWeight: 'normal' }],
  [{ headerLarge: true, small: true }, { fontSize: 25 }],
  [{ blue: true, red: true }, { color: colors.buttonBlue }],
  [{ right: true, center: true }, { textAlign: 'right' }],
  [{ bold: true, fontWeight: '500' }, { fontWeight: 'bold' }],
  [
    { note: true, large: true, white: true },
    { fontSize: 14, color: colors.gray },
  ],
  [
    { headerTitle: true, small: true, red: true },
    { fontSize: 20, color: colors.white, flex: 10 },
  ],
  [{ small: true, style: { fontSize: 30 } }, { fontSize: 30 }],
])('%j looks like %j', async (props, look) => {
  await renderPart(<Text {...props}>diary</Text>);
  expect(StyleSheet.flatten(screen.getByText('diary').props.style)).toMatchObject(look);
});

test('a text that is to be told when it changes is so under Android’s name, too', async () => {
  await renderPart(<Text aria-live="polite">1 record</Text>);
  expect(screen.getByText('1 record').props).toMatchObject({ accessibilityLiveRegion: 'polite' });
});
