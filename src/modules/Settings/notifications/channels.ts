import { getConfig } from '@/core/config/getConfig';
import type { NotificationChannel } from '@/platform/NotificationService';
import { alertModeText } from '../alertModeText';
import type { AlertMode } from '../model';
import { Settings } from '../texts';

/** Each pair of sound and vibration has a channel of its own, as Android lets only the channel decide. */
export function channelOf({ sound, vibration }: AlertMode): NotificationChannel {
  const name = Settings.text('notifications_reminder_channel_name');
  return {
    id: `${getConfig('BRV_NOTIFICATION_CHANNEL_ID')}${sound ? '' : '-no-sound'}${vibration ? '' : '-no-vibration'}`,
    // The system's settings list the channels by name.
    name: sound && vibration ? name : `${name} (${alertModeText({ sound, vibration })})`,
    description: Settings.text('notifications_reminder_channel_description'),
    sound,
    vibration,
  };
}

export function allChannels(): NotificationChannel[] {
  return [true, false].flatMap((sound) => [true, false].map((vibration) => channelOf({ sound, vibration })));
}
