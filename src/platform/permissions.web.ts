/*
 * Answers from the browser's permission, which is asked for only while undecided.
 */
import { canNotify, currentPermission } from './browserNotifications';
import type { PermissionAnswer } from './NotificationService';

export { canNotify };
export const hasSettingsPage: boolean = false;

export async function checkPermissions(): Promise<boolean> {
  return currentPermission() === 'granted';
}

/**
 * A question closed without an answer stays 'default', so it counts as 'denied' and can come
 * again.
 */
const answers = { granted: 'granted', default: 'denied', denied: 'blocked' } as const;

export async function requestPermissions(): Promise<PermissionAnswer> {
  const known = canNotify ? currentPermission() : 'denied';
  return answers[known === 'default' ? await Notification.requestPermission() : known];
}
