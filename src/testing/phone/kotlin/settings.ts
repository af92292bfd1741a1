import type { KotlinFake } from '../Phone';

export const fake: KotlinFake = (phone) => ({
  BrelvioSettings: {
    areNotificationsEnabled: async () => true,
    canScheduleExactAlarms: async () => true,
    isPowerSaveMode: async () => false,
    openNotificationsSettings: phone.noting('openNotificationsSettings'),
    openScheduleExactAlarmSettings: phone.noting('openScheduleExactAlarmSettings'),
    openPowerSettings: phone.noting('openPowerSettings'),
  },
});
