import type { DatePatterns, DateStyle } from '@/platform/settingsModule';

let datePatterns: DatePatterns = { full: 'LLLL', long: 'LLL', medium: 'LL', short: 'L' };
let timePatterns: DatePatterns = { full: 'LTS', long: 'LTS', medium: 'LT', short: 'LT' };

/** The device writes date patterns like "dd.MM.yyyy", the date library wants them in capitals. */
export function setFormats(dates: DatePatterns, times: DatePatterns): void {
  datePatterns = {
    full: dates.full.toUpperCase(),
    long: dates.long.toUpperCase(),
    medium: dates.medium.toUpperCase(),
    short: dates.short.toUpperCase(),
  };
  timePatterns = times;
}

export function getDateFormat(style: DateStyle): string {
  return datePatterns[style] || datePatterns.medium;
}

export function getTimeFormat(style: DateStyle): string {
  return timePatterns[style] || timePatterns.medium;
}

/** Day and month in the order that the device's dates have. */
export function getDateAndMonthFormat(): 'DD MMM' | 'MMM DD' {
  return datePatterns.medium.indexOf('M') > datePatterns.medium.indexOf('D') ? 'DD MMM' : 'MMM DD';
}
