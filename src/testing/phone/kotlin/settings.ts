import type { KotlinFake } from '../Phone';

export const fake: KotlinFake = (phone) => ({
  BrelvioSettings: {
    isPowerSaveMode: async () => false,
    openNotificationsSettings: phone.noting('openNotificationsSettings'),
    openPowerSettings: phone.noting('openPowerSettings'),
  },
});
