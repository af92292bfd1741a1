/*
 * Draws a line of the thinnest width the screen can show; the caller's style comes last and can
 * override it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useThemeContext } from '@/shared/components';

export function Rule({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const { colors } = useThemeContext();
  return <View style={[{ height: StyleSheet.hairlineWidth, backgroundColor: colors.lightGray }, style]} />;
}
