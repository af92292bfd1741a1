/*
 * Shows its children as an underlined link to the screen at the path `to`. A press first asks the
 * linking options, read from the navigation context, whether the path yields a state, and only
 * then calls `linkTo`. With no options or an unknown path it goes nowhere.
 */
import { LinkingContext, useLinkTo } from '@react-navigation/native';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { TouchableNative, type TouchableNativeProps } from './TouchableNative';

interface Props extends Omit<TouchableNativeProps, 'style'> {
  /** The path of a screen, such as "/logout". */
  readonly to: string;
  readonly style?: StyleProp<TextStyle>;
}

export function LinkButton({ to, style, children, ...rest }: Props) {
  const { colors } = useThemeContext();
  const { options } = useContext(LinkingContext);
  const linkTo = useLinkTo();
  // Passed after `rest`, so it replaces an `onPress` that the caller may have given.
  const open = () => {
    // The library throws at a path that leads nowhere in this build.
    if (options?.getStateFromPath?.(to, options.config)) linkTo(to);
  };
  return (
    <TouchableNative role="link" {...rest} onPress={open}>
      <Text style={[styles.label, { color: colors.textLink }, style]}>{children}</Text>
    </TouchableNative>
  );
}

const styles = StyleSheet.create({ label: { marginVertical: 8, textDecorationLine: 'underline' } });
