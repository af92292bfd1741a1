import dayjs, { type Dayjs } from 'dayjs';
import { localeMoment, timezoneMoment } from '@/core/dates';
import { dayOf, getOffset, MILLISECONDS_IN_DAY, timeOfDay, wallTime } from '@/core/dates/clock';
import type { DateTimeMode } from '@/platform/DateTimeDialogProps';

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

/** The offset of the device's named zone, in ms east of UTC. */
export function zoneOffset(instant: number): number {
  return timezoneMoment(instant).utcOffset() * 60_000;
}

/**
 * The dialog's clock keeps the offset of the instant it opened with, so it errs by an hour for a day beyond a
 * clock change. What it showed is what the user meant: that day, with the time of day it opened with, or that
 * time.
 */
export function pickedDate(mode: DateTimeMode, opened: Date, returned: Date): Date {
  const offset = zoneOffset(opened.getTime());
  const shown = returned.getTime() + offset;
  const reading =
    mode === 'date' ? dayOf(shown) * MILLISECONDS_IN_DAY + timeOfDay(opened.getTime() + offset) : shown;
  // Days are read by the device's own clock; a time belongs to the zone in which the dialog showed it.
  const offsetAt = mode === 'time' ? zoneOffset : getOffset;
  const instant = reading - offset;
  return new Date(offsetAt(instant) === offset ? instant : wallTime(reading, offsetAt));
}
