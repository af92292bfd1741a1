/*
 * Draws a severity circle, a small disc with a count or a tick, or nothing, depending on the mode,
 * the device and the kind of value.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { designConstants } from '@/core/designConstants';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { SeverityCircle } from './SeverityCircle';
import type { SeverityMode } from './severityColors';

interface Props {
  /** How many, or whether anything at all is chosen; in severity mode the value times 10. */
  readonly value?: number | boolean | null;
  readonly severityMode?: SeverityMode;
  readonly selected?: boolean;
  readonly onCheckPressed?: () => void;
}

/** Sums up beside a section's title what is chosen inside. */
export const Counter = memo(function Counter({ value, severityMode, selected, onCheckPressed }: Props) {
  const { colors } = useThemeContext();
  // Severity mode draws its circle on tablets only, and not while selected. On other devices it
  // falls through to the check below and gives null.
  if (severityMode && designConstants.isTablet()) {
    // A missing value is passed on as null, which SeverityCircle shows as a dash. Number(null)
    // would be 0 and look like a real severity.
    return selected ? null : (
      <SeverityCircle
        value={value == null ? null : Number(value)}
        mode={severityMode}
        size={30}
        style={styles.severity}
      />
    );
  }
  if (onCheckPressed || severityMode) return null;

  // Separates counts from flags: 3 shows the number, true shows a tick, and 0, false or null leave
  // the disc empty in the default background.
  const isCount = Number.isInteger(value);
  const fill = { backgroundColor: value ? colors.lightGreen : colors.defaultBackground };
  return (
    <View style={[styles.circle, fill]}>
      {isCount && value !== 0 && (
        <Text small white bold center maxFontSizeMultiplier={1.2}>
          {value}
        </Text>
      )}
      {!isCount && value ? (
        <Svg width={24} height={24} aria-hidden>
          <Path d="M7 12.5l3.5 3.5L17.5 8.5" fill="none" stroke={colors.white} strokeWidth={2.5} />
        </Svg>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  severity: { marginRight: designConstants.paddings.edgePadding },
  circle: {
    minWidth: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
