/*
 * Reports the permission as 1 or 0 and the enabled reminders out of all, such as "2/3", or "0/0"
 * without a list.
 */
import { trackNotificationSettings } from '@/core/reporting/tracking';
import type { Reminder } from './model';

export function trackReminders(isAllowed: boolean, reminders: readonly Reminder[] = []): void {
  const enabled = reminders.filter((reminder) => reminder.enabled);
  trackNotificationSettings(isAllowed ? 1 : 0, `${enabled.length}/${reminders.length}`);
}
