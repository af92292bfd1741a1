/*
 * Lists each colour of the current palette as a swatch beside its name. A colour added to the
 * palette appears by itself.
 */
import { StyleSheet, View } from 'react-native';
import { Text, useThemeContext } from '@/shared/components';

export function ColorsPanel() {
  const { colors } = useThemeContext();
  return Object.entries(colors).map(([role, color]) => (
    <View key={role} style={styles.row}>
      <View style={[styles.swatch, { backgroundColor: color }]} />
      <Text>{role}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  swatch: { width: 50, height: 15 },
});
