import { requireOptionalNativeModule } from 'expo';
import { Linking } from 'react-native';

interface NativeSettings {
  areNotificationsEnabled(): Promise<boolean>;
  canScheduleExactAlarms(): Promise<boolean>;
  isPowerSaveMode(): Promise<boolean>;
  openNotificationsSettings(): Promise<void>;
  openScheduleExactAlarmSettings(): Promise<void>;
  openPowerSettings(): Promise<void>;
}

/** An app shell without our module takes Android's default answers and opens the app's own page. */
const withoutModule: NativeSettings = {
  areNotificationsEnabled: () => Promise.resolve(true),
  canScheduleExactAlarms: () => Promise.resolve(true),
  isPowerSaveMode: () => Promise.resolve(false),
  openNotificationsSettings: () => Linking.openSettings(),
  openScheduleExactAlarmSettings: () => Linking.openSettings(),
  openPowerSettings: () => Linking.openSettings(),
};

const native = requireOptionalNativeModule<NativeSettings>('BrelvioSettings') ?? withoutModule;

export const systemSettings = {
  areNotificationsEnabled: () => native.areNotificationsEnabled(),
  canScheduleExactAlarms: () => native.canScheduleExactAlarms(),
  isPowerSaveMode: () => native.isPowerSaveMode(),
  openSettings: () => Linking.openSettings(),
  openNotificationsSettings: () => native.openNotificationsSettings(),
  openScheduleExactAlarmSettings: () => native.openScheduleExactAlarmSettings(),
  openPowerSettings: () => native.openPowerSettings(),
};
