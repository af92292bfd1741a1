/*
 * Draws a row of fixed height with a line on top, which gives way to the on-screen keyboard unless
 * told to stay.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useThemeContext } from '../theme';
import { KeyboardNotifyingHOC } from './KeyboardNotifyingHOC';

interface Props extends PropsWithChildren {
  readonly style?: StyleProp<ViewStyle>;
  /** Stays while the on-screen keyboard is open. */
  readonly ignoreKeyboard?: boolean;
  readonly keyboardIsShown: boolean;
}

function BottomBar({ style, ignoreKeyboard = false, keyboardIsShown, children }: Props) {
  const { colors } = useThemeContext();
  // Returning null unmounts the children, so state kept inside them is lost whenever the keyboard
  // opens. The hook has to stay above this return, as React needs the same hooks on every render.
  if (keyboardIsShown && !ignoreKeyboard) return null;
  return <View style={[styles.bar, { backgroundColor: colors.defaultBackground }, style]}>{children}</View>;
}

export const Footer = KeyboardNotifyingHOC(BottomBar);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: designConstants.footer.height,
    borderTopWidth: designConstants.onePixel,
    borderTopColor: '#cbcbcb',
  },
});
