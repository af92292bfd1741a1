import { StyleSheet, View } from 'react-native';

/** Pushes its neighbours apart in a row or a column. */
export function Spacer() {
  return <View style={styles.spacer} />;
}

const styles = StyleSheet.create({ spacer: { flex: 1 } });
