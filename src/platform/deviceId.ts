import { getAndroidId } from 'expo-application';

/** Tells this device from every other one; stays the same for as long as the app is installed. */
export function uniqueId(): string {
  return getAndroidId();
}
