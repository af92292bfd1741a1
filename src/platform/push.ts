import { addPushTokenListener, getDevicePushTokenAsync } from 'expo-notifications';
import type { PushMessage } from './NotificationService';

/** The address of this installation for push messages. Rejects in a build without push keys. */
export async function getPushToken(): Promise<string> {
  return String((await getDevicePushTokenAsync()).data);
}

/** The push service replaces a token now and then. */
export function onNewPushToken(listener: (token: string) => void): void {
  addPushTokenListener(({ data }) => listener(String(data)));
}

/** Does nothing: a phone gets its messages from the push service. */
export function pollForMessages(
  _fetchMessages: (token: string) => Promise<readonly PushMessage[]>,
): () => void {
  return () => undefined;
}
