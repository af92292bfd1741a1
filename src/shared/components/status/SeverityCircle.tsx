import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../text/Text';
import { getProgressColor, type SeverityMode } from './severityColors';
import { Star } from './Star';

interface Props {
  /** A severity or a score times 10; null when none was given. */
  readonly value?: number | null;
  readonly mode: SeverityMode;
  readonly size?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** A value in its colour: severities on a disc, reflection scores on a star. */
export function SeverityCircle({ value = 0, mode, size = 50, style }: Props) {
  const color = getProgressColor(value, mode);
  const isScore = mode === 'DailyReflection';
  return (
    <View
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: isScore ? '#00000000' : color },
        style,
      ]}
    >
      {isScore && (
        <View style={StyleSheet.absoluteFill}>
          <Star size={size} color={color} />
        </View>
      )}
      <Text black center allowFontScaling={false} style={[styles.number, { fontSize: size / 2.5 }]}>
        {value === null ? '–' : Math.round(value / 10)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  number: { includeFontPadding: false },
});
