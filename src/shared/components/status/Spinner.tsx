import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { useThemeContext } from '../theme';

/** Fills the space it is given, unless a style of the caller's takes over. */
export function Spinner(props: ActivityIndicatorProps) {
  const { colors } = useThemeContext();
  return (
    <ActivityIndicator
      size="large"
      color={colors.buttonBlue}
      style={styles.fill}
      aria-label={phrase('Loading...')}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
