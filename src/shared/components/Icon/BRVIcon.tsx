import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { designConstants } from '@/core/designConstants';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import { useThemeContext } from '../theme';
import type glyphMap from './glyphMap.json';
import { IconSet } from './IconSet';

type GlyphName = keyof typeof glyphMap;

interface Props extends Omit<TextProps, 'style'> {
  /** The glyph an item names; items that the user added have none. */
  readonly name?: string;
  /** What the glyph stands for. */
  readonly label?: string;
  readonly size: number;
  readonly color: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * A glyph of the app's own font, or a circle with the label's first letter where there is none. Screen readers
 * pass over both.
 */
export function BRVIcon({ name, label = '', size, color, style, ...rest }: Props) {
  const { colors } = useThemeContext();
  const glyph = isNothingNamedField(label) ? 'none' : name;
  if (glyph) {
    const textStyle = style as StyleProp<TextStyle>;
    return (
      <IconSet aria-hidden {...rest} name={glyph as GlyphName} size={size} color={color} style={textStyle} />
    );
  }

  const [initial = ''] = label;
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  // The colour of text is nearly white in the dark theme.
  const onOtherColors = color === colors.textPrimary ? colors.defaultBackground : colors.white;
  const letter = { fontSize: size / 1.5, color: color === colors.white ? colors.blue : onOtherColors };
  return (
    <View aria-hidden style={[styles.circle, circle, style]}>
      <Text allowFontScaling={false} style={[styles.letter, letter]}>
        {initial.toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: designConstants.fontFamily, textAlign: 'center', includeFontPadding: false },
});
