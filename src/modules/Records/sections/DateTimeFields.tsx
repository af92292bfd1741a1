import dayjs from 'dayjs';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingInput } from '@/shared/components';

interface Props {
  readonly time: number;
  readonly dateLabel: string;
  /** Without it only the day can be chosen. */
  readonly timeLabel?: string;
  readonly onPick: (time: number) => void;
}

/** A day and a time of day, side by side. */
export function DateTimeFields({ time, dateLabel, timeLabel, onPick }: Props) {
  // A field shows the picked value until it re-renders, even when its parent rejects the value.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const value = dayjs(time);
  const pick = (_text: string, date: Date) => {
    onPick(date.getTime());
    redraw();
  };
  return (
    <View style={styles.row}>
      <FloatingInput
        grayBackground
        datePicker
        label={dateLabel}
        value={value}
        onDateChange={pick}
        style={styles.half}
      />
      {timeLabel === undefined ? (
        <View style={styles.half} />
      ) : (
        <FloatingInput
          grayBackground
          datePicker
          datePickerMode="time"
          label={timeLabel}
          value={value}
          onDateChange={pick}
          style={styles.half}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // On the narrowest phones the two fields stand one below the other.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  half: { flexGrow: 1, flexBasis: 150 },
});
