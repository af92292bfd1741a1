import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';

export interface SectionBodyProps {
  /** Whether the section is open. On tablets nothing closes it. */
  readonly expanded?: boolean;
}

/** Keeps a section's content off the edges of its card, and builds it when the section first opens. */
export function SectionBody({ expanded = true, children }: PropsWithChildren<SectionBodyProps>) {
  const [opened, setOpened] = useState(expanded);
  if (expanded && !opened) setOpened(true);
  return <View style={styles.body}>{opened && children}</View>;
}

const isTablet = designConstants.isTablet();

const styles = StyleSheet.create({
  body: { paddingHorizontal: isTablet ? 16 : 10, paddingBottom: isTablet ? 0 : 10 },
});
