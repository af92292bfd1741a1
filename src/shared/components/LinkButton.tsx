/*
 * Draws an underlined text that leads to a screen by its path when pressed. It needs a navigation
 * container above it, because `useLinkTo` resolves the path there.
 */
import { useLinkTo } from '@react-navigation/native';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from './Text';
import { useThemeContext } from './theme';
import { TouchableNative, type TouchableNativeProps } from './TouchableNative';

interface Props extends Omit<TouchableNativeProps, 'style'> {
  /** The path of a screen, such as "/logout". */
  readonly to: string;
  readonly style?: StyleProp<TextStyle>;
}

/**
 * `onPress` is set after the other props, so a caller's own handler is replaced. `role` comes
 * before them and can be overridden.
 */
export function LinkButton({ to, style, children, ...rest }: Props) {
  const { colors } = useThemeContext();
  const linkTo = useLinkTo();
  return (
    <TouchableNative role="link" {...rest} onPress={() => linkTo(to)}>
      <Text style={[styles.label, { color: colors.textLink }, style]}>{children}</Text>
    </TouchableNative>
  );
}

const styles = StyleSheet.create({ label: { marginVertical: 8, textDecorationLine: 'underline' } });
