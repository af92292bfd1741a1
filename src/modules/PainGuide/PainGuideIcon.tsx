/*
 * Draws the guide's sign as a vector in the given colour, hidden from screen readers.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** The guide's sign: a heart over an open book. */
export function PainGuideIcon({ color, width = 20 }: { readonly color: string; readonly width?: number }) {
  // The height follows the view box of 20 by 21, so the sign keeps its shape: a width of 40 gives
  // a height of 42.
  return (
    <View aria-hidden>
      <Svg width={width} height={(width * 21) / 20} viewBox="0 0 20 21" fill={color}>
        <Path d="M10 8.6 6.3 5A2.5 2.5 0 1 1 10 1.6 2.5 2.5 0 1 1 13.7 5Z" />
        <Path d="M0 7.5c3.6 0 6.8 1.2 9.2 3.5v10C6.8 19 3.6 18 0 18ZM20 7.5c-3.6 0-6.8 1.2-9.2 3.5v10c2.4-2 5.6-3 9.2-3Z" />
      </Svg>
    </View>
  );
}
