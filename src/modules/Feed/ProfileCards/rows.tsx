import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readStoredDay } from '@/modules/Meds/days';
import { DateText, Text, TouchableNative, useThemeContext } from '@/shared/components';

/** How many items a card lists, unless its record says otherwise. */
export const defaultCount = 2;

export function ItemList({ children }: PropsWithChildren) {
  return <View style={styles.list}>{children}</View>;
}

interface ItemProps extends PropsWithChildren {
  readonly name: string;
  readonly icon?: ReactNode;
  readonly onPress: () => void;
}

/** A condition or a medication: its name over its details. */
export function ItemRow({ name, icon, onPress, children }: ItemProps) {
  const { colors } = useThemeContext();
  const look = { backgroundColor: colors.cardInternalContent, borderColor: colors.cardLightBorder };
  return (
    <TouchableNative onPress={onPress} style={[styles.item, look]}>
      <View style={styles.lines}>
        <Text fontWeight="500">{name}</Text>
        {children}
      </View>
      {icon}
    </TouchableNative>
  );
}

/** Draws nothing for a date that is missing or can't be read. */
export function DateLine({ label, date }: { readonly label: string; readonly date?: string | null }) {
  const day = readStoredDay(date);
  if (!day) return null;
  return (
    <Text medium textSecondary>
      {label} <DateText medium textSecondary date={day} dateFormat="medium" />
    </Text>
  );
}

const styles = StyleSheet.create({
  list: { rowGap: 10 },
  item: { flexDirection: 'row', alignItems: 'center', padding: 12, borderWidth: 1, borderRadius: 8 },
  lines: { flex: 1, rowGap: 2, marginRight: 8 },
});
