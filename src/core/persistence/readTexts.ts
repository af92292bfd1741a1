import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { belongsTo, type Partition } from './partition';
import { retry } from './retry';

interface StoredTexts {
  readonly texts: ReadonlyMap<string, string>;
  /** The keys that the storage failed on; the partition's own key when it doesn't tell which there are. */
  readonly failed: readonly string[];
}

/** Reads all texts of the partition that are readable. */
export async function readTexts(partition: Partition, storage: KeyValueStorage): Promise<StoredTexts> {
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
    keys = (await retry(() => storage.keys())).filter((key) => belongsTo(partition.key, key));
  } catch (error) {
    console.log('The storage does not tell what it holds', (error as Error).name);
    return { texts, failed: [partition.key] };
  }
  if (keys.length === 0) return { texts, failed: [] };
  try {
    await retry(() => read(keys));
    return { texts, failed: [] };
  } catch (error) {
    console.log('The storage does not give all of a partition', (error as Error).name);
    // Read key by key, so that one unreadable text doesn't lose the others.
    const results = await Promise.allSettled(keys.map((key) => read([key])));
    return { texts, failed: keys.filter((_, index) => results[index]!.status === 'rejected') };
  }
}
