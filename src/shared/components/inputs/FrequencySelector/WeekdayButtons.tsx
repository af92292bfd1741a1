/*
 * Draws a round toggle for each day in `weekDays`, filled when the day is chosen. It holds no
 * state: a press only names its day, and the owner passes back the new choice.
 */
import { StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import type { WeekdayName } from '@/core/frequency';
import { TouchableNative } from '../../buttons/TouchableNative';
import { Text } from '../../text/Text';
import { useThemeContext } from '../../theme';
import { weekDays } from './tables';

interface Props {
  /**
   * Plain strings, as the list may hold days that have no entry in `weekDays`; those get no button
   * here.
   */
  readonly chosen: readonly string[];
  /**
   * Called for choosing and for dropping a day alike; the owner works out which it is.
   */
  readonly onToggle: (day: WeekdayName) => void;
}

export function WeekdayButtons({ chosen, onToggle }: Props) {
  const { colors } = useThemeContext();
  const buttons = weekDays.map((day) => {
    const isChosen = chosen.includes(day.value);
    // Border and filling share one colour when chosen; otherwise a gray ring stands on the normal
    // background.
    const look = isChosen
      ? { borderColor: colors.buttonBlue, backgroundColor: colors.buttonBlue }
      : { borderColor: colors.gray, backgroundColor: colors.defaultBackground };
    return (
      <TouchableNative
        key={day.value}
        role="checkbox"
        aria-checked={isChosen}
        aria-label={SharedStrings.text(day.display_value)}
        onPress={() => onToggle(day.value)}
        style={[styles.button, look]}
      >
        <Text medium center gray={!isChosen} white={isChosen} maxFontSizeMultiplier={1.5}>
          {SharedStrings.text(day.display_value_short)}
        </Text>
      </TouchableNative>
    );
  });
  // In two groups, so that a narrow screen never leaves one day alone in its line.
  return (
    <View style={styles.row}>
      <View style={styles.row}>{buttons.slice(0, 4)}</View>
      <View style={styles.row}>{buttons.slice(4)}</View>
    </View>
  );
}

/**
 * Serves as both width and height, and its half as the radius, which makes the button a circle.
 */
const { touchableMinHeight } = designConstants.heights;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  button: {
    width: touchableMinHeight,
    height: touchableMinHeight,
    marginHorizontal: 6,
    marginBottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: designConstants.onePixel,
    borderRadius: touchableMinHeight / 2,
  },
});
