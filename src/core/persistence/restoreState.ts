import type { Fields, Partition, State } from './partition';
import { type Reading, readPartition, type Report } from './readPartition';
import { type Saved, savedOf } from './saved';
import type { Storages } from './storedPartition';

/** What the restore found out, for putting right what a gap in one slice would make false in another. */
export interface Findings {
  /** Whether a stored copy of the slice, or of that field of it, came back in part or not at all. */
  readonly hasGap: (slice: string, field?: string) => boolean;
  readonly hasAnyGap: boolean;
  /** Whether the field's value came from the storage and isn't just the initial one. */
  readonly wasRead: (slice: string, field: string) => boolean;
}

export interface Restored {
  readonly state: State;
  readonly saved: readonly Saved[];
  /** Part of an essential partition may be readable another time. */
  readonly isPartlyUnread: boolean;
  /** Part of an essential partition is not in the state. */
  readonly hasLoss: boolean;
}

function layOver(read: State, { partition: { slice }, restored = {}, gaps }: Reading): State {
  if (slice === undefined) return { ...read, ...(restored as State) };
  // Where the root partition holds a copy, that is better than what is left of a damaged field.
  const fields = Object.entries(restored).filter(
    ([name]) => !gaps.has(name) || read[slice]?.[name] === undefined,
  );
  return { ...read, [slice]: { ...read[slice], ...Object.fromEntries(fields) } };
}

function withInitial(read: Fields | undefined, initial: Fields): Fields {
  if (!read) return initial;
  return Object.keys(initial).every((name) => name in read) ? read : { ...initial, ...read };
}

/** What is missing from the state: a field that the root partition holds a whole copy of is not. */
function openGaps({ partition: { slice }, gaps }: Reading, root: Reading | undefined): ReadonlySet<string> {
  if (slice === undefined || !root || root.gaps.has(slice)) return gaps;
  const copy = root.restored?.[slice] as Fields | undefined;
  return new Set([...gaps].filter((field) => copy?.[field] === undefined));
}

function findingsOf(readings: readonly Reading[], read: State): Findings {
  const root = readings.find(({ partition }) => partition.slice === undefined);
  const open = readings.map((reading) => ({ ...reading, gaps: openGaps(reading, root) }));
  return {
    hasGap: (slice, field) =>
      open.some(({ partition, gaps }) => {
        if (partition.slice === undefined) return gaps.has(slice);
        return partition.slice === slice && (field === undefined ? gaps.size > 0 : gaps.has(field));
      }),
    hasAnyGap: open.some(({ gaps }) => gaps.size > 0),
    wasRead: (slice, field) => read[slice]?.[field] !== undefined,
  };
}

/** Merges the stored partitions into the initial state; later ones override earlier ones. Writes nothing. */
export async function restoreState(
  partitions: readonly Partition[],
  initial: State,
  reconcile: (state: State, findings: Findings) => State,
  storages: Storages,
  report: Report,
): Promise<Restored> {
  const readings = await Promise.all(
    partitions.map((partition) => readPartition(partition, initial, storages, report)),
  );
  const read = readings.reduce(layOver, {});
  const slices = Object.entries(initial).map(([name, slice]) => [name, withInitial(read[name], slice)]);
  const state = reconcile(Object.fromEntries(slices), findingsOf(readings, read));
  const essential = readings.filter(({ partition }) => partition.isEssential);
  return {
    state,
    saved: readings.map((reading) => savedOf(reading, state)),
    isPartlyUnread: essential.some(({ stored }) => Boolean(stored?.unread.length)),
    hasLoss: essential.some(({ gaps }) => gaps.size > 0),
  };
}
