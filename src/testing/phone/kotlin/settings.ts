/*
 * Answers the app's questions about the system's settings, with the network taken from its own
 * fake at the time of asking.
 */
import type { KotlinFake } from '../Phone';
import { network } from './network';

/** What the main activity has noted of the picture cropper. */
export const cropper = () => ({ hasFailed: false });

export const fake: KotlinFake = (phone) => ({
  BrelvioSettings: {
    isPowerSaveMode: async () => false,
    hasNetwork: async () => phone.memory(network).isConnected,
    // Reading the failure also clears it, so one failed crop is reported once; a second call gives
    // false.
    async takeCropperFailure() {
      const { hasFailed } = phone.memory(cropper);
      phone.memory(cropper).hasFailed = false;
      return hasFailed;
    },
    openNotificationsSettings: phone.noting('openNotificationsSettings'),
    openPowerSettings: phone.noting('openPowerSettings'),
  },
});
