import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import type { Medication } from './model';

dayjs.extend(customParseFormat);

/** Days are stored with English months, whatever the user's language. */
const pattern = 'DD-MMM-YYYY';

export function toStoredDay(day: ConfigType): string {
  return dayjs(day).locale('en').format(pattern);
}

/** The first moment of a stored day; null when there is none or it can't be read. */
export function readStoredDay(text?: string | null): Dayjs | null {
  const day = text ? dayjs(text, pattern, 'en') : null;
  return day?.isValid() ? day : null;
}

type Period = Pick<Medication, 'start_date' | 'end_date'>;

/** From the first moment of its end date on, a medication is a previous one. */
export function isCurrentMedication({ end_date }: Period, now = Date.now()): boolean {
  return now <= (readStoredDay(end_date)?.valueOf() ?? Infinity);
}

export function isTaken(period: Period, now = Date.now()): boolean {
  return (
    isCurrentMedication(period, now) && now >= (readStoredDay(period.start_date)?.valueOf() ?? -Infinity)
  );
}

export function endsBeforeStart({ start_date, end_date }: Period): boolean {
  const [start, end] = [readStoredDay(start_date), readStoredDay(end_date)];
  return start !== null && end !== null && end.valueOf() < start.valueOf();
}
