/*
 * Adapts the date field to a time of day kept as text: "08:30" becomes a moment for display, and a
 * picked date is cut back to "HH:mm". Clearing reports null.
 */
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { useMemo } from 'react';
import { FloatingInput } from '../FloatingInput/FloatingInput';

// Lets `dayjs` parse by a given pattern, as "HH:mm" needs below.
dayjs.extend(customParseFormat);

interface Props {
  readonly label: string;
  /** "HH:mm" on the device's clock. */
  readonly time: string | null;
  readonly errorText?: string;
  readonly grayBackground: boolean;
  readonly onChange: (time: string | null) => void;
}

export function TimeField({ time, onChange, ...field }: Props) {
  // `useFieldText` compares moments by identity, so an unchanged time should keep its object.
  const value = useMemo(() => (time ? dayjs(time, 'HH:mm') : null), [time]);
  return (
    <FloatingInput
      {...field}
      datePicker
      datePickerMode="time"
      clearable
      value={value}
      onDateChange={(_text, date) => onChange(dayjs(date).format('HH:mm'))}
      onClearPress={() => onChange(null)}
    />
  );
}
