import { clockReading, dayOf, MILLISECONDS_IN_DAY, wallTime } from '@/core/dates/clock';
import type { FrequencyInfo } from '@/core/frequency';
import type { Reminder } from './model';

// Days, weeks and months are numbers counted from 1970, so the age of a reminder costs nothing.

/** A firing must lie more than this ahead, so that none is scheduled for the moment of asking. */
const GUARD = 5000;
const HOUR = 3_600_000;
const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

interface Search {
  readonly schedule: FrequencyInfo;
  /** In hours, days, weeks or months. */
  readonly every: number;
  /** The instant from which the repeats are counted. */
  readonly anchor: number;
  readonly after: number;
}

/** A reminder's next firing after an instant, in milliseconds since the epoch; null when it has none. */
export function getThrowTime(
  { frequency_info: schedule, created_at }: Pick<Reminder, 'frequency_info' | 'created_at'>,
  after: number,
  now = after,
): number | null {
  const every = Math.floor(Number(schedule.repeat_every));
  if (!(every >= 1)) return null;
  const time = nextFiring({ schedule, every, anchor: created_at < now ? created_at : now, after });
  // A count can be large enough to leave the calendar.
  return time !== null && Number.isFinite(time) ? time : null;
}

function nextFiring(search: Search): number | null {
  switch (search.schedule.frequency) {
    case 'hourly':
      return nextHourly(search);
    case 'daily':
      return nextDaily(search);
    case 'weekly':
      return nextWeekly(search);
    case 'monthly':
      return nextMonthly(search);
    default:
      return null;
  }
}

type Time = FrequencyInfo['time'];

/** Milliseconds since midnight of an "HH:mm"; none counts as 00:00. */
export function timeOnClock(time: Time): number {
  const [hours = 0, minutes = 0] = (time ?? '').split(':').map(Number);
  return hours * HOUR + minutes * 60_000;
}

const at = (day: number, time: Time) => wallTime(day * MILLISECONDS_IN_DAY + timeOnClock(time));
const dayAt = (instant: number) => dayOf(clockReading(instant));
const isAhead = (time: number, after: number) => time - after > GUARD;

/** The first of `first`, `first + every` and so on that is not before `current`. */
function firstActive(first: number, every: number, current: number): number {
  return first + Math.max(0, Math.ceil((current - first) / every)) * every;
}

function nextHourly({ schedule: { time_start, time_end }, every, after }: Search): number {
  const endsNextDay = timeOnClock(time_end) <= timeOnClock(time_start);
  const firingInWindow = (day: number) => {
    const start = at(day, time_start);
    const firing = firstActive(start, every * HOUR, after + GUARD + 1);
    return firing === start || firing <= at(endsNextDay ? day + 1 : day, time_end) ? firing : undefined;
  };
  const today = dayAt(after);
  return firingInWindow(today - 1) ?? firingInWindow(today) ?? at(today + 1, time_start);
}

function nextDaily({ schedule: { time }, every, anchor, after }: Search): number {
  let day = firstActive(dayAt(anchor), every, dayAt(after) - 1);
  while (at(day, time) - after <= GUARD) day += every;
  return at(day, time);
}

/** Weeks begin on Monday; 1 January 1970 was a Thursday. */
const weekOf = (day: number) => Math.floor((day + 3) / 7);

function nextWeekly({ schedule: { time, days_of_week }, every, anchor, after }: Search): number | null {
  const daysOf = (week: number) =>
    weekdays.flatMap((name, index) =>
      days_of_week?.some((day) => day === name) ? [week * 7 - 3 + index] : [],
    );
  const week = firstActive(weekOf(dayAt(anchor)), every, weekOf(dayAt(after)));
  return firstDue([...daysOf(week), ...daysOf(week + every)], time, anchor, after);
}

function monthOf(day: number): number {
  const date = new Date(day * MILLISECONDS_IN_DAY);
  return (date.getUTCFullYear() - 1970) * 12 + date.getUTCMonth();
}

/** A day that its month lacks runs on: day 31 of April is 1 May. So the active month before may still be due. */
function nextMonthly({ schedule: { time, day_of_month }, every, anchor, after }: Search): number | null {
  if (!day_of_month) return null;
  const first = monthOf(dayAt(anchor));
  const month = firstActive(first, every, monthOf(dayAt(after)));
  const days = [month - every, month, month + every]
    .filter((candidate) => candidate >= first)
    .map((candidate) => dayOf(Date.UTC(1970, candidate, day_of_month)));
  return firstDue(days, time, anchor, after);
}

/** The firing on the first of the days that is still to come. Only on the day of `after` the time decides. */
function firstDue(days: readonly number[], time: Time, anchor: number, after: number): number | null {
  const day = days.find(
    (day) => day >= dayAt(anchor) && (day > dayAt(after) || isAhead(at(day, time), after)),
  );
  return day === undefined ? null : at(day, time);
}
