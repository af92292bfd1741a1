/*
 * Wraps its children in a padded view with the theme's default background and passes all other
 * view props on.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useThemeContext } from '@/shared/components';

/** The ground that the timeline, charts and calendar tabs stand on. */
export function ResultsCard({ style, ...props }: ViewProps) {
  const { colors } = useThemeContext();
  // The caller's style comes last and so can override the card's own, margins and background
  // included.
  return <View {...props} style={[styles.card, { backgroundColor: colors.defaultBackground }, style]} />;
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  card: { margin: edgePadding / 2, paddingHorizontal: edgePadding, paddingVertical: edgePadding / 2 },
});
