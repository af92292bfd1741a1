import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Content } from '@/shared/components';

/** A scrolling column that doesn't grow as wide as a tablet. */
export function FormContent({ children }: PropsWithChildren) {
  return <Content contentContainerStyle={styles.column}>{children}</Content>;
}

const styles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: designConstants.maxFormWidth,
    padding: designConstants.paddings.edgePadding,
  },
});
