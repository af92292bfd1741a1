import type { Cipher } from '@/platform/Cipher';
import type { ItemReader, KeyValueStorage } from '@/platform/KeyValueStorage';
import { type Head, missingFrom, parseHead } from './head';
import { fieldOfKey, type Fields, type Partition } from './partition';
import { outdated, type Piece } from './pieces';
import { readTexts } from './readTexts';
import { retry } from './retry';
import { salvage } from './salvage';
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
  /** Needs rewriting: it came from a fallback or the older form, is unencrypted, or is partly damaged. */
  readonly isOutdated?: boolean;
}

export interface StoredPartition {
  /** Absent when the head doesn't tell it. */
  readonly version?: number;
  readonly fields: ReadonlyMap<string, StoredField>;
  /** The fields came from a fall-back storage. */
  readonly isFallback?: boolean;
  /** Every text that the storage gave, by its key. */
  readonly texts: ReadonlyMap<string, string>;
  /** The keys of texts that can't be used as they are. */
  readonly damaged: readonly string[];
  /** The keys of texts that may be readable another time. */
  readonly unread: readonly string[];
  /** The fields of which less was read than the head promises. */
  readonly missing: readonly string[];
}

export function valuesOf(fields: ReadonlyMap<string, StoredField>): Fields {
  return Object.fromEntries([...fields].map(([name, { value }]) => [name, value]));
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

interface ReadPiece extends Piece {
  readonly isOutdated: boolean;
}

function joinPieces(read: ReadPiece[]): StoredField {
  read.sort((one, other) => one.id - other.id);
  return {
    value: read.flatMap((piece) => piece.items),
    pieces: read.map((piece) => (piece.isOutdated ? outdated(piece) : piece)),
    isOutdated: read.some((piece) => piece.isOutdated),
  };
}

/** Adds the fields of the older form. Both forms are there when the app went on while the older was unreadable. */
function withOlderForm(fields: ReadonlyMap<string, StoredField>, state: Fields = {}) {
  const all = new Map(fields);
  for (const [name, value] of Object.entries(state)) {
    const newer = fields.get(name);
    if (!newer) all.set(name, { value, isOutdated: true });
    else if (Array.isArray(value) && Array.isArray(newer.value))
      all.set(name, { ...newer, value: [...value, ...newer.value], isOutdated: true });
  }
  return all;
}

async function parseTexts(
  partition: Partition,
  texts: ReadonlyMap<string, string>,
  cipher: Cipher | undefined,
) {
  let head: Head | undefined;
  const fields = new Map<string, StoredField>();
  const lists = new Map<string, ReadPiece[]>();
  const damaged: string[] = [];
  for (const [key, text] of texts) {
    const value = await parse(text, cipher);
    const isOutdated = cipher !== undefined && !isSealed(text);
    const { name, piece } = fieldOfKey(partition, key);
    if (key === partition.key) {
      head = parseHead(value);
      if (!head || (head.state && texts.size > 1)) damaged.push(key);
    } else if (piece === undefined) {
      if (value === undefined) damaged.push(key);
      else fields.set(name, { value, isOutdated });
    } else {
      const isWhole = Array.isArray(value);
      const items = isWhole ? value : salvage(text);
      if (!isWhole) damaged.push(key);
      if (!lists.has(name)) lists.set(name, []);
      if (isWhole || items.length > 0)
        lists.get(name)!.push({ id: piece, items, isOutdated: isOutdated || !isWhole });
    }
  }
  for (const [name, pieces] of lists) if (pieces.length > 0) fields.set(name, joinPieces(pieces));
  return { head, fields: withOlderForm(fields, head?.state), damaged };
}

async function readFallbacks(
  partition: Partition,
  cipher: Cipher | undefined,
  fallbacks: readonly ItemReader[],
) {
  for (const fallback of fallbacks) {
    try {
      const text = await retry(() => fallback.getItem(partition.key));
      const head = text === null ? undefined : parseHead(await parse(text, cipher));
      if (head)
        return { version: head.version, fields: withOlderForm(new Map(), head.state), isFallback: true };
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
  const { texts, failed } = await readTexts(partition, storage);
  if (texts.size === 0 && failed.length === 0) return undefined;
  const readable = new Map([...texts].filter(([, text]) => cipher || !isSealed(text)));
  const { head, fields, damaged } = await parseTexts(partition, readable, cipher);
  const unread = [...failed, ...[...texts.keys()].filter((key) => !readable.has(key))];
  const missing = head ? missingFrom(valuesOf(fields), head) : [];
  const isLost = fields.size === 0 && damaged.length + unread.length > 0;
  const fallback = isLost ? await readFallbacks(partition, cipher, fallbacks) : undefined;
  return { version: head?.version, fields, ...fallback, texts, damaged, unread, missing };
}
