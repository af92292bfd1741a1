import { StyleSheet, View } from 'react-native';
import { useThemeContext } from '@/shared/components';

/** The share of the period's records that say anything about a section. It fills the row that it stands in. */
export function RepresentativeBar({ percent }: { readonly percent: number }) {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.track, { backgroundColor: colors.cardLightBorder }]}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flex: 1, height: 5 },
  fill: { height: 5, backgroundColor: '#61a3c5' },
});
