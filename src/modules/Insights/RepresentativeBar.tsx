import { StyleSheet, View } from 'react-native';

/** The share of the period's records that say anything about a section. It fills the row that it stands in. */
export function RepresentativeBar({ percent }: { readonly percent: number }) {
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flex: 1, height: 5, backgroundColor: '#f5f5f5' },
  fill: { height: 5, backgroundColor: '#a8d7ee' },
});
