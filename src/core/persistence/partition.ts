import type { Cipher } from '@/platform/Cipher';

export type Fields = Readonly<Record<string, unknown>>;

/** The whole state: its slices by name. */
export type State = Readonly<Record<string, Fields>>;

export type Migrations = Readonly<Record<number, (stored: Fields) => Fields>>;

/** A part of the state that is stored, versioned and restored by itself. */
export interface Partition {
  readonly key: string;
  /** The slice whose fields are stored; the root partition has none and stores whole slices. */
  readonly slice?: string;
  /** The fields to store, when not all of them are. */
  readonly keeps?: readonly string[];
  readonly leavesOut?: readonly string[];
  readonly version?: number;
  readonly migrations?: Migrations;
  /** Encrypts what is stored; rejects while there is no usable key. */
  readonly cipher?: () => Promise<Cipher>;
  /** How long start-up waits for the partition, in ms; without it, there is no limit. */
  readonly readTimeout?: number;
}

export function fieldsOf(partition: Partition, state: State): Fields {
  return partition.slice === undefined ? state : (state[partition.slice] ?? {});
}

export function isStored(partition: Partition, field: string): boolean {
  return partition.keeps ? partition.keeps.includes(field) : !partition.leavesOut?.includes(field);
}

/** Whether a key belongs to a partition: its own key, or one that begins with it and a slash. */
export function belongsTo(partitionKey: string, key: string): boolean {
  return key === partitionKey || key.startsWith(`${partitionKey}/`);
}
