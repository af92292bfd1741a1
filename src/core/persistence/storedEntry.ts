import type { Cipher } from '../../platform/Cipher';
import type { ItemReader, KeyValueStorage } from '../../platform/KeyValueStorage';
import type { Entry, Fields } from './entry';
import { patiently } from './patiently';
import type { Piece } from './pieces';
import { readTexts } from './readTexts';
import { isSealed, unseal } from './sealing';

export interface Storages {
  readonly storage: KeyValueStorage;
  /** Only read, and only when nothing of an entry can be read from the storage. */
  readonly fallbacks: readonly ItemReader[];
}

export interface StoredField {
  readonly value: unknown;
  /** A list lies in pieces, anything else in one text. */
  readonly pieces?: readonly Piece[];
  /** Lies in a form that is to be written anew: elsewhere, in one text with others, or in clear. */
  readonly isOutdated?: boolean;
}

interface Content {
  readonly version?: number;
  readonly fields: ReadonlyMap<string, StoredField>;
}

export interface StoredEntry extends Content {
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

/** An entry in one text, `{ version, state }`. Where the fields have texts of their own, only the version is there. */
function parseWhole(value: unknown): Content | undefined {
  if (!isObject(value) || !isObject(value.state ?? {})) return undefined;
  const fields = Object.entries(value.state ?? {});
  return {
    version: typeof value.version === 'number' ? value.version : undefined,
    fields: new Map(fields.map(([name, content]) => [name, { value: content, isOutdated: true }])),
  };
}

async function parseTexts(entry: Entry, texts: ReadonlyMap<string, string>, cipher: Cipher | undefined) {
  let whole: Content | undefined;
  const fields = new Map<string, StoredField>();
  const lists = new Map<string, Piece[]>();
  const damaged: string[] = [];
  for (const [key, text] of texts) {
    const value = await parse(text, cipher);
    const isOutdated = cipher !== undefined && !isSealed(text);
    const [name = '', piece] = key.slice(entry.key.length + 1).split('/');
    if (key === entry.key) {
      whole = parseWhole(value);
      if (!whole) damaged.push(key);
    } else if (piece !== undefined && Array.isArray(value)) {
      const pieces = lists.get(name) ?? [];
      pieces.push({ id: Number(piece), items: value });
      lists.set(name, pieces);
      fields.set(name, { value: undefined, isOutdated });
    } else if (piece === undefined && (entry.slice ? value !== undefined : isObject(value))) {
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

async function readFallbacks(entry: Entry, cipher: Cipher | undefined, fallbacks: readonly ItemReader[]) {
  for (const fallback of fallbacks) {
    try {
      const text = await patiently(() => fallback.getItem(entry.key));
      const content = text === null ? undefined : parseWhole(await parse(text, cipher));
      if (content) return content;
    } catch (error) {
      console.log('A fall-back storage failed', (error as Error).name);
    }
  }
  return undefined;
}

/** What is stored of an entry, or nothing. */
export async function getStoredStateWithFallback(
  entry: Entry,
  cipher: Cipher | undefined,
  { storage, fallbacks }: Storages,
): Promise<StoredEntry | undefined> {
  const { texts, isComplete } = await readTexts(entry, storage);
  if (texts.size === 0 && isComplete) return undefined;
  const readable = new Map([...texts].filter(([, text]) => cipher || !isSealed(text)));
  const { damaged, ...content } = await parseTexts(entry, readable, cipher);
  const isPartlyUnread = !isComplete || readable.size < texts.size;
  const isLost = content.fields.size === 0 && (damaged.length > 0 || isPartlyUnread);
  const fallback = isLost ? await readFallbacks(entry, cipher, fallbacks) : undefined;
  return { ...(fallback ?? content), texts, damaged, isPartlyUnread };
}
