import type { Cipher } from '@/platform/Cipher';
import { fieldsOf, isStored, type Partition, type State } from './partition';
import { outdated, type Piece } from './pieces';
import { isKnown, type Reading } from './readPartition';

export interface SavedField {
  readonly value: unknown;
  readonly pieces?: readonly Piece[];
  /** The value is not stored: it stands in for one that could not be read. */
  readonly isStandIn?: boolean;
}

/** A partition as it is stored, for the writer to compare the state with. */
export interface Saved {
  readonly partition: Partition;
  /** Absent for an unencrypted partition, and while there is no usable key. */
  readonly cipher: Cipher | undefined;
  readonly fields: ReadonlyMap<string, SavedField>;
  /** The text under the partition's own key. */
  readonly head: string | undefined;
  /** The version to write into the head. */
  readonly version: number | undefined;
  readonly keys: readonly string[];
  /** Texts to be set aside, by their keys: they are damaged or misshapen, or a migration failed on them. */
  readonly unusable: ReadonlyMap<string, string>;
  readonly isPartlyUnread: boolean;
}

/** Equals no value of the state, so that the field is written. */
const toRewrite = Symbol('to be rewritten');

function versionToWrite({ partition, stored, restored }: Reading): number | undefined {
  if (stored?.version === undefined) return partition.version;
  // The version applies to all texts, and the unread ones aren't migrated.
  if (restored && stored.unread.length > 0) return stored.version;
  return Math.max(stored.version, partition.version ?? 0) || undefined;
}

/** The stored fields, and the keys of the texts that hold something that their shapes left out. */
function storedFields({ partition, stored, restored, misshapen }: Reading, state: State) {
  const fields = new Map<string, SavedField>();
  const rejected: string[] = [];
  for (const [name, { value, pieces, isOutdated }] of restored && stored ? stored.fields : []) {
    if (!isKnown(partition, name, state)) continue;
    if (!misshapen.has(name)) {
      fields.set(name, { value: isOutdated ? toRewrite : value, pieces });
      continue;
    }
    const path = `${partition.key}/${name}`;
    const usable = restored?.[name];
    const kept = new Set(Array.isArray(usable) ? usable : []);
    const spoiled = pieces?.filter((piece) => !piece.items.every((item) => kept.has(item))) ?? [];
    if (!pieces) rejected.push(stored?.texts.has(path) ? path : partition.key);
    rejected.push(...spoiled.map((piece) => `${path}/${piece.id}`));
    fields.set(name, {
      value: toRewrite,
      pieces: pieces?.map((piece) => (spoiled.includes(piece) ? outdated(piece) : piece)),
    });
  }
  return { fields, rejected };
}

/** Unread data may be readable later, so a field that wasn't read is only written once it changes. */
function standIns(partition: Partition, state: State): [string, SavedField][] {
  return Object.entries(fieldsOf(partition, state))
    .filter(([name]) => isStored(partition, name))
    .map(([name, value]) => [
      name,
      { value, pieces: Array.isArray(value) ? [] : undefined, isStandIn: true },
    ]);
}

export function savedOf(reading: Reading, state: State): Saved {
  const { partition, cipher, stored, restored } = reading;
  const { texts = new Map<string, string>(), damaged = [], unread = [] } = stored ?? {};
  const isLocked = partition.cipher !== undefined && cipher === undefined;
  const { fields, rejected } = storedFields(reading, state);
  const unusable = new Set([...damaged, ...rejected]);
  return {
    partition,
    cipher,
    fields: new Map([
      ...(unread.length > 0 || isLocked ? standIns(partition, state) : []),
      ...(isLocked || (stored?.isFallback && unread.length > 0) ? [] : fields),
    ]),
    head: texts.get(partition.key),
    version: versionToWrite(reading),
    keys: [...texts.keys()],
    unusable: new Map([...texts].filter(([key]) => !restored || unusable.has(key))),
    isPartlyUnread: unread.length > 0,
  };
}

/** The partition once all its texts are removed. */
export function emptied(saved: Saved): Saved {
  return {
    ...saved,
    fields: new Map(),
    head: undefined,
    keys: [],
    unusable: new Map(),
    isPartlyUnread: false,
  };
}
