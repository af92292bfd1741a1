/*
 * Shows a spinner beside the text on a disabled `Button`, so that a second press cannot start the
 * work again. The text goes in as a child rather than as `text`, since `Button` draws its children
 * only when it has no text.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { Button } from './Button';

interface Props {
  readonly text: string;
  readonly primary?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Stands in for a button while its press is being carried out. */
export function BusyButton({ text, ...look }: Props) {
  const { colors } = useThemeContext();
  return (
    <Button disabled {...look}>
      <ActivityIndicator size="small" color={colors.white} />
      <Text medium white numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({ text: { flexShrink: 1, marginLeft: 8 } });
