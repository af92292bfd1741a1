async function noSettingsPage(): Promise<void> {
  throw new Error('A web page cannot open the settings of its browser');
}

export const systemSettings = {
  areNotificationsEnabled: async () => 'Notification' in window && Notification.permission === 'granted',
  canScheduleExactAlarms: async () => true,
  isPowerSaveMode: async () => false,
  openSettings: noSettingsPage,
  openNotificationsSettings: noSettingsPage,
  openScheduleExactAlarmSettings: noSettingsPage,
  openPowerSettings: noSettingsPage,
};
