import dayjs from 'dayjs';
import { shouldShowDailyReflection } from '@/core/dates';
import {
  trackCompletesRecordCreation,
  trackCompletesRecordEditing,
  trackDuplicatePainRecord,
} from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { shouldOfferNotifications } from '@/modules/IntroState/shouldOfferNotifications';
import { saveRecord } from '../actions';
import { findReflection } from '../entries';
import type { NextScreen } from '../EntryEditor/openInstead';
import { reflectionDay } from '../times';
import { keepDayOfWriting } from './keepDayOfWriting';

/**
 * Saves the record and tells what comes next. After the very first one that is the question about reminders.
 * Once that is settled, a new record in the evening leads to the day's reflection, when there is none yet.
 */
export function storeRecord(): AppThunk<Promise<NextScreen | undefined>> {
  return async (dispatch, getState, { now }) => {
    // Midnight may have passed with the app in front.
    dispatch(keepDayOfWriting());
    const { current, list } = getState().records;
    const isStored = current.record?.createDate !== undefined;
    const time = now();
    const isReflectionNext =
      getState().intro.notificationsViewed &&
      !isStored &&
      shouldShowDailyReflection(dayjs(time)) &&
      !findReflection(list, reflectionDay(time));

    await dispatch(saveRecord());
    if (current.record?.isDuplicate) trackDuplicatePainRecord();
    else if (isStored) trackCompletesRecordEditing('PainRecord');
    else trackCompletesRecordCreation('PainRecord');
    void dispatch(sync());
    if (isReflectionNext) return 'createReflection';
    return list.length === 0 && (await shouldOfferNotifications(getState())) ? 'notifications' : undefined;
  };
}
