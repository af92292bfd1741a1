/*
 * Makes, trims and describes the reminder being edited, without touching the store. The current
 * time is always passed in as now, and both the preview and the restart check take the next firing
 * from getThrowTime, so they agree with each other.
 */
import dayjs from 'dayjs';
import { formatReading, localeMoment } from '@/core/dates';
import { clockReading, dayOf } from '@/core/dates/clock';
import type { FrequencyInfo } from '@/core/frequency';
import { getThrowTime } from '../getThrowTime';
import type { ReminderDraft } from '../model';
import { Settings } from '../texts';

export function newReminder(now: number): ReminderDraft {
  return {
    id: null,
    enabled: true,
    vibration: true,
    sound: true,
    created_at: now,
    frequency_info: { frequency: 'daily', repeat_every: '1', time: dayjs(now).format('HH:mm') },
  };
}

/** The selector holds the fields of every frequency; only those of the chosen one are stored. */
export function getFrequencyInfo(edited: FrequencyInfo): FrequencyInfo {
  const { frequency } = edited;
  // An empty field is stored as null, here and for the other fields, so '' and a missing value end
  // up the same.
  const time = edited.time || null;
  const repeat_every = edited.repeat_every || null;
  switch (frequency) {
    case 'hourly':
      return {
        frequency,
        time_start: edited.time_start || null,
        time_end: edited.time_end || null,
        repeat_every,
      };
    case 'weekly':
      return { frequency, time, days_of_week: edited.days_of_week, repeat_every };
    case 'monthly':
      return { frequency, time, day_of_month: edited.day_of_month || null, repeat_every };
    default:
      return { frequency, time, repeat_every };
  }
}

/** Whether counting the repeats from now would move the next firing. */
export function restartMatters(reminder: ReminderDraft, now: number): boolean {
  // Both calls share one now, so created_at is the only difference; two null results count as
  // equal.
  return getThrowTime(reminder, now) !== getThrowTime({ ...reminder, created_at: now }, now);
}

/** "Next Reminder: Tomorrow at 20:00", or nothing for a schedule that never fires. */
export function nextReminderText(reminder: ReminderDraft, now: number): string | undefined {
  const time = getThrowTime(reminder, now);
  if (time === null) return undefined;
  return Settings.formatString(Settings.text('edit_reminder_next_reminder_label'), calendarText(time, now));
}

function calendarText(time: number, now: number): string {
  const reading = clockReading(time);
  const clock = formatReading(reading, 'none', 'short');
  // This counts calendar days, not spans of 24 hours: from 10:00 today to 09:00 tomorrow is 23
  // hours, yet gives 1.
  const days = dayOf(reading) - dayOf(clockReading(now));
  // Six days ahead still gets a weekday name; at seven the name would be today's own, so the date
  // is shown, without the clock.
  if (days >= 7) return formatReading(reading, 'short');
  if (days >= 2) {
    const weekday = localeMoment(dayjs(time)).format('dddd');
    return Settings.formatString(Settings.text('edit_reminder_next_weekday'), weekday, clock);
  }
  return Settings.formatString(
    Settings.text(days ? 'edit_reminder_next_tomorrow' : 'edit_reminder_next_today'),
    clock,
  );
}
