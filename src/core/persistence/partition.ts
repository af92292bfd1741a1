import type { Cipher } from '@/platform/Cipher';
import type { Fields, Shapes } from './shape';

export type { Fields };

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
  /** The version that texts count as when their head doesn't tell it: the oldest that they can have. */
  readonly assumedVersion?: number;
  readonly migrations?: Migrations;
  /** What its fields must look like after the migrations. */
  readonly shapes?: Shapes;
  /** The app doesn't start unasked while it can't be read, and the user is told when part of it is lost. */
  readonly isEssential?: boolean;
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

/** The field that a key of the partition holds, and the number of the piece when it holds part of a list. */
export function fieldOfKey(partition: Partition, key: string): { name: string; piece?: number } {
  const [name = '', piece] = key.slice(partition.key.length + 1).split('/');
  return { name, piece: piece === undefined ? undefined : Number(piece) };
}
