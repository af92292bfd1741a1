import { requireOptionalNativeModule } from 'expo';
import { Linking } from 'react-native';

interface NativeSettings {
  isPowerSaveMode(): Promise<boolean>;
  openNotificationsSettings(): Promise<void>;
  openPowerSettings(): Promise<void>;
}

/** An app shell without our module takes Android's default answers and opens the app's own page. */
const withoutModule: NativeSettings = {
  isPowerSaveMode: () => Promise.resolve(false),
  openNotificationsSettings: () => Linking.openSettings(),
  openPowerSettings: () => Linking.openSettings(),
};

const native = requireOptionalNativeModule<NativeSettings>('BrelvioSettings') ?? withoutModule;

export const systemSettings = {
  isPowerSaveMode: () => native.isPowerSaveMode(),
  openSettings: () => Linking.openSettings(),
  openNotificationsSettings: () => native.openNotificationsSettings(),
  openPowerSettings: () => native.openPowerSettings(),
};
