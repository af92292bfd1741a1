import type { AppThunk } from '@/core/store/types';
import { authFlush } from './login';
import { registerStoredPushToken } from './pushToken';
import { unsendDiary } from './unsendDiary';

/**
 * Signs the user out, but leaves the diary on the device, without an owner: the next account that logs in gets all
 * of it. The old one may be gone, and every other copy with it.
 */
export function keepDiary(): AppThunk {
  return (dispatch, getState) => {
    const { auth, sync } = getState();
    if (!auth.user && sync.owner_id === undefined) return;
    dispatch(unsendDiary());
    dispatch(authFlush());
    void dispatch(registerStoredPushToken());
  };
}
