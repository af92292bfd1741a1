/*
 * Plays the system's permission question: a test sets the current state and the user's next
 * answer, and both functions work on that shared object.
 */
import type { PermissionAnswer } from '../NotificationService';
import type * as real from '../permissions';

export const notificationPermission = {
  granted: true,
  /** What the user answers when asked. */
  answer: 'granted' as PermissionAnswer,
};

export const canNotify: typeof real.canNotify = true;
export const hasSettingsPage: typeof real.hasSettingsPage = true;

export const checkPermissions: typeof real.checkPermissions = async () => notificationPermission.granted;

export const requestPermissions: typeof real.requestPermissions = async () => {
  // Any answer but "granted" also takes away a permission held before, so a later check agrees
  // with the answer.
  notificationPermission.granted = notificationPermission.answer === 'granted';
  return notificationPermission.answer;
};
