import { currentSession, type Session } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import { tryToStore } from '@/core/store/tryToStore';
import type { AppThunk } from '@/core/store/types';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { withTimeout } from '@/platform/withTimeout';
import { Alert, showErrorDialog, Toast } from '@/shared/components';
import { hasUnsentData } from './hasUnsentData';
import type { AuthAction } from './model';
import { registerStoredPushToken } from './pushToken';
import { Auth } from './texts';

function setLogoutAttemptFlag(waits: boolean): AuthAction {
  return { type: 'SET_LOGOUT_ATTEMPT_FLAG', payload: waits };
}

/** It is over when the device has stored it: the next start must not show the diary again. */
function leave(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isAllSent = !hasUnsentData(getState());
    dispatch({ type: 'LOGOUT' });
    void dispatch(registerStoredPushToken());
    await dispatch(tellWhenGone(isAllSent));
  };
}

/** A full device may have no room even to remove a diary. The next start would then show it, whoever looks. */
function tellWhenGone(isAllSent: boolean): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (!(await tryToStore(dispatch))) {
      const [title, text] = [Auth.text('logout_diary_stays_title'), Auth.text('logout_diary_stays_text')];
      showErrorDialog(title, text, () => void dispatch(tellWhenGone(isAllSent)));
    } else if (isAllSent) {
      Toast.show({ text: Auth.text('logout_diary_returns_text') });
    }
  };
}

/** Sends what is unsent, under a cover that tells of the logout. It waits no longer than a user does. */
function sendAll({ dispatch, isCurrent }: Session): AppThunk<Promise<void>> {
  return async (_dispatch, getState) => {
    dispatch(setLogoutAttemptFlag(true));
    const sent = withTimeout(WAIT_LIMIT, async () => {
      await dispatch(sync());
      // Something may have been written since the run read the state.
      if (hasUnsentData(getState())) await dispatch(sync());
    });
    await Promise.allSettled([sent]);
    if (isCurrent()) dispatch(setLogoutAttemptFlag(false));
  };
}

/**
 * Removes the user's data from the device. Unless forced it first sends what is unsent, and asks when that fails or
 * takes too long. With nobody signed in it does nothing: such a diary exists nowhere else.
 */
export function logout(force = false): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { user, logout_attempt_flag: isLeaving } = getState().auth;
    if (!user || (isLeaving && !force)) return;
    const session = dispatch(currentSession());
    if (!force && hasUnsentData(getState())) await dispatch(sendAll(session));
    if (!session.isCurrent()) return;
    if (force || !hasUnsentData(getState())) await dispatch(leave());
    else dispatch(askToLoseData());
  };
}

function askToLoseData(): AppThunk {
  return (dispatch) =>
    Alert.alert(Auth.text('logout_sync_failed_title'), Auth.text('logout_sync_failed_message'), [
      {
        text: Auth.text('logout_sync_failed_force_logout_button'),
        style: 'destructive',
        onPress: () => void dispatch(logout(true)),
      },
      { text: Auth.text('logout_sync_failed_try_again_button'), onPress: () => void dispatch(logout()) },
      { text: Auth.text('logout_sync_failed_cancel_button'), style: 'cancel' },
    ]);
}
