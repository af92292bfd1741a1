/** From Android 8 on, the channel decides how its notifications sound and vibrate. */
export interface NotificationChannel {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly sound: boolean;
  readonly vibration: boolean;
}

export interface ReminderNotification {
  readonly id: number;
  /** Milliseconds since the epoch. */
  readonly time: number;
  readonly title: string;
  readonly body: string;
  readonly channel: NotificationChannel;
  /** Comes back in the event of a tap. */
  readonly data: Readonly<Record<string, string>>;
}

export interface PushMessage {
  readonly title?: string;
  readonly message?: string;
  /** As the sender wrote it: unchecked. */
  readonly data: Readonly<Record<string, unknown>>;
}

/** A tap on any notification, or a push message that came while the app was in the foreground. */
export interface NotificationEvent extends PushMessage {
  readonly isTap: boolean;
}

export interface NotificationService {
  /** Of a channel that exists, only the name and the description change. */
  createChannel(channel: NotificationChannel): Promise<void>;
  /** Replaces a scheduled reminder with the same id. */
  schedule(reminder: ReminderNotification): Promise<void>;
  /** Cancels what is scheduled, but for the reminders with these ids. */
  cancelScheduled(except: ReadonlySet<number>): Promise<void>;
  /** Removes the reminders that are still shown. Push messages stay. */
  dismissReminders(): Promise<void>;
  /** Called once per run. The tap that launched the app is the first event. */
  listen(listener: (event: NotificationEvent) => void): void;
}

/** "blocked": the system no longer asks; the user can only allow it in the settings. */
export type PermissionAnswer = 'granted' | 'denied' | 'blocked';
