/*
 * Saves the current reflection, reports what kind of save it was, starts a sync and answers
 * whether to go on to a pain record.
 */
import {
  trackCompletesRecordCreation,
  trackCompletesRecordEditing,
  trackDuplicateDailyReflection,
} from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { saveDailyReflection } from '../actions';

const HALF_HOUR = 1_800_000;

/** Saves the reflection and tells whether a pain record comes next: after a new one, when there is no recent one. */
export function storeReflection(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState, { now }) => {
    // Taken before saving, so that the reports and the answer below rest on the reflection as it
    // was in the editor.
    const { current, list } = getState().records;
    const isStored = current.reflection?.createDate !== undefined;
    const time = now();
    // At 18:30 this covers records made after 18:00 and up to 18:30: one exactly half an hour old
    // no longer counts, nor does one dated in the future.
    const hasRecentRecord = list.some(
      ({ type, createDate }) => type === 'PainRecord' && createDate > time - HALF_HOUR && createDate <= time,
    );

    // If saving fails, the promise rejects here, and neither a report nor a sync follows.
    await dispatch(saveDailyReflection());
    if (current.reflection?.isDuplicate) trackDuplicateDailyReflection();
    else if (isStored) trackCompletesRecordEditing('DailyReflection');
    else trackCompletesRecordCreation('DailyReflection');
    // Not awaited, so the answer doesn't wait for the server.
    void dispatch(sync());
    return !isStored && !hasRecentRecord;
  };
}
