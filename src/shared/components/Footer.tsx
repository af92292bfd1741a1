/*
 * Draws a bar in the theme's background colour that gives way to the on-screen keyboard unless
 * told to stay. The exported component is the plain bar inside two wrappers, which supply the
 * keyboard's state and the theme.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { designConstants } from '../../core/designConstants';
import { KeyboardNotifyingHOC } from './KeyboardNotifyingHOC';
import { withTheme, type ThemeState } from './theme';

interface Props extends PropsWithChildren {
  readonly style?: StyleProp<ViewStyle>;
  /** Stays while the on-screen keyboard is open. */
  readonly ignoreKeyboard?: boolean;
  readonly keyboardIsShown: boolean;
  readonly theme: ThemeState;
}

function BottomBar({ style, ignoreKeyboard = false, keyboardIsShown, theme, children }: Props) {
  // Returning null unmounts the children, so any state they hold themselves is lost whenever the
  // keyboard opens. Pass `ignoreKeyboard` where it has to survive.
  if (keyboardIsShown && !ignoreKeyboard) return null;
  return (
    <View style={[styles.bar, { backgroundColor: theme.colors.defaultBackground }, style]}>{children}</View>
  );
}

export const Footer = KeyboardNotifyingHOC(withTheme(BottomBar));

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: designConstants.footer.height,
    paddingBottom: designConstants.bottomSpacerForIPhoneX,
    borderTopWidth: designConstants.onePixel,
    borderTopColor: '#cbcbcb',
  },
});
