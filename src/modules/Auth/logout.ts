import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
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

/**
 * Sends what is unsent, and whatever else a server lacks that was restored from a backup. The app is covered
 * meanwhile, but no longer than a user waits. Resolves with what failed.
 */
function sendAll({ dispatch, isCurrent }: Session): AppThunk<Promise<unknown>> {
  return async (_dispatch, getState) => {
    dispatch(setLogoutAttemptFlag(true));
    const sent = withTimeout(WAIT_LIMIT, async () => {
      await dispatch(sync());
      // Something may have been written since the run read the state.
      if (hasUnsentData(getState())) await dispatch(sync());
    });
    const failure = await sent.then(
      () => undefined,
      (reason: unknown) => reason,
    );
    if (isCurrent()) dispatch(setLogoutAttemptFlag(false));
    return failure;
  };
}

/**
 * Removes the user's data from the device. Unless forced it first sends what the server lacks, and asks when
 * something stays unsent. With nobody signed in it does nothing: such a diary exists nowhere else.
 */
export function logout(force = false): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { user, logout_attempt_flag: isLeaving } = getState().auth;
    if (!user || (isLeaving && !force)) return;
    const session = dispatch(currentSession());
    const failure = force ? undefined : await dispatch(sendAll(session));
    if (!session.isCurrent()) return;
    if (!force && hasUnsentData(getState())) dispatch(askToLoseData());
    // A server that doesn't know the user any more may lack the diary too: the forced log-in asks what becomes of it.
    else if (resultCodeOf(failure) !== ResultCode.loggedOut) await dispatch(leave());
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
