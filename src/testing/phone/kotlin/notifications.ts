/*
 * Plays Android's side of notifications: the permission, the channels, the waiting alarms, the
 * notifications on show and the last one answered. All of it lies in the phone's memory, so alarms
 * and channels survive a new launch, as they survive the end of a process. A channel has to be set
 * before an alarm can use it. Time sets off nothing here: an alarm stays in `alarms` until it is
 * cancelled or replaced, and `shown` is a list of its own.
 */
import type { KotlinFake } from '../Phone';
import { RuntimePermission } from '../RuntimePermission';

interface Content {
  readonly title: string;
  readonly body: string;
  readonly data: object;
  readonly sound: boolean;
  readonly vibrate?: number[];
}

interface Alarm {
  readonly identifier: string;
  readonly content: Content;
  readonly trigger: { readonly type: 'date'; readonly timestamp: number; readonly channelId: string };
}

/** What Android keeps of the app's notifications. */
export const notificationManager = () => ({
  permission: new RuntimePermission(true),
  /** Null in a build without push keys. */
  pushToken: null as string | null,
  channels: new Map<string, { sound?: string | null; enableVibrate: boolean }>(),
  alarms: new Map<string, Alarm>(),
  shown: [] as Alarm[],
  lastResponse: null as object | null,
});

/** A notification as the Kotlin side serializes it: the data travels as a text. */
export function serialized({ identifier, content: { title, body, data }, trigger }: Alarm) {
  // The data becomes JSON text under `dataString`, so whatever JSON can't hold, such as an
  // undefined value, is lost on the way. Sound and vibration are left out.
  const content = { title, body, dataString: JSON.stringify(data) };
  return { date: trigger.timestamp, request: { identifier, content, trigger } };
}

/**
 * Satisfies code that subscribes to a native module; no event is ever sent through it.
 */
const emitter = { addListener() {}, removeListeners() {} };

export const fake: KotlinFake = (phone) => {
  const system = phone.memory(notificationManager);
  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => system.permission.get(),
      requestPermissionsAsync: async () => system.permission.request(),
    },
    ExpoNotificationChannelManager: {
      async setNotificationChannelAsync(id: string, channel: { enableVibrate: boolean }) {
        // A channel that exists keeps its first settings, as on Android: setting the same id again
        // with another sound or vibration changes nothing. Another sound takes a channel with a
        // new id.
        if (!system.channels.has(id)) system.channels.set(id, channel);
      },
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(identifier: string, content: Content, trigger: Alarm['trigger']) {
        // The library would take a channel of its own, which makes a sound whatever the user has chosen.
        if (!system.channels.has(trigger.channelId)) throw new Error(`No channel ${trigger.channelId}`);
        // The old alarm goes first, so scheduling an identifier again for a time that has passed
        // leaves no alarm at all. One for exactly now is still kept.
        system.alarms.delete(identifier);
        if (trigger.timestamp >= Date.now()) system.alarms.set(identifier, { identifier, content, trigger });
        return identifier;
      },
      // Gives the requests alone, without the `date` that notifications on show carry around them.
      getAllScheduledNotificationsAsync: async () =>
        [...system.alarms.values()].map((alarm) => serialized(alarm).request),
      cancelScheduledNotificationAsync: async (identifier: string) => void system.alarms.delete(identifier),
    },
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () => system.shown.map(serialized),
      async dismissNotificationAsync(identifier: string) {
        system.shown = system.shown.filter((shown) => shown.identifier !== identifier);
      },
    },
    ExpoNotificationsEmitter: {
      ...emitter,
      getLastNotificationResponse: () => system.lastResponse,
      // Until this is called, the same response is given again, even after a new launch.
      clearLastNotificationResponse() {
        system.lastResponse = null;
      },
    },
    ExpoNotificationsHandlerModule: {
      ...emitter,
      handleNotificationAsync: phone.noting('handleNotification'),
    },
    ExpoPushTokenManager: {
      ...emitter,
      async getDevicePushTokenAsync() {
        if (system.pushToken === null) throw new Error('Default FirebaseApp is not initialized');
        return system.pushToken;
      },
    },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoBackgroundNotificationTasksModule: {},
    ExpoBadgeModule: {},
    ExpoNotificationCategoriesModule: {},
    ExpoNotificationChannelGroupManager: {},
    ExpoTopicSubscriptionModule: {},
  };
};
