import { request } from '@/core/server/request';
import type { AppThunk } from '@/core/store/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { deviceItems } from '@/platform/deviceItems';

/** Tells the server where to push. An anonymous registration detaches the token from its account. */
function registerPushToken(fcm_token: string, authenticated: boolean): AppThunk<Promise<unknown>> {
  const name = authenticated
    ? 'notificationsRegisterFcmTokenPost'
    : 'notificationsRegisterAnonymousFcmTokenPost';
  return request(name, { fcm_token, type: deviceFacts.platform });
}

/** Registers the device's token for whoever is signed in. Never rejects: the next start tries again. */
export function registerStoredPushToken(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      const token = await deviceItems.getItem('pushToken');
      if (token) await dispatch(registerPushToken(token, Boolean(getState().auth.user)));
    } catch (error) {
      console.warn('The push token could not be registered', String(error));
    }
  };
}
