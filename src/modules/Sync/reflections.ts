/*
 * Tells reflections from other entries and finds those that must give way when several share a
 * day. The caller decides through beats which of two wins.
 */
import { dayOf } from '@/core/dates/clock';
import type { ApiEntryRecord } from '@/core/server/operations/records';
import type { DailyReflection, DiaryRecord } from '@/modules/Records/model';
import { isDeleted } from './recordFormat';

export function isReflection(entry: DiaryRecord): entry is DailyReflection {
  return entry.type === 'DailyReflection';
}

export function isLiveServerReflection(record: ApiEntryRecord): boolean {
  return record.content.pain_record_type === 'DailyReflection' && !isDeleted(record);
}

/** The day on the entry's own clock. */
export function ownDay({ recordTime, timeOffset }: Pick<DiaryRecord, 'recordTime' | 'timeOffset'>): number {
  // With an offset of one hour, 23:30 UTC belongs to the next day.
  return dayOf(recordTime + timeOffset);
}

/** The reflections that lose to another one of their day. */
export function outranked(
  reflections: readonly DailyReflection[],
  beats: (one: DailyReflection, other: DailyReflection) => boolean,
): Set<DiaryRecord> {
  const best = new Map<number, DailyReflection>();
  for (const reflection of reflections) {
    const rival = best.get(ownDay(reflection));
    if (!rival || beats(reflection, rival)) best.set(ownDay(reflection), reflection);
  }
  // A second pass is needed because the winner is known only after the first. Two that don't beat
  // each other both stay, so beats must be false for an entry compared with itself.
  return new Set(reflections.filter((reflection) => beats(best.get(ownDay(reflection))!, reflection)));
}
