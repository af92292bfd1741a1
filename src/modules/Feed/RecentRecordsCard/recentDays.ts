import { dayOf } from '@/core/dates/clock';
import type { DailyReflection, DiaryRecord, PainRecord } from '@/modules/Records/model';

const daysShown = 3;

export interface RecentDay {
  /** Counted as `dayOf` does, on each entry's own clock. */
  readonly day: number;
  /** The later one, should the day have two. */
  readonly reflection?: DailyReflection;
  /** Latest first. */
  readonly painRecords: readonly PainRecord[];
}

/** Days without an entry. */
export interface Gap {
  readonly first: number;
  readonly last: number;
  /** No entry is newer than the gap. */
  readonly isOngoing: boolean;
}

/** The latest days that have entries, newest first. One pass, and no sorting of the whole diary. */
export function getRecordsForDays(list: readonly DiaryRecord[]): RecentDay[] {
  const entries = new Map<number, DiaryRecord[]>();
  let oldest = -Infinity;
  // The newest entries are mostly last, so nearly all others fail the first comparison.
  for (let index = list.length - 1; index >= 0; index -= 1) {
    const entry = list[index]!;
    const day = dayOf(entry.recordTime + entry.timeOffset);
    if (!(day >= oldest)) continue;
    if (!entries.has(day)) {
      entries.set(day, []);
      if (entries.size > daysShown) entries.delete(oldest);
      if (entries.size === daysShown) oldest = Math.min(...entries.keys());
    }
    entries.get(day)?.push(entry);
  }
  return [...entries]
    .map(([day, ofDay]) => toRecentDay(day, ofDay))
    .sort((one, other) => other.day - one.day);
}

function toRecentDay(day: number, entries: DiaryRecord[]): RecentDay {
  entries.sort((one, other) => other.recordTime - one.recordTime);
  return {
    day,
    reflection: entries.find((entry) => entry.type === 'DailyReflection'),
    painRecords: entries.filter((entry) => entry.type === 'PainRecord'),
  };
}

/** The gap from a day up to the next newer one with entries, or else up to today. An empty today alone is none. */
export function gapAfter(day: number, newerDay: number | undefined, today: number): Gap | undefined {
  const isOngoing = newerDay === undefined;
  const last = isOngoing ? today : newerDay - 1;
  return last - day >= (isOngoing ? 2 : 1) ? { first: day + 1, last, isOngoing } : undefined;
}
