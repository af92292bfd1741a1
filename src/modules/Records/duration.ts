import { type Language, localeTag } from '@/core/catalogs/languages';
import { minuteOf } from '@/core/dates/clock';
import { memoize } from '@/core/memoize';
import type { DurationUnit, PainRecord } from './model';
import { Records } from './texts';

export const secondsIn: Readonly<Record<DurationUnit, number>> = { Seconds: 1, Minutes: 60, Hours: 3600 };

/** The unit in which a length is shown. It may have none, or one that only a newer app knows. */
export function shownUnit(unit: PainRecord['lengthOfPainUnit']): DurationUnit {
  return Object.keys(secondsIn).find((known): known is DurationUnit => known === unit) ?? 'Minutes';
}

/** Keyboards for numbers offer the mark that the language writes: a comma in German. */
const decimalMarkOf = memoize((language: Language) =>
  new Intl.NumberFormat(localeTag(language)).format(0.5).charAt(1),
);

/** The duration as a number of units, without their name; empty when there is none. */
export function durationText(seconds: number, unit: DurationUnit): string {
  const value = seconds / secondsIn[unit];
  if (!value) return '';
  const rounded = unit === 'Hours' ? Math.round(value * 100) / 100 : Math.round(value);
  return withDecimalMark(String(rounded));
}

export function withDecimalMark(number: string): string {
  return number.replace('.', decimalMarkOf(Records.getLanguage()));
}

/** The typed duration in whole seconds, or undefined for what is none. */
export function readDuration(text: string, unit: DurationUnit): number | undefined {
  const mark = decimalMarkOf(Records.getLanguage());
  const value = Number(mark === '.' ? text : text.replace(mark, '.'));
  return value >= 0 && Number.isFinite(value) ? Math.round(value * secondsIn[unit]) : undefined;
}

/** The seconds from one time to another, counted between the minutes that the user sees. */
export function secondsBetween(start: number, end: number): number {
  return (minuteOf(end) - minuteOf(start)) * secondsIn.Minutes;
}
