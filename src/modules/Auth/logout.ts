import { NOT_LOGGED_IN } from '@/core/server/failures';
import { sync } from '@/core/server/sync';
import type { AppDispatch, AppThunk } from '@/core/store/types';
import { Alert } from '@/shared/components';
import { hasUnsentData } from './hasUnsentData';
import type { AuthAction } from './model';
import { registerStoredPushToken } from './pushToken';
import { Auth } from './texts';

export function setLogoutAttemptFlag(waits: boolean): AuthAction {
  return { type: 'SET_LOGOUT_ATTEMPT_FLAG', payload: waits };
}

function leave(type: 'LOGOUT' | 'SYNC_FAILED_LOGOUT'): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type });
    void dispatch(registerStoredPushToken());
  };
}

/**
 * Removes the user's data from the device. Unless forced it first lets a sync send what is unsent, and the end
 * of that sync logs out. With nobody signed in it does nothing: such a diary exists nowhere else.
 */
export function logout(force = false, onSyncError?: (failure: unknown) => void): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    if (!state.auth.user) return;
    const isSyncing = state.sync.sync_in_progress;
    if (force || (!isSyncing && !hasUnsentData(state))) return dispatch(leave('LOGOUT'));

    dispatch(setLogoutAttemptFlag(true));
    if (isSyncing) return;
    await dispatch(sync()).catch((failure: unknown) => {
      const hasLeft = failure === NOT_LOGGED_IN && !getState().auth.user;
      if (!hasLeft) onSyncError?.(failure);
    });
  };
}

export function syncFailedLogout(): AppThunk<Promise<void>> {
  return leave('SYNC_FAILED_LOGOUT');
}

export function LogoutErrorAlert(dispatch: AppDispatch): void {
  Alert.alert(Auth.text('logout_sync_failed_title'), Auth.text('logout_sync_failed_message'), [
    {
      text: Auth.text('logout_sync_failed_force_logout_button'),
      style: 'destructive',
      onPress: () => void dispatch(logout(true)),
    },
    { text: Auth.text('logout_sync_failed_try_again_button'), onPress: () => void dispatch(logout(false)) },
    { text: Auth.text('logout_sync_failed_cancel_button'), style: 'cancel' },
  ]);
}
