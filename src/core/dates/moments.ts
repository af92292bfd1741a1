import 'dayjs/locale/de';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/ko';
import 'dayjs/locale/ru';
import 'dayjs/locale/zh-cn';
import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { localeTag } from '../catalogs/languages';
import { SharedStrings } from '../catalogs/SharedStrings';
import { timeOfDay } from './clock';

dayjs.extend(utc);

function displayLanguage(): string {
  return localeTag(SharedStrings.getLanguage()).toLowerCase();
}

export function localeMoment(value: Dayjs): Dayjs {
  return value.locale(displayLanguage());
}

/**
 * A stored time as a value whose clock shows what the clock showed where the entry was made, wherever the
 * device is now. It stands at UTC, since the device's own clock may skip that hour. To compare or group entries by
 * day, `dayOf(time + offset)` is much cheaper.
 */
export function formatMoment(time: number | string | null | undefined, offset = 0): Dayjs | null {
  if (!time) return null;
  const instant = typeof time === 'string' ? Number.parseInt(time, 10) : time;
  return localeMoment(dayjs.utc(instant + offset));
}

/** Whether an entry covers its whole day. */
export function isAllDay(time: number, offset: number, seconds: number): boolean {
  return seconds === 86_400 && timeOfDay(time + offset) < 60_000;
}

/** In the evening, and until 2 in the night, the app offers the daily reflection. */
export function shouldShowDailyReflection(value: Dayjs): boolean {
  const time = value.format('HH:mm:ss');
  return time > '18:45:00' || time < '02:00:00';
}
