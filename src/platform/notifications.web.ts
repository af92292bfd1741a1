import { setListener, show } from './browserNotifications';
import type { NotificationService, ReminderNotification } from './NotificationService';

const scheduled = new Map<number, ReminderNotification>();
const shown: Notification[] = [];
const checkInterval = 1000;

function showDue(): void {
  for (const { id, time, title, body, channel, data } of scheduled.values()) {
    if (time > Date.now()) continue;
    scheduled.delete(id);
    const notification = show({ title, message: body, data }, !channel.sound);
    if (notification) shown.push(notification);
  }
}

/** Reminders come for as long as the tab is open. */
export const notifications: NotificationService = {
  createChannel: async () => undefined,
  schedule: async (reminder) => void scheduled.set(reminder.id, reminder),
  async cancelScheduled(except) {
    for (const id of scheduled.keys()) if (!except.has(id)) scheduled.delete(id);
  },
  dismissReminders: async () => shown.splice(0).forEach((notification) => notification.close()),
  listen(listener) {
    setListener(listener);
    // A timer for each reminder would stand still while the computer sleeps, and can't wait more than 24 days.
    setInterval(showDue, checkInterval);
  },
};
