/*
 * Answers from `deviceSettings`, which tests fill, and notes there which system pages were asked
 * for.
 */
import type { SettingsModule as Real } from '../settingsModule';

export const deviceSettings = {
  timeZone: '',
  savesPower: false,
  /** The system pages that the app has opened. */
  opened: [] as string[],
};

/**
 * Makes the function for one page; the page is noted when that function is called, in the order of
 * the calls.
 */
const opens = (page: string) => async () => {
  deviceSettings.opened.push(page);
};

export const SettingsModule: typeof Real = {
  getTimeZone: async () => deviceSettings.timeZone,
  isPowerSaveMode: async () => deviceSettings.savesPower,
  openSettings: opens('app'),
  openNotificationsSettings: opens('notifications'),
  openPowerSettings: opens('power'),
};
