import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { canNotify } from './browserNotifications';

const { version, extra } = Constants.expoConfig ?? {};

/** Browsers have no install time, so the app's first start is used. */
function firstStart(): number | undefined {
  const key = 'firstStart';
  try {
    const known = Number(localStorage.getItem(key));
    if (known > 0) return known;
    const now = Date.now();
    localStorage.setItem(key, String(now));
    return now;
  } catch (error) {
    console.log('The browser keeps no first start time', error);
    return undefined;
  }
}

const installed = firstStart();

export const deviceFacts = {
  applicationId: String(extra?.applicationId ?? ''),
  appVersion: version ?? '',
  buildNumber: String(extra?.buildNumber ?? ''),
  maker: Device.manufacturer ?? '',
  model: Device.modelName ?? Device.osName ?? '',
  modelId: '',
  systemVersion: Device.osVersion ?? '',
  // Like Android 13, a browser asks before an app may notify. One without notifications has nothing to ask.
  androidVersion: canNotify ? 13 : 12,
  // The browser calls itself what texts, server and stored data expect.
  platform: 'android',
  platformName: 'Android',
  isTablet: Math.min(window.innerWidth, window.innerHeight) >= 600,
  async firstInstallationTime(): Promise<number> {
    if (installed === undefined) throw new Error('The first start time is unknown');
    return installed;
  },
};
