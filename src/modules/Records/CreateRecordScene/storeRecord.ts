import dayjs from 'dayjs';
import { shouldShowDailyReflection } from '@/core/dates';
import { getOffset } from '@/core/dates/clock';
import {
  trackCompletesRecordCreation,
  trackCompletesRecordEditing,
  trackDuplicatePainRecord,
} from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { sync } from '@/core/server/sync';
import { saveRecord } from '../actions';
import { getTodayReflection } from '../getTodayReflection';
import { reflectionTime } from '../times';

/**
 * Saves the record and tells whether the day's reflection comes next: in the evening, after a new record, when
 * there is none yet.
 */
export function storeRecord(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState, { now }) => {
    const { current, list } = getState().records;
    const isStored = current.record?.createDate !== undefined;
    const time = now();
    const day = dayjs(reflectionTime(time, getOffset(time)));
    const isReflectionNext =
      !isStored && shouldShowDailyReflection(dayjs(time)) && !getTodayReflection(list, day);

    await dispatch(saveRecord());
    if (current.record?.isDuplicate) trackDuplicatePainRecord();
    else if (isStored) trackCompletesRecordEditing('PainRecord');
    else trackCompletesRecordCreation('PainRecord');
    void dispatch(sync());
    return isReflectionNext;
  };
}
