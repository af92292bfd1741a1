import type { fileStorage as real } from '../fileStorage';

/** The files by their keys; tests fill and clear them. */
export const files = new Map<string, string>();

export const fileStorage: typeof real = { getItem: async (key) => files.get(key) ?? null };
