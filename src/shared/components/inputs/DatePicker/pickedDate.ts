import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { localeMoment } from '@/core/dates';
import { clockReading, dayOf, getOffset, MILLISECONDS_IN_DAY, timeOfDay, wallTime } from '@/core/dates/clock';
import type { DateTimeMode } from '@/platform/DateTimeDialogProps';

dayjs.extend(customParseFormat);

/** An instant, a text in the picker's format, or nothing. */
export type DateValue = Date | Dayjs | string | null | undefined;

export const formats: Readonly<Record<DateTimeMode, string>> = {
  date: 'YYYY-MM-DD',
  datetime: 'YYYY-MM-DD HH:mm',
  time: 'HH:mm',
};

export function readDate(value: DateValue, format: string): Date | undefined {
  if (!value) return undefined;
  if (value instanceof Date) return value;
  const read = dayjs(value, format);
  return read.isValid() ? read.toDate() : undefined;
}

/** Without a value the dialog opens now, or as near to it as the limits allow. */
export function openingDate(value: DateValue, format: string, minimum?: Date, maximum?: Date): Date {
  const now = new Date();
  const nearest = minimum && now < minimum ? minimum : maximum && now > maximum ? maximum : now;
  return readDate(value, format) ?? nearest;
}

export function dateText(date: Date, format: string): string {
  return localeMoment(dayjs(date)).format(format);
}

/** A date as the dialog takes it: what the device's clock shows, as if it stood at UTC. */
export function readingOf(date: Date): Date {
  return new Date(clockReading(date.getTime()));
}

/** The instant at which the device's clock shows what the dialog returned. */
export function pickedDate(mode: DateTimeMode, opened: Date, returned: Date): Date {
  const offset = getOffset(opened.getTime());
  const reading =
    mode === 'date'
      ? dayOf(returned.getTime()) * MILLISECONDS_IN_DAY + timeOfDay(opened.getTime() + offset)
      : returned.getTime();
  // In an hour that the clock shows twice, a time stays in the half that it was in.
  const instant = reading - offset;
  return new Date(getOffset(instant) === offset ? instant : wallTime(reading));
}
