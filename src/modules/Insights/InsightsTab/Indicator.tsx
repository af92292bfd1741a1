import { StyleSheet, View } from 'react-native';
import { withDecimalMark } from '@/core/numbers';
import { Records } from '@/modules/Records/texts';
import { Icon, Text, useThemeContext } from '@/shared/components';

interface Props {
  readonly value?: number | 'NEW';
  /** Whether a rise is good news. */
  readonly upIsGreen?: boolean;
  readonly unit?: string;
}

/** The change against the period before. No change shows nothing. */
export function Indicator({ value = 0, upIsGreen = true, unit = '' }: Props) {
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
  const color = isRise === upIsGreen ? colors.greenResults : colors.redResults;
  const size = withDecimalMark(Number(Math.abs(value).toFixed(1))) + unit;
  return (
    <View accessible role="img" aria-label={`${isRise ? '+' : '−'}${size}`} style={styles.mark}>
      <Icon name={isRise ? 'menu-up' : 'menu-down'} size={16} color={color} />
      <Text small numberOfLines={1} style={{ color }}>
        {size}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center' } });
