const frequencies = ['hourly', 'daily', 'weekly', 'monthly'] as const;
export type Frequency = (typeof frequencies)[number];

export function isFrequency(text: string | null | undefined): text is Frequency {
  return (frequencies as readonly unknown[]).includes(text);
}

export type WeekdayName = 'Sunday' | 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday';

/**
 * A repeating schedule. Stored ones hold only the fields of their frequency; times are "HH:mm". A frequency or a day
 * that only a newer app knows is there as its text.
 */
export interface FrequencyInfo {
  readonly frequency?: string | null;
  /** In hours, days, weeks or months; a count that the user typed is kept as text. */
  readonly repeat_every?: number | string | null;
  /** The daily window of an hourly schedule. */
  readonly time_start?: string | null;
  readonly time_end?: string | null;
  readonly time?: string | null;
  readonly days_of_week?: readonly string[];
  readonly day_of_month?: number | null;
}
