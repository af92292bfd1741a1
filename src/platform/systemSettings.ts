import { requireOptionalNativeModule } from 'expo';
import { Linking } from 'react-native';

interface NativeSettings {
  isPowerSaveMode(): Promise<boolean>;
  hasNetwork(): Promise<boolean>;
  takeCropperFailure(): Promise<boolean>;
  openNotificationsSettings(): Promise<void>;
  openPowerSettings(): Promise<void>;
}

/** An app shell without our module takes Android's default answers and opens the app's own page. */
const withoutModule: NativeSettings = {
  isPowerSaveMode: () => Promise.resolve(false),
  hasNetwork: () => Promise.resolve(true),
  takeCropperFailure: () => Promise.resolve(false),
  openNotificationsSettings: () => Linking.openSettings(),
  openPowerSettings: () => Linking.openSettings(),
};

const native = requireOptionalNativeModule<NativeSettings>('BrelvioSettings') ?? withoutModule;

/** Whether the system lets the app use a network. */
export const hasNetwork = () => native.hasNetwork();

/** Whether the cropper has failed on a picture since this was last asked. */
export const takeCropperFailure = () => native.takeCropperFailure();

/** Whether the device saves power, and the system pages where the user changes that or grants permissions. */
export const systemSettings = {
  isPowerSaveMode: () => native.isPowerSaveMode(),
  openSettings: () => Linking.openSettings(),
  openNotificationsSettings: () => native.openNotificationsSettings(),
  openPowerSettings: () => native.openPowerSettings(),
};
