import * as Application from 'expo-application';
import * as Device from 'expo-device';

/** What the device and the installed app say of themselves; none of it changes during a run. */
export const deviceFacts = {
  applicationId: Application.applicationId ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  maker: Device.manufacturer ?? '',
  model: Device.modelName ?? '',
  /** The maker's short name for the model. */
  modelId: Device.designName ?? '',
  systemVersion: Device.osVersion ?? '',
  /** The major version, by whose rules the app behaves. */
  androidVersion: Number.parseInt(Device.osVersion ?? '', 10),
  /** The word that the server and stored data know. */
  platform: 'android',
  /** The platform's name for people. */
  platformName: 'Android',
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
  async firstInstallationTime(): Promise<number> {
    return (await Application.getInstallationTimeAsync()).getTime();
  },
};
