import { minuteOf } from '@/core/dates/clock';
import type { DurationUnit, PainRecord } from './model';

export const secondsIn: Readonly<Record<DurationUnit, number>> = { Seconds: 1, Minutes: 60, Hours: 3600 };

/** The unit in which a length is shown. It may have none, or one that only a newer app knows. */
export function shownUnit(unit: PainRecord['lengthOfPainUnit']): DurationUnit {
  return Object.keys(secondsIn).find((known): known is DurationUnit => known === unit) ?? 'Minutes';
}

/** The duration as a number of units, rounded; empty when there is none. */
export function durationText(seconds: number, unit: DurationUnit): string {
  const value = seconds / secondsIn[unit];
  if (!value) return '';
  const rounded = unit === 'Hours' ? Math.round(value * 100) / 100 : Math.round(value);
  return String(rounded);
}

/** The seconds from one time to another, counted between the minutes that the user sees. */
export function secondsBetween(start: number, end: number): number {
  return (minuteOf(end) - minuteOf(start)) * secondsIn.Minutes;
}
