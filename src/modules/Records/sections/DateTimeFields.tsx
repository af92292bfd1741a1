import dayjs from 'dayjs';
import { useReducer } from 'react';
import { View } from 'react-native';
import { FieldPair, FloatingInput } from '@/shared/components';

interface Props {
  readonly time: number;
  readonly dateLabel: string;
  /** Without it only the day can be chosen. */
  readonly timeLabel?: string;
  readonly onPick: (time: number, part: 'date' | 'time') => void;
}

/** A day and a time of day, side by side. */
export function DateTimeFields({ time, dateLabel, timeLabel, onPick }: Props) {
  // A field shows the picked value until it re-renders, even when its parent rejects the value.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const value = dayjs(time);
  const pick = (part: 'date' | 'time') => (_text: string, date: Date) => {
    onPick(date.getTime(), part);
    redraw();
  };
  return (
    <FieldPair>
      <FloatingInput grayBackground datePicker label={dateLabel} value={value} onDateChange={pick('date')} />
      {timeLabel === undefined ? (
        <View />
      ) : (
        <FloatingInput
          grayBackground
          datePicker
          datePickerMode="time"
          label={timeLabel}
          value={value}
          onDateChange={pick('time')}
        />
      )}
    </FieldPair>
  );
}
