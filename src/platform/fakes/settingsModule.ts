import { datePatterns, formatReading, timePatterns } from '../dateFormats';
import type { SettingsModule as Real } from '../settingsModule';

export const deviceSettings = {
  timeZone: '',
  locale: 'en-US',
  uses24Hours: true,
  savesPower: false,
  /** The system pages that the app has opened. */
  opened: [] as string[],
};

const opens = (page: string) => async () => {
  deviceSettings.opened.push(page);
};

const localeOf = (setting: string) =>
  setting === 'default' ? deviceSettings.locale : setting.replace('-r', '-');

export const SettingsModule: typeof Real = {
  getTimeZone: async () => deviceSettings.timeZone,
  getDateFormats: async (setting) => ({
    dateFormats: datePatterns(localeOf(setting)),
    timeFormats: timePatterns(localeOf(setting), deviceSettings.uses24Hours),
  }),
  is24HoursUsed: async () => deviceSettings.uses24Hours,
  dateFormat: async (reading, dateStyle, timeStyle, setting) =>
    formatReading(reading, dateStyle, timeStyle, localeOf(setting), deviceSettings.uses24Hours),
  isPowerSaveMode: async () => deviceSettings.savesPower,
  openSettings: opens('app'),
  openNotificationsSettings: opens('notifications'),
  openPowerSettings: opens('power'),
};
