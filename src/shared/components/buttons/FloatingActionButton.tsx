/*
 * Draws a labelled icon button pinned to the bottom right corner of the view that holds it. The
 * press goes through TouchableNative, which closes the keyboard before it calls `onPress`. The
 * theme supplies the dark blue behind the white icon and label, and a long label shrinks within
 * 90% of the parent's width.
 */
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';
import { useThemeContext } from '../theme';
import { TouchableNative } from './TouchableNative';

interface Props {
  readonly label: string;
  readonly icon: string;
  readonly onPress?: (event: GestureResponderEvent) => void;
  readonly hidden?: boolean;
}

/** Floats over a screen, at its bottom right. */
export function FloatingActionButton({ label, icon, onPress, hidden }: Props) {
  const { colors } = useThemeContext();
  // The theme hook has run by now, so switching `hidden` between renders keeps the order of hooks
  // the same.
  if (hidden) return null;
  return (
    <TouchableNative onPress={onPress} style={[styles.button, { backgroundColor: colors.darkBlue }]}>
      <Icon name={icon} size={designConstants.icons.size} color={colors.white} />
      <Text white fontWeight="500" style={styles.label}>
        {toSentenceCase(label)}
      </Text>
    </TouchableNative>
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: edgePadding,
    bottom: edgePadding,
    maxWidth: '90%',
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    borderRadius: 16,
    elevation: 6,
  },
  label: { flexShrink: 1, marginLeft: 12 },
});
