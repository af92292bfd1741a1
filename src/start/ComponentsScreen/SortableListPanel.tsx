/*
 * Shows a list whose rows can be reordered by a handle; the order lives in local state and is
 * rewritten after each move.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { DragHandler, SortableList, Text } from '@/shared/components';

const names = ['Locations', 'Characteristics', 'Environments'] as const;

export function SortableListPanel() {
  const [rows, setRows] = useState(names.map((id) => ({ id })));
  return (
    <View style={styles.panel}>
      <SortableList
        data={rows}
        renderRow={({ id }, drag) => (
          <View style={styles.row}>
            <Text style={styles.name}>{phrase(id)}</Text>
            {drag && <DragHandler onDrag={drag} label={phrase(id)} />}
          </View>
        )}
        onRowMoved={({ from, to }) => {
          // The row is taken out before `to` is applied, so `to` counts in the shortened list.
          // Moving 0 to 2 in [A, B, C] leaves [B, C]; both come before the cut, and A follows: [B,
          // C, A].
          const others = rows.filter((_row, index) => index !== from);
          setRows([...others.slice(0, to), rows[from]!, ...others.slice(to)]);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { height: 160 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
});
