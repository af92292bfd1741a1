/*
 * Translates between the instants the picker works with and the dialog's dates, which carry the
 * clock reading as if it were UTC. Value and limits go in through readingOf; the answer comes back
 * through pickedDate, which needs the opened date for its offset and, in 'date' mode, for its
 * time. At UTC+2, 10:30 on the clock goes in as 10:30 UTC, not as the real 08:30. pauseTouches is
 * the layout effect's cleanup, so it runs on unmount, not on opening.
 */
import { useLayoutEffect, useState } from 'react';
import { phrase } from '@/core/catalogs/phrase';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { dateLocale, uses24Hours } from '@/core/dates/formatReading';
import { DateTimeDialog } from '@/platform/dateTimeDialog';
import type { DateTimeDialogProps, DateTimeMode } from '@/platform/DateTimeDialogProps';
import { pauseTouches } from '../../layers/TouchShield';
import { toSentenceCase } from '../../text/textCase';
import { type DateValue, openingDate, pickedDate, readDate, readingOf } from './pickedDate';

interface Props extends Pick<DateTimeDialogProps, 'minuteInterval' | 'onDismiss'> {
  readonly mode: DateTimeMode;
  readonly format: string;
  readonly date: DateValue;
  readonly minDate?: DateValue;
  readonly maxDate?: DateValue;
  readonly label?: string;
  readonly onPick: (date: Date) => void;
}

/** Lives while the dialog is open, and holds the value it opened with: a new `date` can't disturb a choice. */
export function PickerDialog(props: Props) {
  const { mode, format, date, label, onPick, ...dialog } = props;
  // The limits, unlike the value, are read again on each render. A text that doesn't fit the
  // format becomes undefined, which means no limit.
  const minimumDate = readDate(props.minDate, format);
  const maximumDate = readDate(props.maxDate, format);
  const [opened] = useState(() => openingDate(date, format, minimumDate, maximumDate));
  // Closing uncovers what lay beneath.
  useLayoutEffect(() => pauseTouches, []);
  return (
    <DateTimeDialog
      is24Hour={uses24Hours()}
      minuteInterval={dialog.minuteInterval}
      mode={mode}
      value={readingOf(opened)}
      minimumDate={minimumDate && readingOf(minimumDate)}
      maximumDate={maximumDate && readingOf(maximumDate)}
      locale={dateLocale()}
      label={label || phrase(mode === 'time' ? 'Time of Day' : 'Calendar')}
      positiveLabel={toSentenceCase(SharedStrings.text('datepicker_ok_button_text'))}
      negativeLabel={toSentenceCase(SharedStrings.text('datepicker_cancel_button_text'))}
      onSet={(returned) => onPick(pickedDate(mode, opened, returned))}
      onDismiss={dialog.onDismiss}
    />
  );
}
