/*
 * Shows the value in a pressable row and leaves the dialog to a DatePicker that draws no field,
 * since its child is null. A press goes through the picker's reference to onPressDate, where
 * disabled is checked. The picked date comes back through onDateChange and leaves by onPick; the
 * row stores nothing, so the new date shows once it returns as value.
 */
import dayjs from 'dayjs';
import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { localeMoment } from '@/core/dates';
import type { DateTimeMode } from '@/platform/DateTimeDialogProps';
import { TouchableNative } from '../../buttons/TouchableNative';
import { Icon } from '../../Icon';
import { DateText } from '../../text/DateText';
import { DatePicker, type DatePickerHandle } from '../DatePicker/DatePicker';
import { fieldStyles, useTextTop } from './fieldStyles';
import type { FieldValue } from './useFieldText';

interface Props {
  readonly value: FieldValue;
  readonly mode: DateTimeMode;
  readonly label?: string;
  readonly disabled?: boolean;
  readonly numberOfLines?: number;
  readonly left: number;
  readonly iconColor: string;
  /**
   * The value is a localized dayjs object, the text follows the mode's default pattern, such as
   * '2024-05-20' for a date, and the date is the plain instant.
   */
  readonly onPick: (value: FieldValue, text: string, date: Date) => void;
  readonly children: ReactNode;
}

/** Shows a date or a time, and opens the dialog for it. Its child is the field's label. */
export function DateRow({
  value,
  mode,
  label,
  disabled,
  numberOfLines,
  left,
  iconColor,
  onPick,
  children,
}: Props) {
  const paddingTop = useTextTop();
  // Null until the DatePicker below has mounted, hence the optional call on press.
  const picker = useRef<DatePickerHandle>(null);
  // Only 'time' shows a time and the clock icon; 'datetime' is drawn like 'date', with a short
  // date and the calendar.
  const isTime = mode === 'time';
  return (
    <>
      <TouchableNative
        aria-disabled={disabled}
        onPress={() => picker.current?.onPressDate()}
        innerStyle={[fieldStyles.row, { paddingTop }]}
      >
        {children}
        <DateText
          date={value || null}
          dateFormat={isTime ? 'none' : 'short'}
          timeFormat={isTime ? 'short' : 'none'}
          numberOfLines={numberOfLines}
          style={[fieldStyles.rowText, { marginLeft: left }, styles.text]}
        />
        {!value && (
          <Icon name={isTime ? 'clock-outline' : 'calendar'} color={iconColor} style={styles.icon} />
        )}
      </TouchableNative>
      <DatePicker
        ref={picker}
        mode={mode}
        date={value}
        disabled={disabled}
        label={label}
        onDateChange={(text, date) => onPick(localeMoment(dayjs(date)), text, date)}
      >
        {null}
      </DatePicker>
    </>
  );
}

const styles = StyleSheet.create({
  // The icon shows only while there is no text.
  text: { marginRight: 2 },
  icon: { position: 'absolute', top: 16, right: 12 },
});
