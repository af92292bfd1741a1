/*
 * Sorts the figures of days into the months of a calendar. The months of the range are laid out
 * empty first, then each day adds one event to its month, so a month without entries still
 * appears. Months are plain running numbers until they are written out, so stepping over a new
 * year is simple addition.
 */
import { clockReading, dayOf, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { CalendarEvent, CalendarMonth, CalendarRange } from '../model';
import { averageOf, type DayFigures, type FiguresByDay } from './dayFigures';
import { markAt } from './overlays';

interface Month extends CalendarMonth {
  readonly events: CalendarEvent[];
}

/** Every month of the range, and after them those that only an entry names. */
export function monthWithEvents(
  days: FiguresByDay,
  range: CalendarRange,
  dateOf: (day: number) => number,
): CalendarMonth[] {
  const months = calendarMonth(range);
  for (const [day, figures] of days) {
    const key = monthOf(day);
    const month = months.get(key) ?? emptyMonth(key);
    months.set(key, month);
    month.events.push(eventOf(dateOf(day), figures));
  }
  return [...months.values()];
}

function calendarMonth({ start_date, last }: CalendarRange): Map<number, Month> {
  const first = monthOf(dayOf(clockReading(start_date)));
  // A range that ends before it starts still gives its first month.
  const end = Math.max(first, monthOf(dayOf(clockReading(last))));
  const months = new Map<number, Month>();
  for (let month = first; month <= end; month += 1) months.set(month, emptyMonth(month));
  return months;
}

/** Months count on from January of year 0. */
function monthOf(day: number): number {
  // Read in UTC, the day can't shift with the device's zone; March 2024 gives 2024 * 12 + 2 =
  // 24290.
  const date = new Date(day * MILLISECONDS_IN_DAY);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

function emptyMonth(month: number): Month {
  return { year: Math.floor(month / 12), month: month % 12, events: [] };
}

function eventOf(date: number, { severity, lastScore, marks }: DayFigures): CalendarEvent {
  return {
    date,
    severity: severity ? averageOf(severity) : null,
    function: lastScore,
    num: severity?.count,
    overlay0: markAt(marks, 0),
    overlay1: markAt(marks, 1),
    overlay2: markAt(marks, 2),
    overlay3: markAt(marks, 3),
    overlay4: markAt(marks, 4),
    overlay5: markAt(marks, 5),
  };
}
