/*
 * Shows a change as an arrow and a size, coloured by what the change means for its metric. The
 * sign picks the arrow and is left out of the visible text; the label for screen readers carries
 * both the sign and the meaning in words.
 */
import { StyleSheet, View } from 'react-native';
import { withDecimalMark } from '@/core/numbers';
import { Records } from '@/modules/Records/texts';
import { Icon, Text, useThemeContext } from '@/shared/components';
import { meaningColors, meaningOfChange, type Metric } from '../meaningOfChange';
import { ChartTexts } from '../texts';

interface Props {
  /** What has changed. It decides whether a rise is good news. */
  readonly of: Metric;
  /**
   * A missing value counts as 0 and shows nothing; 'NEW' is shown as a grey word without an arrow.
   */
  readonly value?: number | 'NEW';
  readonly unit?: string;
}

/** The change against the period before. No change shows nothing. */
export function Indicator({ of: metric, value = 0, unit = '' }: Props) {
  const { colors } = useThemeContext();
  if (value === 0) return null;
  if (value === 'NEW') {
    return (
      <Text small gray numberOfLines={1}>
        {Records.text('insights_tab_indicator_new_text')}
      </Text>
    );
  }
  const isRise = value > 0;
  const meaning = meaningOfChange(metric, value);
  const color = meaningColors(colors)[meaning];
  // Rounds to one decimal and drops a trailing zero: -12.04 becomes "12.0", then 12, and with "%"
  // reads "12%".
  const size = withDecimalMark(Number(Math.abs(value).toFixed(1))) + unit;
  // The key is built from the meaning, so every meaning needs a text of its own.
  const label = ChartTexts.formatString(ChartTexts.text(`change_${meaning}`), `${isRise ? '+' : '−'}${size}`);
  return (
    <View accessible role="img" aria-label={label} style={styles.mark}>
      <Icon name={isRise ? 'menu-up' : 'menu-down'} size={20} color={color} />
      <Text small numberOfLines={1} style={{ color }}>
        {size}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center' } });
