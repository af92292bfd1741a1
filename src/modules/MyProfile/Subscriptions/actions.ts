/*
 * Loads and saves the e-mail subscriptions through two server operations that share one reason
 * string.
 */
import { callServer } from '@/core/server/callServer';
import type { EmailSubscription } from '@/core/server/operations/accounts';
import type { AppThunk } from '@/core/store/types';

const reason = 'GET_USER_EMAIL_SUBSCRIPTIONS';

/**
 * Object.values makes an array of the answer, whether that is a list already or an object whose
 * values are the subscriptions.
 */
export function loadSubscriptionSettings(): AppThunk<Promise<EmailSubscription[]>> {
  return async (dispatch) =>
    Object.values(await dispatch(callServer('coreGetUserEmailSubscriptionsPost', {}, reason)));
}

/**
 * Hands over the whole list as the request body, and callServer's own thunk is returned as it is,
 * so a failure reaches whoever awaits the dispatch.
 */
export function updateEmailSubscriptions(lists: EmailSubscription[]): AppThunk<Promise<unknown>> {
  return callServer('coreUpdateEmailSubscriptionsPost', lists, reason);
}
