import { clockReading, dayOf, endOfDay, getOffset, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import { emptyDailyReflection, setRecordToEdit } from '../actions';
import { createEmptyReflection, isEmpty } from '../entries';
import { openNamedEntry } from '../EntryEditor/namedEntry';
import type { DailyReflectionDraft } from '../model';
import { reflectionDay } from '../times';

/**
 * Opens the reflection that the editor's route names, or else goes on with what the editor holds. An untouched new
 * one gets the day that the route asks for, or is dated anew: it may have waited since the morning.
 */
export function openReflection(id: unknown, day?: unknown): AppThunk {
  return (dispatch, getState, { now }) => {
    dispatch(openNamedEntry('DailyReflection', id));
    const { reflection } = getState().records.current;
    if (reflection && !isUntouched(reflection)) return;
    const asked = dayOf(Date.parse(String(day)));
    const isEarlier = asked < dayOf(clockReading(now()));
    void dispatch(isEarlier ? prepareReflectionOn(asked) : emptyDailyReflection(true));
  };
}

/** Lets a reflection that nobody has begun ask about today again, after its editor has stayed open since another day. */
export function askAboutToday(): AppThunk {
  return (dispatch, getState, { now }) => {
    const { reflection } = getState().records.current;
    if (!reflection || !isUntouched(reflection)) return;
    const isOfToday = dayOf(clockReading(reflection.recordTime)) === reflectionDay(now());
    if (!isOfToday) void dispatch(emptyDailyReflection(true));
  };
}

/** Puts the reflection of a day into the editor: a new one, unless the day has one. */
export function prepareReflectionOn(day: number): AppThunk<Promise<void>> {
  return (dispatch, _getState, { now }) => {
    const isToday = day === dayOf(clockReading(now()));
    // In the morning a new one would be yesterday's.
    if (isToday && day === reflectionDay(now())) return dispatch(emptyDailyReflection(false));
    const recordTime = endOfDay(day);
    // The clocks may have changed since that day: with today's offset its end could fall on the next one.
    const times = { recordTime, timeOffset: getOffset(recordTime) };
    return dispatch(setRecordToEdit({ ...createEmptyReflection(now()), ...times }));
  };
}

/** Nobody has written into it or given it a day: it still has the date that it was made with. */
export function isUntouched(reflection: DailyReflectionDraft): boolean {
  if (reflection.createDate !== undefined || reflection.isDuplicate || !isEmpty(reflection)) return false;
  const age = clockReading(reflection.localUpdated) - clockReading(reflection.recordTime);
  return age === 0 || age === MILLISECONDS_IN_DAY / 2;
}
