/*
 * Keeps each storage in a map in memory; `disks` holds these maps by name, so tests can look
 * inside.
 */
import type { KeyValueStorage } from '../KeyValueStorage';
import type * as real from '../storage';

export function memoryStorage(texts = new Map<string, string>()): KeyValueStorage {
  return {
    keys: async () => [...texts.keys()].sort(),
    // Answers in the order of the keys asked for, with null for a missing one.
    getMany: async (keys) => keys.map((key) => texts.get(key) ?? null),
    write: async (changes) => {
      for (const [key, value] of changes) {
        // Null deletes the key, while an empty text is stored like any other.
        if (value === null) texts.delete(key);
        else texts.set(key, value);
      }
    },
    clear: async () => texts.clear(),
  };
}

/** The contents of each storage, by its name; tests fill, read and clear them. */
export const disks = new Map<string, Map<string, string>>();

export const openStorage: typeof real.openStorage = (name) => {
  const texts = disks.get(name) ?? new Map<string, string>();
  // Opening a name again finds the same map, as after a restart of the app. After `disks` is
  // cleared, storages opened earlier still use their old maps.
  disks.set(name, texts);
  return memoryStorage(texts);
};
