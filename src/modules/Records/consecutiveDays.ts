import { clockReading, dayOf } from '@/core/dates/clock';
import type { DiaryRecord } from './model';

/**
 * How many days back the unbroken run of days with entries begins. It may begin yesterday: today's entry can
 * still come.
 */
export function getConsecutiveDays(
  records: readonly Pick<DiaryRecord, 'recordTime' | 'timeOffset'>[],
  now: number,
): number {
  const today = dayOf(clockReading(now));
  // A run is never longer than there are entries.
  const hasEntry = new Uint8Array(records.length + 2);
  for (const { recordTime, timeOffset } of records) {
    const daysAgo = today - dayOf(recordTime + timeOffset);
    if (daysAgo > 0 && daysAgo <= records.length) hasEntry[daysAgo] = 1;
  }
  let days = 0;
  while (hasEntry[days + 1]) days += 1;
  return days;
}
