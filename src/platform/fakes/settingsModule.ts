import { datePatterns, formatInstant, timePatterns } from '../dateFormats';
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
  dateFormat: async (instant, dateStyle, timeStyle, setting) =>
    formatInstant(Number(instant), dateStyle, timeStyle, localeOf(setting), deviceSettings.uses24Hours),
  isPowerSaveMode: async () => deviceSettings.savesPower,
  openSettings: opens('app'),
  openNotificationsSettings: opens('notifications'),
  openPowerSettings: opens('power'),
};
