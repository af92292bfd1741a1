import * as Notifications from 'expo-notifications';
import type { NotificationEvent, NotificationService } from './NotificationService';

/** The library has no tags, so a reminder is known by the start of its identifier. */
const reminderPrefix = 'reminder-';
const identifierOf = (id: number) => `${reminderPrefix}${id}`;
const vibrationPattern = [0, 300];

function isReminder({ request }: Notifications.Notification): boolean {
  return request.identifier.startsWith(reminderPrefix);
}

function eventOf(notification: Notifications.Notification, isTap: boolean): NotificationEvent {
  const { identifier, content } = notification.request;
  // The library takes a push message's id as its identifier.
  const messageId = isReminder(notification) ? {} : { 'gcm.message_id': identifier };
  return {
    isTap,
    title: content.title ?? undefined,
    message: content.body ?? undefined,
    data: { ...messageId, ...content.data },
  };
}

function listenToTaps(listener: (event: NotificationEvent) => void): void {
  let lastTap: string | undefined;
  const onTap = ({ notification }: Notifications.NotificationResponse) => {
    // The library keeps the last tap for whoever asks, also after it has sent it as an event.
    Notifications.clearLastNotificationResponse();
    const tap = `${notification.request.identifier} ${notification.date}`;
    if (tap !== lastTap) listener(eventOf(notification, true));
    lastTap = tap;
  };
  Notifications.addNotificationResponseReceivedListener(onTap);
  const launchTap = Notifications.getLastNotificationResponse();
  if (launchTap) onTap(launchTap);
}

export const notifications: NotificationService = {
  async createChannel({ id, name, description, sound, vibration }) {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      description,
      importance: Notifications.AndroidImportance.HIGH,
      enableVibrate: vibration,
      ...(vibration && { vibrationPattern }),
      // No key means the default sound; any text would be looked up as a file.
      ...(!sound && { sound: null }),
    });
  },

  async schedule({ id, time, title, body, channel, data }) {
    await Notifications.scheduleNotificationAsync({
      identifier: identifierOf(id),
      // Android 7 has no channels and reads sound and vibration here.
      content: {
        title,
        body,
        data,
        sound: channel.sound,
        ...(channel.vibration && { vibrate: vibrationPattern }),
      },
      trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date: time, channelId: channel.id },
    });
  },

  async cancelScheduled(except) {
    const kept = new Set([...except].map(identifierOf));
    const scheduled = await Notifications.getAllScheduledNotificationsAsync();
    await Promise.all(
      scheduled
        .filter(({ identifier }) => !kept.has(identifier))
        .map(({ identifier }) => Notifications.cancelScheduledNotificationAsync(identifier)),
    );
  },

  async dismissReminders() {
    const shown = await Notifications.getPresentedNotificationsAsync();
    await Promise.all(
      shown
        .filter(isReminder)
        .map(({ request }) => Notifications.dismissNotificationAsync(request.identifier)),
    );
  },

  listen(listener) {
    // In the foreground only what this handler allows is shown. The app tells of push messages itself.
    Notifications.setNotificationHandler({
      async handleNotification(notification) {
        const show = isReminder(notification);
        return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false };
      },
    });
    // The handler is never asked about a push message that holds only data.
    Notifications.addNotificationReceivedListener((notification) => {
      if (!isReminder(notification)) listener(eventOf(notification, false));
    });
    listenToTaps(listener);
  },
};
