import { getPermissionsAsync, PermissionStatus, requestPermissionsAsync } from 'expo-notifications';
import type { PermissionAnswer } from './NotificationService';

/** Whether notifications exist here at all. */
export const canNotify: boolean = true;

/** Whether the app can open the system's page on which notifications are allowed. */
export const hasSettingsPage: boolean = true;

/**
 * Whether the app may show notifications. The status covers both the permission of Android 13 and the switch
 * in the system's settings; the library's `granted` knows only the first.
 */
export async function checkPermissions(): Promise<boolean> {
  return (await getPermissionsAsync()).status === PermissionStatus.GRANTED;
}

/**
 * Shows the system's question. Before Android 13 there is none, and a "no" is always a block. Since then it is one only
 * if it was before the question and still is: the library also calls it a block when the user has closed the question
 * with "back", and the next question can then be refused for the first time.
 */
export async function requestPermissions(): Promise<PermissionAnswer> {
  const before = await getPermissionsAsync();
  const { status, granted, canAskAgain } = await requestPermissionsAsync();
  if (status === PermissionStatus.GRANTED) return 'granted';
  const isSwitchedOff = granted;
  return (before.canAskAgain || canAskAgain) && !isSwitchedOff ? 'denied' : 'blocked';
}
