/*
 * Records channels and reminders in `notificationCenter` instead of showing them, and lets a test
 * play the system's events through `send`.
 */
import type {
  NotificationChannel,
  NotificationEvent,
  NotificationService,
  ReminderNotification,
} from '../NotificationService';

export const notificationCenter = {
  channels: new Map<string, NotificationChannel>(),
  scheduled: [] as ReminderNotification[],
  /** Hands a tap or a push message to the app. */
  send: (_event: NotificationEvent): void => undefined,
};

export const notifications: NotificationService = {
  createChannel: async (channel) => void notificationCenter.channels.set(channel.id, channel),
  async schedule(reminder) {
    // A reminder with a known id replaces the former one and moves to the end of the list.
    const others = notificationCenter.scheduled.filter(({ id }) => id !== reminder.id);
    notificationCenter.scheduled = [...others, reminder];
  },
  async cancelScheduled(except) {
    // Keeps the reminders whose ids are in `except`; an empty set cancels them all.
    notificationCenter.scheduled = notificationCenter.scheduled.filter(({ id }) => except.has(id));
  },
  dismissReminders: async () => undefined,
  listen(listener) {
    // One listener at a time: a later one takes the place of the former.
    notificationCenter.send = listener;
  },
};
