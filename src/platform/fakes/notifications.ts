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
  schedule: async (reminder) => void notificationCenter.scheduled.push(reminder),
  async cancelScheduled() {
    notificationCenter.scheduled = [];
  },
  dismissReminders: async () => undefined,
  listen(listener) {
    notificationCenter.send = listener;
  },
};
