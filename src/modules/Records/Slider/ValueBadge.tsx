/*
 * Draws a coloured box, or a star, with the slider's value laid over it, and a pointer where the
 * badge travels with a thumb.
 */
import { StyleSheet, Text, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { baseColors, getSeverityColor, type SeverityMode, Star } from '@/shared/components';

interface Props {
  readonly value: number | null;
  readonly mode?: SeverityMode;
  /** Points down at the thumb that it belongs to. */
  readonly pointer?: boolean;
}

/** A slider's value as a whole number, in its colour; a dash when none is given. */
export function ValueBadge({ value, mode, pointer }: Props) {
  // The colour follows the exact value while the text is rounded: 3.7 reads as 4 but keeps the
  // colour of 3.7.
  const backgroundColor = getSeverityColor(value, mode);
  // The star needs no separate pointer. The badges of a range have none either and stay boxes in
  // this mode.
  const isStar = pointer && mode === 'DailyReflection';
  return (
    <View>
      {isStar ? (
        <Star size={badgeWidth} color={backgroundColor} />
      ) : (
        <View style={[styles.box, { backgroundColor }]} />
      )}
      {pointer && !isStar && <View style={[styles.pointer, { backgroundColor }]} />}
      <Text allowFontScaling={false} style={[styles.number, { top: isStar ? 12 : 8 }]}>
        {value === null ? '–' : Math.round(value)}
      </Text>
    </View>
  );
}

/**
 * Slider centres the badge on its thumb with this width: (30 - 50) / 2 gives a margin of -10.
 */
export const badgeWidth = 50;

const styles = StyleSheet.create({
  box: { width: badgeWidth, height: 43, borderRadius: 5 },
  pointer: {
    alignSelf: 'center',
    width: 15,
    height: 15,
    marginTop: -10,
    borderRadius: 3,
    transform: [{ rotate: '45deg' }],
  },
  number: {
    position: 'absolute',
    width: badgeWidth,
    fontFamily: designConstants.fontFamily,
    fontSize: 21,
    textAlign: 'center',
    color: baseColors.black,
  },
});
