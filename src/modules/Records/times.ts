import { clockReading, dayOf, getOffset, MILLISECONDS_IN_DAY, timeOfDay, wallTime } from '@/core/dates/clock';
import type { DiaryRecord } from './model';

export const SECONDS_IN_DAY = MILLISECONDS_IN_DAY / 1000;
const HALF_DAY = MILLISECONDS_IN_DAY / 2;
const HOUR = MILLISECONDS_IN_DAY / 24;

/** The editor's time: the instant at which the device's local time equals the entry's local time. */
export function bufferTime({
  recordTime,
  timeOffset,
}: Pick<DiaryRecord, 'recordTime' | 'timeOffset'>): number {
  return wallTime(recordTime + timeOffset);
}

/** The inverse of `bufferTime`: gives the entry's instant. */
export function instantOf(time: number, timeOffset: number): number {
  return clockReading(time) - timeOffset;
}

/** Midnight on the entry's own clock, on the day that the editor shows. */
export function startOfOwnDay(time: number, timeOffset: number): number {
  return dayOf(clockReading(time)) * MILLISECONDS_IN_DAY - timeOffset;
}

/**
 * The instant that a time of day means for someone who notes it now: today's, or yesterday's if that is still well
 * ahead. At 00:20, "23:00" was last evening.
 */
export function latestTime(time: number, now: number): number {
  const reading = clockReading(time);
  const today = dayOf(clockReading(now));
  const onDay = (day: number) =>
    day === dayOf(reading) ? time : wallTime(day * MILLISECONDS_IN_DAY + timeOfDay(reading));
  return onDay(today) > now + HOUR ? onDay(today - 1) : onDay(today);
}

/** A chosen day stays the reflection's day: its time is never one that would mean the day before. */
export function timeOnChosenDay(time: number): number {
  const reading = clockReading(time);
  const isMorning = timeOfDay(reading) < HALF_DAY;
  return isMorning ? wallTime(dayOf(reading) * MILLISECONDS_IN_DAY + HALF_DAY) : time;
}

/** The day whose reflection is written at an instant. */
export function reflectionDay(instant: number): number {
  const offset = getOffset(instant);
  return dayOf(reflectionTime(instant, offset) + offset);
}

/** A reflection written in the morning is for the previous day. */
export function reflectionTime(time: number, timeOffset: number): number {
  return timeOfDay(time + timeOffset) < HALF_DAY ? time - HALF_DAY : time;
}
