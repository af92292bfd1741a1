import type { Cipher } from '../../platform/Cipher';
import { fieldsOf, isStored, type Entry, type Fields, type State } from './entry';
import { patiently } from './patiently';
import { getStoredStateWithFallback, type Storages, type StoredEntry, type StoredField } from './storedEntry';

/** Takes names and sizes, never contents. */
export type Report = (message: string) => void;

/** An entry as it lies in the storage, for the writer to compare the state with. */
export interface Saved {
  readonly entry: Entry;
  /** Absent from an entry without encryption, and while there is no usable key. */
  readonly cipher: Cipher | undefined;
  readonly fields: ReadonlyMap<string, StoredField>;
  /** The text under the entry's own key. */
  readonly head: string | undefined;
  readonly keys: readonly string[];
  /** Texts to be put aside, by their keys: they are damaged, or a migration failed on them. */
  readonly unusable: ReadonlyMap<string, string>;
  readonly isPartlyUnread: boolean;
}

interface Reading {
  readonly entry: Entry;
  readonly cipher: Cipher | undefined;
  readonly stored: StoredEntry | undefined;
  /** The stored fields in today's form; absent when nothing is stored or a migration failed. */
  readonly migrated: Fields | undefined;
}

const unread: StoredEntry = { fields: new Map(), texts: new Map(), damaged: [], isPartlyUnread: true };

function inTime<Result>(reading: Promise<Result>, limit: number, late: Result): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(late), limit);
    reading.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function migrate({ key, version = 0, migrations = {} }: Entry, stored: StoredEntry, report: Report) {
  let fields: Fields = Object.fromEntries([...stored.fields].map(([name, { value }]) => [name, value]));
  for (const [number, migration] of Object.entries(migrations)) {
    if (Number(number) <= (stored.version ?? 0) || Number(number) > version) continue;
    try {
      fields = migration(fields);
    } catch (error) {
      report(`Migration ${number} of "${key}" failed: ${(error as Error).name}`);
      return undefined;
    }
  }
  return fields;
}

async function readEntry(entry: Entry, storages: Storages, report: Report): Promise<Reading> {
  let cipher: Cipher | undefined;
  try {
    cipher = entry.cipher && (await patiently(entry.cipher));
  } catch (error) {
    report(`No usable key for "${entry.key}": ${(error as Error).name}`);
  }
  const reading = getStoredStateWithFallback(entry, cipher, storages);
  const stored = await (entry.readTimeout ? inTime(reading, entry.readTimeout, unread) : reading);
  stored?.damaged.forEach((key) => report(`Damaged: "${key}", ${stored.texts.get(key)!.length} characters`));
  if (stored?.isPartlyUnread) report(`Not all of "${entry.key}" could be read`);
  return { entry, cipher, stored, migrated: stored && migrate(entry, stored, report) };
}

function isKnown(entry: Entry, name: string, state: State): boolean {
  return isStored(entry, name) && (entry.slice !== undefined || name in state);
}

function layOver(state: State, { entry, migrated = {} }: Reading): State {
  const fields = Object.fromEntries(Object.entries(migrated).filter(([name]) => isKnown(entry, name, state)));
  if (entry.slice === undefined) return { ...state, ...(fields as State) };
  return { ...state, [entry.slice]: { ...state[entry.slice], ...fields } };
}

function compareWith(state: State, { entry, cipher, stored, migrated }: Reading): Saved {
  const { texts = new Map() as StoredEntry['texts'], damaged = [], isPartlyUnread = false } = stored ?? {};
  const fields = new Map<string, StoredField>();
  const isLocked = entry.cipher !== undefined && cipher === undefined;
  if (isPartlyUnread || isLocked) {
    // What can't be read today may be readable tomorrow: only what changes from now on may replace it.
    for (const [name, value] of Object.entries(fieldsOf(entry, state))) {
      if (isStored(entry, name)) fields.set(name, { value, pieces: Array.isArray(value) ? [] : undefined });
    }
  }
  if (migrated && !isLocked) {
    for (const [name, field] of stored!.fields) {
      if (!field.isOutdated && isKnown(entry, name, state)) fields.set(name, field);
    }
  }
  return {
    entry,
    cipher,
    fields,
    head: texts.get(entry.key),
    keys: [...texts.keys()],
    unusable: stored && !migrated ? texts : new Map(damaged.map((key) => [key, texts.get(key)!])),
    isPartlyUnread,
  };
}

/** Lays what is stored over the initial state. Entries come in the order in which they cover each other. */
export async function restoreState(
  entries: readonly Entry[],
  initial: State,
  storages: Storages,
  report: Report,
): Promise<{ state: State; saved: Saved[] }> {
  const readings = await Promise.all(entries.map((entry) => readEntry(entry, storages, report)));
  const state = readings.reduce(layOver, initial);
  return { state, saved: readings.map((reading) => compareWith(state, reading)) };
}
