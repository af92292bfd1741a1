import type { ItemReader } from './KeyValueStorage';

/** Browsers keep no files for the app. */
export const fileStorage: ItemReader = { getItem: async () => null };
