import { receivePush } from './browserNotifications';
import type { PushMessage } from './NotificationService';
import { randomHex } from './randomHex';

const key = 'pushToken';
const pollInterval = 5000;

/** A browser makes its token itself. Whoever knows it can read its messages, so it is long and random. */
export async function getPushToken(): Promise<string> {
  const token = localStorage.getItem(key) ?? `browser-${randomHex(16)}`;
  localStorage.setItem(key, token);
  return token;
}

export function onNewPushToken(_listener: (token: string) => void): void {}

/** No push service reaches a browser, so it asks for its messages until the returned function is called. */
export function pollForMessages(
  fetchMessages: (token: string) => Promise<readonly PushMessage[]>,
): () => void {
  const poll = async () => (await fetchMessages(await getPushToken())).forEach(receivePush);
  const timer = setInterval(
    () => poll().catch((error: unknown) => console.log('No push messages this time', String(error))),
    pollInterval,
  );
  return () => clearInterval(timer);
}
