import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { headText } from './head';
import { fieldsOf, isStored, type State } from './partition';
import { recut } from './pieces';
import { retry } from './retry';
import type { Saved, SavedField } from './saved';
import { isSealed, seal } from './sealing';

/** What to write under which key; null removes a text. */
export type Texts = Map<string, string | null>;

interface Surroundings {
  readonly storage: KeyValueStorage;
  readonly now: () => number;
  /** Keys whose texts are not in the state: they are set aside before they are replaced or removed. */
  readonly unread: ReadonlySet<string>;
}

/** The field as it will be stored, and the texts that have to change for it. */
function saveField(
  path: string,
  before: SavedField | undefined,
  value: unknown,
  unread: ReadonlySet<string>,
) {
  const texts: Texts = new Map();
  const old = new Set(before?.pieces);
  for (const piece of old) texts.set(`${path}/${piece.id}`, null);
  if (!Array.isArray(value)) {
    texts.set(path, JSON.stringify(value) ?? null);
    return { field: { value }, texts };
  }

  const unreadPieces = [...unread].filter((key) => key.startsWith(`${path}/`));
  const hasStandIn = before?.isStandIn ? (before.value as unknown[] | undefined)?.length : old.size === 0;
  // A default or fall-back list replaces the unread pieces; otherwise old and new pieces are both kept.
  if (hasStandIn) unreadPieces.forEach((key) => texts.set(key, null));
  const occupied = unreadPieces.map((key) => Number(key.slice(path.length + 1)));
  const pieces = recut(before?.pieces ?? [], value, occupied);
  for (const piece of pieces) {
    if (old.has(piece)) texts.delete(`${path}/${piece.id}`);
    else texts.set(`${path}/${piece.id}`, JSON.stringify(piece.items));
  }
  if (before && !before.pieces) texts.set(path, null);
  return { field: { value, pieces }, texts };
}

function changedFields({ partition, fields }: Saved, state: State, unread: ReadonlySet<string>) {
  const current = fieldsOf(partition, state);
  const names = new Set([
    ...fields.keys(),
    ...Object.keys(current).filter((name) => isStored(partition, name)),
  ]);
  const texts: Texts = new Map();
  const after = new Map(fields);
  for (const name of names) {
    const before = fields.get(name);
    if (before ? before.value === current[name] : current[name] === undefined) continue;
    const saved = saveField(`${partition.key}/${name}`, before, current[name], unread);
    saved.texts.forEach((text, key) => texts.set(key, text));
    after.set(name, saved.field);
  }
  return { texts, fields: after };
}

function storedValues(fields: Saved['fields']) {
  const stored = [...fields].filter(([, { value, isStandIn }]) => value !== undefined && !isStandIn);
  return Object.fromEntries(stored.map(([name, { value }]) => [name, value]));
}

/** The writes that bring the stored partition up to date with the state. */
export async function changesOf(saved: Saved, state: State, { storage, now, unread }: Surroundings) {
  const { partition, cipher, unusable } = saved;
  const { texts: changed, fields } = changedFields(saved, state, unread);
  if (partition.cipher && !cipher) {
    if (changed.size === 0) return { texts: changed, saved };
    // Without a key nothing can be written, so remove the stored texts, which are now out of date.
    const texts: Texts = new Map(saved.keys.map((key) => [key, null]));
    return { texts, saved: { ...saved, fields, keys: [] } };
  }

  const protect = async (text: string) => (cipher && !isSealed(text) ? seal(text, cipher) : text);
  const texts: Texts = new Map([...unusable.keys()].map((key) => [key, null]));
  for (const [key, text] of changed) texts.set(key, text === null ? null : await protect(text));

  // An unread head stays: it may hold a whole diary in the older form.
  const head = unread.has(partition.key) ? undefined : headText(saved.version, storedValues(fields));
  if (head !== undefined && (head !== saved.head || texts.has(partition.key))) texts.set(partition.key, head);

  const aside = new Map(unusable);
  for (const [key, text] of [...texts].filter(([key]) => unread.has(key))) {
    try {
      const [old] = await retry(() => storage.getMany([key]));
      if (old != null) aside.set(key, old);
    } catch (error) {
      console.log('A text stays unreadable', (error as Error).name);
      if (text === null) texts.delete(key);
    }
  }
  for (const [key, text] of aside) texts.set(`aside/${now()}/${key}`, await protect(text));
  return { texts, saved: { ...saved, fields, head, unusable: new Map<string, string>() } };
}
