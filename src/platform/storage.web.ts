import { clear, createStore, getMany, keys, promisifyRequest } from 'idb-keyval';
import type { KeyValueStorage } from './KeyValueStorage';

export function openStorage(name: string): KeyValueStorage {
  const store = createStore(`brelvio-${name}`, 'texts');
  return {
    keys: () => keys<string>(store),
    getMany: async (wanted) => {
      const values = await getMany<string>([...wanted], store);
      return values.map((value) => value ?? null);
    },
    write: (changes) =>
      store('readwrite', (texts) => {
        for (const [key, value] of changes) {
          if (value === null) texts.delete(key);
          else texts.put(value, key);
        }
        return promisifyRequest(texts.transaction);
      }),
    clear: () => clear(store),
  };
}
