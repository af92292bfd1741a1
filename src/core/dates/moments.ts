import 'dayjs/locale/de';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/ko';
import 'dayjs/locale/ru';
import 'dayjs/locale/zh-cn';
import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import { SettingsModule } from '@/platform/settingsModule';
import { localeTag } from '../catalogs/languages';
import { SharedStrings } from '../catalogs/SharedStrings';
import { timeOfDay, wallTime } from './clock';

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);

function displayLanguage(): string {
  return localeTag(SharedStrings.getLanguage()).toLowerCase();
}

export function localeMoment(value: Dayjs): Dayjs {
  return value.locale(displayLanguage());
}

/**
 * A stored time as a value whose clock shows what the clock showed where the entry was made, wherever the
 * device is now. To compare or group entries by day, `dayOf(time + offset)` is much cheaper.
 */
export function formatMoment(time: number | string | null | undefined, offset = 0): Dayjs | null {
  if (!time) return null;
  const instant = typeof time === 'string' ? Number.parseInt(time, 10) : time;
  return dayjs(wallTime(instant + offset), { locale: displayLanguage() });
}

/** Shows the clock of the device's named zone; absent until the device has named one that is known here. */
let zoneClock: Intl.DateTimeFormat | undefined;

export function updateTimeZone(): void {
  SettingsModule.getTimeZone()
    .then((timeZone) => {
      zoneClock = new Intl.DateTimeFormat('en-US', {
        timeZone,
        hourCycle: 'h23',
        year: 'numeric',
        month: 'numeric',
        day: 'numeric',
        hour: 'numeric',
        minute: 'numeric',
      });
    })
    .catch((error: unknown) => console.log('The local time stands in for the time zone', error));
}

/** The named zone's offset in minutes. The library's own way parses texts that the phone's engine can't read. */
function zoneOffset(clock: Intl.DateTimeFormat, instant: number): number {
  const fields = clock.format(instant).match(/\d+/g) ?? [];
  const [month = 1, day = 1, year = 1970, hour = 0, minute = 0] = fields.map(Number);
  return Date.UTC(year, month - 1, day, hour, minute) / 60_000 - Math.floor(instant / 60_000);
}

/**
 * A value in the device's named zone, or in its local time while that has no name. A text tells what the
 * zone's clock shows: `timezoneMoment('05-Mar-2024', 'DD-MMM-YYYY', 'en')`.
 */
export function timezoneMoment(value?: ConfigType, pattern?: string, language?: string): Dayjs {
  const local = dayjs(value, pattern, language);
  if (!zoneClock || !local.isValid()) return local;
  const offset = zoneOffset(zoneClock, local.valueOf());
  return offset === local.utcOffset() ? local : local.utcOffset(offset, typeof value === 'string');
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
