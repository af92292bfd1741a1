import { deviceFacts } from '@/platform/deviceFacts';
import { uniqueId } from '@/platform/deviceId';
import { getConfig } from '../config/getConfig';

/** The ending tells the server the platform of the build. */
export function getDeviceId(): string {
  return uniqueId() + getConfig('BRV_DEVICE_ID_SUFFIX');
}

export function getDeviceDetails(): string {
  const { maker, model, systemVersion } = deviceFacts;
  return `BRAND:${maker},DEVICE:${model},VERSION:${systemVersion}`;
}
