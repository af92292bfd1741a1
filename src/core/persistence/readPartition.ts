import type { Cipher } from '@/platform/Cipher';
import { fieldOfKey, type Fields, fieldsOf, isStored, type Partition, type State } from './partition';
import { retry } from './retry';
import { object, wrong } from './shape';
import { getStoredStateWithFallback, type Storages, type StoredPartition, valuesOf } from './storedPartition';

/** Reports a storage problem. Messages hold names and sizes, never contents. */
export type Report = (message: string) => void;

export interface Reading {
  readonly partition: Partition;
  readonly cipher: Cipher | undefined;
  readonly stored: StoredPartition | undefined;
  /** The usable fields in today's form; absent when nothing is stored or a migration failed. */
  readonly restored: Fields | undefined;
  /** The fields that their shapes left something out of. */
  readonly misshapen: ReadonlySet<string>;
  /** The fields that came back in part or not at all, for whatever reason. */
  readonly gaps: ReadonlySet<string>;
}

const anySlice = object();

function inTime(reading: Promise<StoredPartition | undefined>, { key, readTimeout }: Partition) {
  if (!readTimeout) return reading;
  const late: StoredPartition = {
    fields: new Map(),
    texts: new Map(),
    damaged: [],
    unread: [key],
    missing: [],
  };
  return new Promise<StoredPartition | undefined>((resolve, reject) => {
    const timer = setTimeout(() => resolve(late), readTimeout);
    reading.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function migrate(partition: Partition, stored: StoredPartition, report: Report) {
  const { key, version = 0, assumedVersion = 0, migrations = {} } = partition;
  let fields = valuesOf(stored.fields);
  for (const [number, migration] of Object.entries(migrations)) {
    if (Number(number) <= (stored.version ?? assumedVersion) || Number(number) > version) continue;
    try {
      fields = migration(fields);
    } catch (error) {
      report(`Migration ${number} of "${key}" failed: ${(error as Error).name}`);
      return undefined;
    }
  }
  return fields;
}

/** Whether this app has a use for the field; the others stay in the storage untouched. */
export function isKnown(partition: Partition, name: string, state: State): boolean {
  return isStored(partition, name) && (partition.slice !== undefined || name in state);
}

function checkShapes(partition: Partition, fields: Fields, initial: State) {
  const usable: Record<string, unknown> = {};
  const misshapen = new Set<string>();
  for (const [name, value] of Object.entries(fields)) {
    if (!isKnown(partition, name, initial)) continue;
    const shape = partition.shapes?.[name] ?? (partition.slice === undefined ? anySlice : undefined);
    const checked = shape
      ? shape(value, () => misshapen.add(name), fieldsOf(partition, initial)[name])
      : value;
    if (checked === wrong) misshapen.add(name);
    else usable[name] = checked;
  }
  return { usable, misshapen };
}

function gapsOf(partition: Partition, stored: StoredPartition, restored: Fields | undefined, initial: State) {
  const keys = [...stored.damaged, ...stored.unread];
  const names = keys.filter((key) => key !== partition.key).map((key) => fieldOfKey(partition, key).name);
  // Without the head there is no telling which of the absent fields were stored.
  const absent =
    !restored || keys.includes(partition.key)
      ? Object.keys(fieldsOf(partition, initial)).filter((name) => restored?.[name] === undefined)
      : [];
  return [...names, ...stored.missing, ...absent].filter((name) => isKnown(partition, name, initial));
}

/** Reads a partition, migrates it and checks its shapes. Writes nothing. */
export async function readPartition(
  partition: Partition,
  initial: State,
  storages: Storages,
  report: Report,
): Promise<Reading> {
  const { key } = partition;
  let cipher: Cipher | undefined;
  try {
    cipher = partition.cipher && (await retry(partition.cipher));
  } catch (error) {
    report(`No usable key for "${key}": ${(error as Error).name}`);
  }
  const stored = await inTime(getStoredStateWithFallback(partition, cipher, storages), partition);
  if (!stored)
    return { partition, cipher, stored, restored: undefined, misshapen: new Set(), gaps: new Set() };

  const migrated = migrate(partition, stored, report);
  const { usable, misshapen } = checkShapes(partition, migrated ?? {}, initial);
  const restored = migrated && usable;

  stored.damaged.forEach((each) =>
    report(`Damaged: "${each}", ${stored.texts.get(each)!.length} characters`),
  );
  misshapen.forEach((name) => report(`Wrong shape: "${key}/${name}"`));
  if (stored.unread.length > 0) report(`Not all of "${key}" could be read`);
  else if (stored.damaged.length === 0) stored.missing.forEach((name) => report(`Missing: "${key}/${name}"`));

  const gaps = new Set([...misshapen, ...gapsOf(partition, stored, restored, initial)]);
  return { partition, cipher, stored, restored, misshapen, gaps };
}
