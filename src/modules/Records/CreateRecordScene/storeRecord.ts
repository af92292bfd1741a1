import dayjs from 'dayjs';
import { shouldShowDailyReflection } from '@/core/dates';
import { getOffset } from '@/core/dates/clock';
import {
  trackCompletesRecordCreation,
  trackCompletesRecordEditing,
  trackDuplicatePainRecord,
} from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { shouldOfferNotifications } from '@/modules/IntroState/shouldOfferNotifications';
import { saveRecord } from '../actions';
import type { NextScreen } from '../EntryEditor/openInstead';
import { getTodayReflection } from '../getTodayReflection';
import { reflectionTime } from '../times';

/**
 * Saves the record and tells what comes next. After the very first one that is the question about reminders.
 * Once that is settled, a new record in the evening leads to the day's reflection, when there is none yet.
 */
export function storeRecord(): AppThunk<Promise<NextScreen | undefined>> {
  return async (dispatch, getState, { now }) => {
    const { current, list } = getState().records;
    const isStored = current.record?.createDate !== undefined;
    const time = now();
    const day = dayjs(reflectionTime(time, getOffset(time)));
    const isReflectionNext =
      getState().intro.notificationsViewed &&
      !isStored &&
      shouldShowDailyReflection(dayjs(time)) &&
      !getTodayReflection(list, day);

    await dispatch(saveRecord());
    if (current.record?.isDuplicate) trackDuplicatePainRecord();
    else if (isStored) trackCompletesRecordEditing('PainRecord');
    else trackCompletesRecordCreation('PainRecord');
    void dispatch(sync());
    if (isReflectionNext) return 'createReflection';
    return list.length === 0 && (await shouldOfferNotifications(getState())) ? 'notifications' : undefined;
  };
}
