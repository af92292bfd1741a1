import type { KeyValueStorage } from '../../platform/KeyValueStorage';
import { fieldsOf, isStored, type State } from './entry';
import { patiently } from './patiently';
import { recut } from './pieces';
import type { Saved } from './restoreState';
import { isSealed, seal } from './sealing';
import type { StoredField } from './storedEntry';

/** What to write under which key; null removes a text. */
export type Texts = Map<string, string | null>;

interface Surroundings {
  readonly storage: KeyValueStorage;
  readonly now: () => number;
  /** Keys whose texts the storage kept back when the entries were restored. */
  readonly unread: ReadonlySet<string>;
}

/** The field as it will lie in the storage, and the texts that have to change for it. */
function saveField(
  path: string,
  before: StoredField | undefined,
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
  const hasStandIn = old.size === 0 && Array.isArray(before?.value) && before.value.length > 0;
  // A list that stood in for the unread one now takes its place; otherwise the two will be read as one.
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

function changedFields({ entry, fields }: Saved, state: State, unread: ReadonlySet<string>) {
  const current = fieldsOf(entry, state);
  const names = new Set([...fields.keys(), ...Object.keys(current).filter((name) => isStored(entry, name))]);
  const texts: Texts = new Map();
  const after = new Map(fields);
  for (const name of names) {
    const before = fields.get(name);
    if (before ? before.value === current[name] : current[name] === undefined) continue;
    const saved = saveField(`${entry.key}/${name}`, before, current[name], unread);
    saved.texts.forEach((text, key) => texts.set(key, text));
    after.set(name, saved.field);
  }
  return { texts, fields: after };
}

/** What has to be written so that the storage holds the state's part of the entry. */
export async function changesOf(saved: Saved, state: State, { storage, now, unread }: Surroundings) {
  const { entry, cipher, unusable, isPartlyUnread } = saved;
  const { texts: changed, fields } = changedFields(saved, state, unread);
  if (entry.cipher && !cipher) {
    if (changed.size === 0) return { texts: changed, saved };
    // Nothing can be written without a key, but what lies there is out of date now.
    const texts: Texts = new Map(saved.keys.map((key) => [key, null]));
    return { texts, saved: { ...saved, fields, keys: [] } };
  }

  const protect = async (text: string) => (cipher && !isSealed(text) ? seal(text, cipher) : text);
  const texts: Texts = new Map([...unusable.keys()].map((key) => [key, null]));
  for (const [key, text] of changed) texts.set(key, text === null ? null : await protect(text));

  // The version speaks for all texts of the entry, so it stays while some of them could not be migrated.
  const head = isPartlyUnread ? saved.head : JSON.stringify({ version: entry.version });
  if (head !== undefined && head !== saved.head) texts.set(entry.key, head);

  const aside = new Map(unusable);
  for (const [key, text] of [...texts].filter(([key]) => unread.has(key))) {
    try {
      const [old] = await patiently(() => storage.getMany([key]));
      if (old != null) aside.set(key, old);
    } catch (error) {
      console.log('A text stays unreadable', (error as Error).name);
      if (text === null) texts.delete(key);
    }
  }
  for (const [key, text] of aside) texts.set(`aside/${now()}/${key}`, await protect(text));
  return { texts, saved: { ...saved, fields, head, unusable: new Map<string, string>() } };
}
