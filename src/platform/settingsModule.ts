import { getCalendars } from 'expo-localization';
import { systemSettings } from './systemSettings';

/** The device's time zone, and the system pages where the user grants permissions. */
export const SettingsModule = {
  ...systemSettings,

  /** The zone's name in the time-zone database, such as "Europe/Berlin". */
  async getTimeZone(): Promise<string> {
    return getCalendars()[0].timeZone ?? '';
  },
};
