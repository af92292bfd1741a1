/*
 * Shows its children in a centred, scrollable panel on a modal layer, whose visibility its owner
 * controls.
 */
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ModalLayer, useThemeContext } from '@/shared/components';

/**
 * No handler for closing is among the picked props, so the children must bring a button that makes
 * the owner set `visible` to false.
 */
type Props = Pick<ComponentProps<typeof ModalLayer>, 'visible' | 'label' | 'backdropColor' | 'children'> & {
  readonly maxWidth: number;
};

/** A panel in the middle of the screen that only its own buttons close. */
export function IntroductionPanel({ maxWidth, children, ...layer }: Props) {
  const { colors } = useThemeContext();
  return (
    <ModalLayer {...layer} style={styles.layer}>
      <ScrollView
        style={[styles.panel, { maxWidth, backgroundColor: colors.defaultBackground }]}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
    </ModalLayer>
  );
}

/**
 * `flexGrow: 0` keeps the scroll view as low as its content. Only what exceeds 90% of the layer's
 * height has to be scrolled.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: 16 },
  panel: { flexGrow: 0, width: '100%', maxHeight: '90%', borderRadius: 8 },
  content: { gap: 12, padding: 20 },
});
