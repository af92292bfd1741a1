/*
 * Draws a text button whose label colour comes from a flag, looked up first in `colorRoles` and
 * then in the theme. The border is transparent until the button is disabled, when border and label
 * both turn light gray. Presses, the tag and the disabled state go to ButtonSurface.
 */
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';
import { type ThemeColors, useThemeContext } from '../theme';
import { ButtonSurface } from './ButtonSurface';

/** The first flag that is set gives the colour. */
const colorRoles = {
  red: 'redSoft',
  lightGreen: 'lightGreen',
  gray: 'gray',
  white: 'white',
  lightGray: 'lightGray',
  lightBlue: 'lightBlue',
} as const satisfies Record<string, keyof ThemeColors>;

/**
 * Derived from the table, so a new entry there adds the prop along with its colour.
 */
type ColorFlag = keyof typeof colorRoles;

interface Props extends Readonly<Partial<Record<ColorFlag, boolean>>> {
  readonly text?: string | number;
  readonly onPress?: (event: GestureResponderEvent) => void;
  readonly disabled?: boolean;
  readonly medium?: boolean;
  readonly small?: boolean;
  readonly tag?: string;
  readonly ignoreSentenceCase?: boolean;
  /**
   * Comes last in the button's style list, so a `borderColor` here wins over the disabled one.
   */
  readonly style?: StyleProp<ViewStyle>;
}

export function OutlinedButton(props: Props) {
  const { text = '', onPress, disabled, medium, small, tag, ignoreSentenceCase, style } = props;
  const { colors } = useThemeContext();
  // The order of the keys in `colorRoles` decides, not the order of the props: with `gray` and
  // `red` both set, `red` is found first and gives `colors.redSoft`.
  const flag = (Object.keys(colorRoles) as ColorFlag[]).find((name) => props[name]) ?? 'gray';
  return (
    <ButtonSurface
      text={text}
      tag={tag}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && { borderColor: colors.lightGray }, style]}
    >
      <Text
        center
        medium={medium}
        small={small}
        style={[styles.label, { color: disabled ? colors.lightGray : colors[colorRoles[flag]] }]}
      >
        {ignoreSentenceCase ? text : toSentenceCase(text)}
      </Text>
    </ButtonSurface>
  );
}

/**
 * The transparent border takes up its width all the time, so disabling the button does not shift
 * its content.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: designConstants.heights.touchableMinHeight,
    justifyContent: 'center',
    alignItems: 'center',
    borderWidth: designConstants.onePixel,
    borderColor: 'transparent',
    borderRadius: 15,
  },
  label: { padding: designConstants.paddings.buttonMediumEmphasisPadding },
});
