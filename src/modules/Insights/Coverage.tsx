/*
 * Draws a coverage bar with a round button beside it, and lays the explanation over the bar while
 * it is open. It keeps no state: a press calls the parent, which passes the new flag back. The
 * explanation is also the button's label, so a screen reader gets it without the bubble being
 * opened.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { RepresentativeBar } from './RepresentativeBar';

interface Props {
  /**
   * Becomes the width of the fill as it stands, so 40 colours 40% of the track.
   */
  readonly percent: number;
  /** Says in a sentence what the bar shows. */
  readonly explanation: string;
  readonly isExplained: boolean;
  readonly onToggle: () => void;
}

/** The bar that tells how many records a card is based on, with a "?" that explains it. */
export function Coverage({ percent, explanation, isExplained, onToggle }: Props) {
  const { colors } = useThemeContext();
  // Shared by the bubble and its pointer, so that the turned square looks like a part of the
  // bubble.
  const bubble = { backgroundColor: colors.defaultWindowBg };
  return (
    <View style={styles.row}>
      <RepresentativeBar percent={percent} />
      {isExplained && (
        <View style={[styles.bubble, bubble]}>
          <View style={[styles.pointer, bubble]} />
          <Text medium>{explanation}</Text>
        </View>
      )}
      <TouchableNative
        aria-label={explanation}
        aria-expanded={isExplained}
        hitSlop={8}
        onPress={onToggle}
        style={[styles.button, { borderColor: colors.gray }]}
      >
        {isExplained ? <Icon name="close" size={18} color={colors.gray} /> : <Text gray>?</Text>}
      </TouchableNative>
    </View>
  );
}

/**
 * The bubble keeps this width plus the row's gap free on its right, 32 + 16 = 48, and so ends
 * where the bar ends.
 */
const buttonSize = 32;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  button: {
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    borderWidth: 0.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    position: 'absolute',
    left: 0,
    right: buttonSize + 16,
    bottom: -8,
    padding: 10,
    borderRadius: 10,
  },
  pointer: {
    position: 'absolute',
    right: -7,
    bottom: 16,
    width: 16,
    height: 16,
    transform: [{ rotate: '45deg' }],
  },
});
