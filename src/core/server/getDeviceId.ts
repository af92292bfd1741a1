import { uniqueId } from '@/platform/deviceId';

/** The ending tells the server the platform of the build. */
export function getDeviceId(): string {
  return `${uniqueId()}_android`;
}
