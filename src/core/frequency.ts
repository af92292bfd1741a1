export type Frequency = 'hourly' | 'daily' | 'weekly' | 'monthly';

export type WeekdayName = 'Sunday' | 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday';

/** A repeating schedule. Stored ones hold only the fields of their frequency; times are "HH:mm". */
export interface FrequencyInfo {
  readonly frequency?: Frequency | null;
  /** In hours, days, weeks or months; a count that the user typed is kept as text. */
  readonly repeat_every?: number | string | null;
  /** The daily window of an hourly schedule. */
  readonly time_start?: string | null;
  readonly time_end?: string | null;
  readonly time?: string | null;
  readonly days_of_week?: readonly WeekdayName[];
  readonly day_of_month?: number | null;
}
