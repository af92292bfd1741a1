/*
 * Describes one fixed phone, so that code which depends on the device behaves the same on each
 * run.
 */
import type { deviceFacts as real } from '../deviceFacts';

export const deviceFacts: typeof real = {
  applicationId: 'org.brelvio.diary',
  appVersion: '1.0.0',
  buildNumber: '3000',
  maker: 'Fairphone',
  model: 'Fairphone 5',
  modelId: 'FP5',
  systemVersion: '15',
  androidVersion: 15,
  platform: 'android',
  platformName: 'Android',
  isTablet: false,
  // `Date.UTC` counts months from 0, and its result doesn't depend on the computer's time zone.
  firstInstallationTime: () => Promise.resolve(Date.UTC(2024, 0, 1)),
};
