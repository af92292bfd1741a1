import type { Frequency, WeekdayName } from '@/core/frequency';

/** Each unit with the key of its text in `SharedStrings`. */
export const frequencies = [
  { value: 'hourly', display_value: 'frequency_selector_frequencies_hourly' },
  { value: 'daily', display_value: 'frequency_selector_frequencies_daily' },
  { value: 'weekly', display_value: 'frequency_selector_frequencies_weekly' },
  { value: 'monthly', display_value: 'frequency_selector_frequencies_monthly' },
] as const satisfies readonly { value: Frequency; display_value: string }[];

const weekdayNames = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const satisfies readonly WeekdayName[];

/** Each day with its number in the date library and the keys of its texts in `SharedStrings`. */
export const weekDays = weekdayNames.map((value, index) => {
  const key = `frequency_selector_weekdays_${value.toLowerCase() as Lowercase<WeekdayName>}` as const;
  return { index, value, display_value_short: `${key}_short` as const, display_value: key };
});

export const daysOfMonths = Array.from({ length: 31 }, (_, index) => index + 1);
