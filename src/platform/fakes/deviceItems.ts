import type { deviceItems as real } from '../deviceItems';

/** The stored device items; tests fill, read and clear them. */
export const items = new Map<string, string>();

export const deviceItems: typeof real = {
  getItem: async (key) => items.get(key) ?? null,
  setItem: async (key, value) => {
    items.set(key, value);
  },
  removeItem: async (key) => {
    items.delete(key);
  },
};
