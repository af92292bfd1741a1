import { clockReading, dayOf } from '@/core/dates/clock';
import { findReflection } from '../entries';
import type { RecordsState } from '../model';

/** Whether another reflection than the one being edited has the day that the device's clock shows then. */
export function isDayTaken({ list, current }: RecordsState, time: number): boolean {
  const found = findReflection(list, dayOf(clockReading(time)));
  return found !== undefined && found.createDate !== current.reflection?.createDate;
}
