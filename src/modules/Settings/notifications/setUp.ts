import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { request } from '@/core/server/request';
import { getStore } from '@/core/store/getStore';
import type { AppThunk } from '@/core/store/types';
import { onForeground } from '@/platform/appState';
import { deviceItems } from '@/platform/deviceItems';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/NotificationService';
import { getPushToken, onNewPushToken, pollForMessages } from '@/platform/push';
import { allChannels } from './channels';
import { notificationHandler, type Surroundings } from './events';
import { refreshIfAllowed } from './refresh';

function storePushToken(token: string): void {
  deviceItems
    .setItem('pushToken', token)
    .catch((error: unknown) => console.warn('The push token could not be stored', error));
}

/** Creates the channels and fetches the push token. It can be called again at any time. */
export function configureNotifications(): void {
  Promise.all(allChannels().map((channel) => notifications.createChannel(channel))).catch((error: unknown) =>
    console.warn('A notification channel could not be created', error),
  );
  getPushToken().then(storePushToken, (error: unknown) =>
    console.log('The app runs without push messages', error),
  );
}

/** Once per run, before the state is restored, so that no tap is missed. */
export function listenToNotifications(followLink: Surroundings['followLink']): void {
  const getDiary = async () => (await getStore()).getState().records;
  notifications.listen(notificationHandler({ getDiary, followLink, now: () => Date.now() }));
  onNewPushToken(storePushToken);
}

/** Only an account gets messages. */
function fetchPushMessages(fcm_token: string): AppThunk<Promise<readonly PushMessage[]>> {
  return async (dispatch, getState) =>
    getState().auth.user ? dispatch(request('notificationsPollMessagesPost', { fcm_token })) : [];
}

let subscriptions: (() => void)[] = [];

/**
 * Refreshes the schedule now and whenever the app comes to the foreground. Listens also without the permission,
 * which the user can grant in the system's settings at any time. A browser also begins to ask for push messages.
 */
export function notificationsInit(): AppThunk<Promise<void>> {
  return (dispatch) => {
    subscriptions.forEach((unsubscribe) => unsubscribe());
    subscriptions = [
      onForeground(() => void dispatch(refreshIfAllowed())),
      pollForMessages((token) => dispatch(fetchPushMessages(token))),
    ];
    return dispatch(refreshIfAllowed());
  };
}

/** For a process that Android may have started without any screen, so that nothing has read the settings yet. */
export async function refreshInBackground(): Promise<void> {
  const { dispatch, getState } = await getStore();
  setAppLanguage(getState().settings.language ?? 'default');
  await dispatch(refreshIfAllowed());
}
