import type { Cipher } from '@/platform/Cipher';
import { fieldsOf, isStored, type Partition, type Fields, type State } from './partition';
import { retry } from './retry';
import {
  getStoredStateWithFallback,
  type Storages,
  type StoredPartition,
  type StoredField,
} from './storedPartition';

/** Reports a storage problem. Messages hold names and sizes, never contents. */
export type Report = (message: string) => void;

/** A partition as it is stored, for the writer to compare the state with. */
export interface Saved {
  readonly partition: Partition;
  /** Absent for an unencrypted partition, and while there is no usable key. */
  readonly cipher: Cipher | undefined;
  readonly fields: ReadonlyMap<string, StoredField>;
  /** The text under the partition's own key, which holds the version. */
  readonly head: string | undefined;
  readonly keys: readonly string[];
  /** Texts to be put aside, by their keys: they are damaged, or a migration failed on them. */
  readonly unusable: ReadonlyMap<string, string>;
  readonly isPartlyUnread: boolean;
}

interface Reading {
  readonly partition: Partition;
  readonly cipher: Cipher | undefined;
  readonly stored: StoredPartition | undefined;
  /** The stored fields in today's form; absent when nothing is stored or a migration failed. */
  readonly migrated: Fields | undefined;
}

const unread: StoredPartition = { fields: new Map(), texts: new Map(), damaged: [], isPartlyUnread: true };

function inTime<Result>(reading: Promise<Result>, limit: number, late: Result): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(late), limit);
    reading.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function migrate({ key, version = 0, migrations = {} }: Partition, stored: StoredPartition, report: Report) {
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

async function readPartition(partition: Partition, storages: Storages, report: Report): Promise<Reading> {
  let cipher: Cipher | undefined;
  try {
    cipher = partition.cipher && (await retry(partition.cipher));
  } catch (error) {
    report(`No usable key for "${partition.key}": ${(error as Error).name}`);
  }
  const reading = getStoredStateWithFallback(partition, cipher, storages);
  const stored = await (partition.readTimeout ? inTime(reading, partition.readTimeout, unread) : reading);
  stored?.damaged.forEach((key) => report(`Damaged: "${key}", ${stored.texts.get(key)!.length} characters`));
  if (stored?.isPartlyUnread) report(`Not all of "${partition.key}" could be read`);
  return { partition, cipher, stored, migrated: stored && migrate(partition, stored, report) };
}

function isKnown(partition: Partition, name: string, state: State): boolean {
  return isStored(partition, name) && (partition.slice !== undefined || name in state);
}

function layOver(state: State, { partition, migrated = {} }: Reading): State {
  const fields = Object.fromEntries(
    Object.entries(migrated).filter(([name]) => isKnown(partition, name, state)),
  );
  if (partition.slice === undefined) return { ...state, ...(fields as State) };
  return { ...state, [partition.slice]: { ...state[partition.slice], ...fields } };
}

function compareWith(state: State, { partition, cipher, stored, migrated }: Reading): Saved {
  const {
    texts = new Map() as StoredPartition['texts'],
    damaged = [],
    isPartlyUnread = false,
  } = stored ?? {};
  const fields = new Map<string, StoredField>();
  const isLocked = partition.cipher !== undefined && cipher === undefined;
  if (isPartlyUnread || isLocked) {
    // Unread data may be readable later, so only fields that change from now on are written.
    for (const [name, value] of Object.entries(fieldsOf(partition, state))) {
      if (isStored(partition, name))
        fields.set(name, { value, pieces: Array.isArray(value) ? [] : undefined });
    }
  }
  if (migrated && !isLocked) {
    for (const [name, field] of stored!.fields) {
      if (!field.isOutdated && isKnown(partition, name, state)) fields.set(name, field);
    }
  }
  return {
    partition,
    cipher,
    fields,
    head: texts.get(partition.key),
    keys: [...texts.keys()],
    unusable: stored && !migrated ? texts : new Map(damaged.map((key) => [key, texts.get(key)!])),
    isPartlyUnread,
  };
}

/** Merges the stored partitions into the initial state; later ones override earlier ones. */
export async function restoreState(
  partitions: readonly Partition[],
  initial: State,
  storages: Storages,
  report: Report,
): Promise<{ state: State; saved: Saved[] }> {
  const readings = await Promise.all(
    partitions.map((partition) => readPartition(partition, storages, report)),
  );
  const state = readings.reduce(layOver, initial);
  return { state, saved: readings.map((reading) => compareWith(state, reading)) };
}
