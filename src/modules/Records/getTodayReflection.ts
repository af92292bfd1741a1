import type { Dayjs } from 'dayjs';
import type { DailyReflection, DiaryRecord } from './model';

/** The first reflection on a day of the device's calendar. */
export function getTodayReflection(records: readonly DiaryRecord[], day: Dayjs): DailyReflection | undefined {
  const start = day.startOf('day').valueOf();
  const end = day.endOf('day').valueOf();
  return records.find(
    (record): record is DailyReflection =>
      record.type === 'DailyReflection' && record.recordTime >= start && record.recordTime <= end,
  );
}
