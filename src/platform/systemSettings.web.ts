/** Asked only while the browser says that it is online. */
export const hasNetwork = async () => true;

/** The browser edition has no cropper. */
export const takeCropperFailure = async () => false;

async function noSettingsPage(): Promise<void> {
  throw new Error('A web page cannot open the settings of its browser');
}

export const systemSettings = {
  isPowerSaveMode: async () => false,
  openSettings: noSettingsPage,
  openNotificationsSettings: noSettingsPage,
  openPowerSettings: noSettingsPage,
};
