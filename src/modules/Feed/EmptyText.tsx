import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/shared/components';

/** Stands in a card that has nothing to list yet. */
export function EmptyText({ children }: PropsWithChildren) {
  return (
    <Text medium textSecondary style={styles.text}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontStyle: 'italic' },
});
