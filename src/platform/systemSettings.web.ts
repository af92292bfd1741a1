async function noSettingsPage(): Promise<void> {
  throw new Error('A web page cannot open the settings of its browser');
}

export const systemSettings = {
  isPowerSaveMode: async () => false,
  openSettings: noSettingsPage,
  openNotificationsSettings: noSettingsPage,
  openPowerSettings: noSettingsPage,
};
