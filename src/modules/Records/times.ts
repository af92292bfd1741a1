import { clockReading, dayOf, MILLISECONDS_IN_DAY, timeOfDay, wallTime } from '../../core/dates/clock';
import type { DiaryRecord } from './model';

const HALF_DAY = MILLISECONDS_IN_DAY / 2;

/** The time that an editor works with: the device's clock shows then what the entry's own clock showed. */
export function bufferTime({
  recordTime,
  timeOffset,
}: Pick<DiaryRecord, 'recordTime' | 'timeOffset'>): number {
  return wallTime(recordTime + timeOffset);
}

/** The way back from `bufferTime` to the entry's instant. */
export function instantOf(time: number, timeOffset: number): number {
  return clockReading(time) - timeOffset;
}

/** Midnight on the entry's own clock, on the day that the editor shows. */
export function startOfOwnDay(time: number, timeOffset: number): number {
  return dayOf(clockReading(time)) * MILLISECONDS_IN_DAY - timeOffset;
}

/** Who looks back on the day in the morning means the day before. */
export function reflectionTime(time: number, timeOffset: number): number {
  return timeOfDay(time + timeOffset) < HALF_DAY ? time - HALF_DAY : time;
}
