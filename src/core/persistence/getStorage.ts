import type { KeyValueStorage } from '../../platform/KeyValueStorage';
import { openStorage } from '../../platform/storage';

let storage: KeyValueStorage | undefined;

/** The storage that all entries are written to. */
export function getStorage(): KeyValueStorage {
  storage ??= openStorage('state');
  return storage;
}
