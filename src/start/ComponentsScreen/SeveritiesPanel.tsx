/*
 * Draws the severity circles as two scales, one for each mode, and below them a row of counters
 * with differing values.
 */
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { Counter, SeverityCircle, type SeverityMode, Text } from '@/shared/components';

/**
 * Eleven steps from 0 to 100: index 0 gives 0, index 3 gives 30 and index 10 gives 100.
 */
const values = Array.from({ length: 11 }, (_, value) => value * 10);

function Scale({ title, mode }: { readonly title: string; readonly mode: SeverityMode }) {
  return (
    <View style={styles.scale}>
      <Text>{title}</Text>
      <View style={styles.row}>
        {values.map((value) => (
          <SeverityCircle key={value} value={value} mode={mode} size={44} />
        ))}
      </View>
    </View>
  );
}

export function SeveritiesPanel() {
  // The counters cover zero, one and two digits, a fraction and a bare true. String(value) is
  // needed for the key, as React's key type takes no boolean.
  return (
    <>
      <Scale title={phrase('Pain Severity')} mode="severity" />
      <Scale title={phrase('Daily Reflection Score')} mode="DailyReflection" />
      <View style={styles.row}>
        {[0, 1, 12, true, 2.5].map((value) => (
          <Counter key={String(value)} value={value} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  scale: { gap: 10, marginBottom: 20 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
