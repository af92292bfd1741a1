import type { KeyValueStorage } from '../../platform/KeyValueStorage';
import { belongsTo, type Entry } from './entry';
import { patiently } from './patiently';

interface StoredTexts {
  readonly texts: ReadonlyMap<string, string>;
  /** Whether the storage gave all there is; the rest may be readable another time. */
  readonly isComplete: boolean;
}

/** All texts of the entry that the storage gives. */
export async function readTexts(entry: Entry, storage: KeyValueStorage): Promise<StoredTexts> {
  const texts = new Map<string, string>();
  async function read(keys: readonly string[]) {
    const values = await storage.getMany(keys);
    keys.forEach((key, index) => {
      const text = values[index];
      if (text != null) texts.set(key, text);
    });
  }

  let keys: string[];
  try {
    keys = (await patiently(() => storage.keys())).filter((key) => belongsTo(entry.key, key));
  } catch (error) {
    console.log('The storage does not tell what it holds', (error as Error).name);
    return { texts, isComplete: false };
  }
  if (keys.length === 0) return { texts, isComplete: true };
  try {
    await patiently(() => read(keys));
    return { texts, isComplete: true };
  } catch (error) {
    console.log('The storage does not give all of an entry', (error as Error).name);
    // One bad place on the disk must not cost what lies around it.
    const results = await Promise.allSettled(keys.map((key) => read([key])));
    return { texts, isComplete: results.every((result) => result.status === 'fulfilled') };
  }
}
