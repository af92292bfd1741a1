/**
 * An entry belongs to the day and hour that its own clock showed, wherever the device is now. A clock reading
 * is what a clock shows, in ms as if the clock stood at UTC. Readings compare and divide into days as plain
 * numbers, without a look at the time zone for each entry.
 */

export const MILLISECONDS_IN_DAY = 86_400_000;

const firstOffsetInMinutes = Date.UTC(1973, 0, 1);

/** The device's offset from UTC at an instant, in ms east of UTC. */
export function getOffset(instant: number): number {
  const date = new Date(instant);
  if (instant >= firstOffsetInMinutes) return -date.getTimezoneOffset() * 60_000;
  // The oldest offsets have seconds, which `getTimezoneOffset` drops: a day would begin on the one before it.
  const day = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  const time = (date.getHours() * 60 + date.getMinutes()) * 60_000 + date.getSeconds() * 1000;
  return day + time + date.getMilliseconds() - instant;
}

/** What the device's clock shows at an instant. */
export function clockReading(instant: number): number {
  return instant + getOffset(instant);
}

/**
 * The instant at which the device's clock, or one with another offset, shows a reading: the first one when the
 * clock shows it twice, and the reading moved past the gap when the clock skips it.
 */
export function wallTime(reading: number, offsetAt = getOffset): number {
  const before = reading - offsetAt(reading - MILLISECONDS_IN_DAY);
  if (before + offsetAt(before) === reading) return before;
  const after = reading - offsetAt(reading + MILLISECONDS_IN_DAY);
  return after + offsetAt(after) === reading ? after : before;
}

/** Minutes are counted from 1 January 1970, or from 00:00 for a time of day. */
export function minuteOf(time: number): number {
  return Math.floor(time / 60_000);
}

/** Days are counted from 1 January 1970. */
export function dayOf(reading: number): number {
  return Math.floor(reading / MILLISECONDS_IN_DAY);
}

/** Like "2024-03-14", which `Date.parse` takes back to the day's reading. */
export function dayText(day: number): string {
  return new Date(day * MILLISECONDS_IN_DAY).toISOString().slice(0, 10);
}

export function startOfDay(day: number): number {
  return wallTime(day * MILLISECONDS_IN_DAY);
}

export function endOfDay(day: number): number {
  return startOfDay(day + 1) - 1;
}

/** Milliseconds since 00:00 on the clock. */
export function timeOfDay(reading: number): number {
  return reading - dayOf(reading) * MILLISECONDS_IN_DAY;
}
