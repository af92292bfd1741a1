import { File, Paths } from 'expo-file-system';
import type { ItemReader } from './KeyValueStorage';

/** What an older app may have left in files; nothing is ever written there. */
export const fileStorage: ItemReader = {
  async getItem(key) {
    const file = new File(Paths.document, 'state', encodeURIComponent(key));
    return file.exists ? file.text() : null;
  },
};
