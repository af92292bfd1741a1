/*
 * Turns a schedule into a sentence in the app's language. The frequency selects both the text and
 * the values put into it, and a repeat count of one selects a shorter text without the number.
 */
import { phrase } from '@/core/catalogs/phrase';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { formatReading } from '@/core/dates';
import { type FrequencyInfo, isFrequency } from '@/core/frequency';
import { weekDays } from '@/shared/components';
import { timeOnClock } from '../getThrowTime';
import { Settings } from '../texts';

/**
 * A missing time is still given a reading: an hourly schedule without an end says 12:00 AM.
 */
function timeText(time: FrequencyInfo['time']): string {
  return formatReading(timeOnClock(time), 'none', 'short');
}

/**
 * The days keep the order in which they are stored, and a name that is not in weekDays drops out
 * without leaving an empty place.
 */
function daysText({ days_of_week = [] }: FrequencyInfo): string {
  return days_of_week
    .flatMap((name) => weekDays.filter(({ value }) => value === name))
    .map(({ display_value }) => SharedStrings.text(display_value))
    .join(phrase('list_separator'));
}

/** A schedule as a sentence: "Every 2 weeks on Monday, Friday at 20:00". */
export function getReminderText(schedule: FrequencyInfo): string {
  const { frequency, repeat_every } = schedule;
  // An unknown frequency has no texts, so it gives an empty sentence before any key is built from
  // it.
  if (!isFrequency(frequency)) return '';
  // The order within each list must match the placeholders of its texts; in the repeat texts the
  // count comes before them.
  const values = {
    hourly: [timeText(schedule.time_start), timeText(schedule.time_end)],
    daily: [timeText(schedule.time)],
    weekly: [daysText(schedule), timeText(schedule.time)],
    monthly: [schedule.day_of_month ?? '', timeText(schedule.time)],
  }[frequency];
  // The count may be a number or a string, so it is compared as text: 1 and '1' both give "Daily
  // at", while '2' gives "Every 2".
  return String(repeat_every) === '1'
    ? Settings.formatString(Settings.text(`settings_scene_${frequency}_reminder_text`), ...values)
    : Settings.formatString(
        Settings.text(`settings_scene_repeat_every_reminder_${frequency}_text`),
        repeat_every ?? '',
        ...values,
      );
}
