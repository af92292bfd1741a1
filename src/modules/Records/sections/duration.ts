import { localeTag } from '../../../core/catalogs/languages';
import type { DurationUnit } from '../model';
import { Records } from '../texts';

const secondsIn: Readonly<Record<DurationUnit, number>> = { Seconds: 1, Minutes: 60, Hours: 3600 };

/** Keyboards for numbers offer the mark that the language writes: a comma in German. */
function decimalMark(): string {
  return new Intl.NumberFormat(localeTag(Records.getLanguage())).format(0.5).charAt(1);
}

export function durationText(seconds: number, unit: DurationUnit): string {
  const value = seconds / secondsIn[unit];
  if (!value) return '';
  const rounded = unit === 'Hours' ? Math.round(value * 100) / 100 : Math.round(value);
  return String(rounded).replace('.', decimalMark());
}

/** The typed duration in whole seconds, or undefined for what is none. */
export function readDuration(text: string, unit: DurationUnit): number | undefined {
  const mark = decimalMark();
  const value = Number(mark === '.' ? text : text.replace(mark, '.'));
  return value >= 0 && Number.isFinite(value) ? Math.round(value * secondsIn[unit]) : undefined;
}
