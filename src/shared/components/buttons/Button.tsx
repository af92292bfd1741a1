/*
 * Chooses how a button is drawn and hands its press to `ButtonSurface`. Footer buttons and
 * outlined ones without content go to components of their own; the others get their colours from
 * `look` and hold either a label or the given children. A caller's `style` comes last and so wins
 * over those colours.
 */
import type { PropsWithChildren } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type ThemeColors, useThemeContext } from '../theme';
import { ButtonLabel, type ButtonLabelProps } from './ButtonLabel';
import { ButtonSurface } from './ButtonSurface';
import { FooterButton } from './FooterButton';
import { OutlinedButton } from './OutlinedButton';

interface ButtonProps extends PropsWithChildren<ButtonLabelProps> {
  readonly onPress?: (event: GestureResponderEvent) => void;
  readonly disabled?: boolean;
  readonly primary?: boolean;
  readonly outlined?: boolean;
  /** Looks like `outlined`. */
  readonly transparent?: boolean;
  /** For a coloured backdrop. */
  readonly reverse?: boolean;
  readonly noBorder?: boolean;
  /** The main action of a screen, in a bar at its bottom. */
  readonly footer?: boolean;
  readonly textColor?: string;
  readonly tag?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Has no effect: no button delays its action. */
  readonly noDelay?: boolean;
}

/**
 * Works out the box and the label colour together, so that they suit each other. With `primary`
 * and `outlined` set, the box has no fill and a light green border 1 wide, while the label is
 * `buttonBlue`.
 */
function look(props: ButtonProps, colors: ThemeColors): { box: ViewStyle; label: string } {
  const { disabled, primary, outlined, transparent, reverse, noBorder, textColor } = props;
  const hollow = Boolean(outlined || transparent);
  // `disabled` is tested first, so a disabled primary button is grey rather than green.
  const fill = disabled ? colors.lightGray : primary ? colors.lightGreen : colors.buttonBlue;
  const border = primary ? colors.lightGreen : reverse ? colors.defaultBackground : colors.buttonBlue;
  const accent = disabled ? colors.lightGray : colors.buttonBlue;
  // A plain button has no border, as its fill marks its edge. `textColor` beats every other label
  // colour, even on a disabled button.
  return {
    box: {
      backgroundColor: hollow ? undefined : fill,
      borderWidth: (hollow || primary || reverse) && !noBorder ? 1 : 0,
      borderColor: disabled ? colors.lightGray : border,
    },
    label: textColor ?? (hollow && !reverse ? accent : colors.white),
  };
}

export function Button(props: ButtonProps) {
  const { text, icon, children, ignoreSentenceCase, style } = props;
  const { colors } = useThemeContext();
  // This comes before the check for content, so a footer button without a text still reaches
  // `FooterButton`.
  if (props.footer) return <FooterButton {...props} />;

  // Comparing with undefined and '' keeps the number 0 as a text, which a plain truth test would
  // drop.
  const hasText = text !== undefined && text !== '';
  // Without text or children, only an outlined button is drawn. When both are given, the text wins
  // and the children are left out.
  if (!hasText && !children) return props.outlined ? <OutlinedButton {...props} /> : null;

  const { box, label } = look(props, colors);
  return (
    <ButtonSurface
      text={text}
      tag={props.tag}
      disabled={props.disabled}
      onPress={props.onPress}
      style={[styles.button, box, style]}
    >
      {hasText ? (
        <ButtonLabel text={text} icon={icon} ignoreSentenceCase={ignoreSentenceCase} color={label} />
      ) : (
        children
      )}
    </ButtonSurface>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
});
