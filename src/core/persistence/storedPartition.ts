import type { Cipher } from '@/platform/Cipher';
import type { ItemReader, KeyValueStorage } from '@/platform/KeyValueStorage';
import type { Partition, Fields } from './partition';
import { retry } from './retry';
import type { Piece } from './pieces';
import { readTexts } from './readTexts';
import { isSealed, unseal } from './sealing';

export interface Storages {
  readonly storage: KeyValueStorage;
  /** Read-only; used when a partition is damaged or unreadable and none of its fields could be read. */
  readonly fallbacks: readonly ItemReader[];
}

export interface StoredField {
  readonly value: unknown;
  /** A list is stored in pieces, anything else as one text. */
  readonly pieces?: readonly Piece[];
  /** Needs rewriting: it came from a fallback, from one text with other fields, or is unencrypted. */
  readonly isOutdated?: boolean;
}

interface Content {
  readonly version?: number;
  readonly fields: ReadonlyMap<string, StoredField>;
}

export interface StoredPartition extends Content {
  /** Every text that the storage gave, by its key. */
  readonly texts: ReadonlyMap<string, string>;
  readonly damaged: readonly string[];
  /** Whether there is more that could be read another time. */
  readonly isPartlyUnread: boolean;
}

function isObject(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The value of a text; undefined when the text is damaged. */
async function parse(text: string, cipher: Cipher | undefined): Promise<unknown> {
  try {
    return JSON.parse(cipher && isSealed(text) ? await unseal(text, cipher) : text);
  } catch (error) {
    console.log('A stored text is damaged', (error as Error).name);
    return undefined;
  }
}

/** Parses a partition's head, `{ version }`, or the older single-text form, `{ version, state }`. */
function parseWhole(value: unknown): Content | undefined {
  if (!isObject(value) || !isObject(value.state ?? {})) return undefined;
  const fields = Object.entries(value.state ?? {});
  return {
    version: typeof value.version === 'number' ? value.version : undefined,
    fields: new Map(fields.map(([name, content]) => [name, { value: content, isOutdated: true }])),
  };
}

async function parseTexts(
  partition: Partition,
  texts: ReadonlyMap<string, string>,
  cipher: Cipher | undefined,
) {
  let whole: Content | undefined;
  const fields = new Map<string, StoredField>();
  const lists = new Map<string, Piece[]>();
  const damaged: string[] = [];
  for (const [key, text] of texts) {
    const value = await parse(text, cipher);
    const isOutdated = cipher !== undefined && !isSealed(text);
    const [name = '', piece] = key.slice(partition.key.length + 1).split('/');
    if (key === partition.key) {
      whole = parseWhole(value);
      if (!whole) damaged.push(key);
    } else if (piece !== undefined && Array.isArray(value)) {
      const pieces = lists.get(name) ?? [];
      pieces.push({ id: Number(piece), items: value });
      lists.set(name, pieces);
      fields.set(name, { value: undefined, isOutdated });
    } else if (piece === undefined && (partition.slice ? value !== undefined : isObject(value))) {
      fields.set(name, { value, isOutdated });
    } else {
      damaged.push(key);
    }
  }
  for (const [name, pieces] of lists) {
    pieces.sort((one, other) => one.id - other.id);
    fields.set(name, { ...fields.get(name), pieces, value: pieces.flatMap((piece) => piece.items) });
  }
  return { version: whole?.version, fields: new Map([...(whole?.fields ?? []), ...fields]), damaged };
}

async function readFallbacks(
  partition: Partition,
  cipher: Cipher | undefined,
  fallbacks: readonly ItemReader[],
) {
  for (const fallback of fallbacks) {
    try {
      const text = await retry(() => fallback.getItem(partition.key));
      const content = text === null ? undefined : parseWhole(await parse(text, cipher));
      if (content) return content;
    } catch (error) {
      console.log('A fall-back storage failed', (error as Error).name);
    }
  }
  return undefined;
}

/** Reads a partition; undefined when nothing is stored. */
export async function getStoredStateWithFallback(
  partition: Partition,
  cipher: Cipher | undefined,
  { storage, fallbacks }: Storages,
): Promise<StoredPartition | undefined> {
  const { texts, isComplete } = await readTexts(partition, storage);
  if (texts.size === 0 && isComplete) return undefined;
  const readable = new Map([...texts].filter(([, text]) => cipher || !isSealed(text)));
  const { damaged, ...content } = await parseTexts(partition, readable, cipher);
  const isPartlyUnread = !isComplete || readable.size < texts.size;
  const isLost = content.fields.size === 0 && (damaged.length > 0 || isPartlyUnread);
  const fallback = isLost ? await readFallbacks(partition, cipher, fallbacks) : undefined;
  return { ...(fallback ?? content), texts, damaged, isPartlyUnread };
}
