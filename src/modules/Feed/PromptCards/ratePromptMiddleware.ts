/*
 * Compares the count of the rating card before and after a saved entry passes through the store,
 * and passes other actions straight on.
 */
import type { Middleware } from 'redux';
import { getConfig } from '@/core/config/getConfig';
import { trackRateAppMessageShown } from '@/core/reporting/tracking';
import type { AppAction, RootState } from '@/core/store/types';
import { selectCard } from '../selectors';

/** Reports the new entry that makes the question for a rating appear. */
export const ratePromptMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { type } = action as AppAction;
    if (type !== 'SAVE_RECORD_SUCCESS' && type !== 'SAVE_DAILY_REFLECTION_SUCCESS') return next(action);

    const count = () => selectCard(getState(), 'RATE_CARD')?.recordsAdded;
    const before = count();
    const result = next(action);
    // With a threshold of 5, the step from 4 to 5 is reported, but neither a save that leaves the
    // count at 5 nor the step to 6. A threshold that is no number equals nothing and is never
    // reported.
    if (count() !== before && count() === Number(getConfig('BRV_RATE_ME_RECORDS_ADDED_TO_SHOW')))
      trackRateAppMessageShown();
    return result;
  };
