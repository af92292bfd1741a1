import type { FrequencyInfo, WeekdayName } from '@/core/frequency';
import { weekDays } from './tables';

/** A schedule while it is edited: it keeps the fields of every frequency. */
export type Schedule = Required<FrequencyInfo>;

type CheckedField = Exclude<keyof FrequencyInfo, 'frequency'>;
/** The fields that must be filled. */
export type RequiredFields = Readonly<Partial<Record<CheckedField, boolean>>>;
/** Tells for each field whether it is acceptable. */
export type Validity = Readonly<Record<CheckedField, boolean>>;

export function initialSchedule(injected: FrequencyInfo | null): Schedule {
  const times = { time_start: null, time_end: null, time: null };
  const blank = { frequency: 'hourly', repeat_every: 1, ...times } as const;
  if (!injected) return { ...blank, days_of_week: [], day_of_month: null };

  const today = new Date().getDay();
  const days_of_week = weekDays.filter(({ index }) => index === today).map(({ value }) => value);
  return { ...blank, day_of_month: 1, ...injected, days_of_week: injected.days_of_week ?? days_of_week };
}

/**
 * What the count holds after a keystroke. A text that is no whole number stays, as an error: without their
 * separators "1,5" and "4-6" would become 15 and 46.
 */
export function countFrom(text: string): string {
  return text.trimStart().replace(/^0+(?=\d)/, '');
}

/** Whether the count is empty or a whole number. */
export function isWhole({ repeat_every }: Schedule): boolean {
  return /^\d*$/.test(String(repeat_every ?? ''));
}

/** The days stay in the order of the week, before those that only a newer app knows. */
export function toggleDay(days: readonly string[], toggled: WeekdayName): string[] {
  const week: readonly string[] = weekDays.map(({ value }) => value);
  return [
    ...week.filter((day) => days.includes(day) !== (day === toggled)),
    ...days.filter((day) => !week.includes(day)),
  ];
}

function hasCount(schedule: Schedule): boolean {
  return isWhole(schedule) && Number(schedule.repeat_every) > 0;
}

export function validate(schedule: Schedule, required: RequiredFields): Validity {
  return {
    repeat_every: !required.repeat_every || hasCount(schedule),
    time_start: !required.time_start || Boolean(schedule.time_start),
    time_end: !required.time_end || Boolean(schedule.time_end),
    time: !required.time || Boolean(schedule.time),
    days_of_week: !required.days_of_week || schedule.days_of_week.length > 0,
    day_of_month: !required.day_of_month || schedule.day_of_month !== null,
  };
}

/** Whether the schedule may be saved. It always needs a count. */
export function isComplete(schedule: Schedule, required: RequiredFields): boolean {
  const valid = validate(schedule, required);
  if (!hasCount(schedule)) return false;
  switch (schedule.frequency) {
    case 'hourly':
      return valid.time_start && valid.time_end;
    case 'daily':
      return valid.time;
    case 'weekly':
      return valid.days_of_week && valid.time;
    case 'monthly':
      return valid.day_of_month && valid.time;
    default:
      // Nothing is known of what a newer app's frequency needs.
      return schedule.frequency !== null;
  }
}
