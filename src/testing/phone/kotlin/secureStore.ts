/*
 * Keeps the app's secrets in the phone's memory, where they outlive a launch. A missing key reads
 * as null.
 */
import type { KotlinFake } from '../Phone';

export const secrets = () => new Map<string, string>();

export const fake: KotlinFake = (phone) => ({
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => phone.memory(secrets).get(key) ?? null,
    // The native method takes the value before the key.
    setValueWithKeyAsync: async (value: string, key: string) => void phone.memory(secrets).set(key, value),
  },
});
