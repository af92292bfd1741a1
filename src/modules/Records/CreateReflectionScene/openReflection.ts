import { clockReading, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import { emptyDailyReflection } from '../actions';
import { isEmpty } from '../entries';
import { openNamedEntry } from '../EntryEditor/namedEntry';
import type { DailyReflectionDraft } from '../model';

/**
 * Opens the reflection that the editor's route names, or else goes on with what the editor holds. An untouched new
 * one is dated anew: it may have waited since the morning.
 */
export function openReflection(id: unknown): AppThunk {
  return (dispatch, getState) => {
    dispatch(openNamedEntry('DailyReflection', id));
    const { reflection } = getState().records.current;
    if (!reflection || isUntouched(reflection)) void dispatch(emptyDailyReflection(true));
  };
}

/** Nobody has written into it or given it a day: it still has the date that it was made with. */
function isUntouched(reflection: DailyReflectionDraft): boolean {
  if (reflection.createDate !== undefined || reflection.isDuplicate || !isEmpty(reflection)) return false;
  const age = clockReading(reflection.localUpdated) - clockReading(reflection.recordTime);
  return age === 0 || age === MILLISECONDS_IN_DAY / 2;
}
