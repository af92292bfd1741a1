/*
 * Reports that power saving is off, and opens no page: the three functions share one that does
 * nothing.
 */
import type { systemSettings as real } from '../systemSettings';

const open = async () => {};

export const systemSettings: typeof real = {
  isPowerSaveMode: async () => false,
  openSettings: open,
  openNotificationsSettings: open,
  openPowerSettings: open,
};
