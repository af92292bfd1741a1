import type { NotificationEvent, PushMessage } from './NotificationService';

// What the browser twins of notifications, push and permissions share.

let listener: (event: NotificationEvent) => void = () => undefined;

export function setListener(next: typeof listener): void {
  listener = next;
}

export function currentPermission(): NotificationPermission {
  return 'Notification' in window ? Notification.permission : 'denied';
}

/** Pages on plain http, and some browsers, have no notifications at all. */
function takesNotifications(): boolean {
  if (!window.isSecureContext || !('Notification' in window)) return false;
  if (Notification.permission === 'granted') return true;
  try {
    // Without the permission it shows nothing. Browsers on phones throw: they take one only from a service worker.
    new Notification('');
    return true;
  } catch {
    return false;
  }
}

export const canNotify = takesNotifications();

/** Shows a notification, where the browser allows it. A click brings the tab to the front and counts as a tap. */
export function show(message: PushMessage, silent = false): Notification | undefined {
  if (currentPermission() !== 'granted') return undefined;
  try {
    const notification = new Notification(message.title ?? 'Brelvio', { body: message.message, silent });
    notification.addEventListener('click', () => {
      window.focus();
      notification.close();
      listener({ ...message, isTap: true });
    });
    return notification;
  } catch (error) {
    // Browsers on phones take notifications only from a service worker.
    console.warn('The browser did not show a notification', error);
    return undefined;
  }
}

/** A push message becomes a notification while the tab is hidden; otherwise the app tells of it itself. */
export function receivePush(message: PushMessage): void {
  const isShown = document.hidden && show(message);
  if (!isShown) listener({ ...message, isTap: false });
}
