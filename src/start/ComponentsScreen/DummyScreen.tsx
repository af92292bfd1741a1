import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Text, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  /** As wide as the window. */
  readonly wide?: boolean;
}

/** A panel about as wide as a phone, so that its samples are laid out as on one. */
export function DummyScreen({ title, wide, children }: Props) {
  const { colors } = useThemeContext();
  return (
    <View
      role="region"
      aria-label={title}
      style={[styles.panel, wide && styles.wide, { backgroundColor: colors.defaultBackground }]}
    >
      <Text headerSmall role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  panel: {
    width: 420,
    flexShrink: 1,
    alignSelf: 'stretch',
    margin: edgePadding,
    padding: edgePadding,
  },
  wide: { width: '100%' },
  title: { marginBottom: 10 },
});
