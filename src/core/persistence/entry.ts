import type { Cipher } from '../../platform/Cipher';

export type Fields = Readonly<Record<string, unknown>>;

/** The whole state: its slices by name. */
export type State = Readonly<Record<string, Fields>>;

export type Migrations = Readonly<Record<number, (stored: Fields) => Fields>>;

/** A part of the state that is stored, versioned and restored by itself. */
export interface Entry {
  readonly key: string;
  /** The slice whose fields are stored; the root entry has none and stores whole slices. */
  readonly slice?: string;
  /** The fields to store, when not all of them are. */
  readonly keeps?: readonly string[];
  readonly leavesOut?: readonly string[];
  readonly version?: number;
  readonly migrations?: Migrations;
  /** Encrypts what is stored; rejects while there is no usable key. */
  readonly cipher?: () => Promise<Cipher>;
  /** How long the start waits for the entry, in ms; without it, as long as it takes. */
  readonly readTimeout?: number;
}

export function fieldsOf(entry: Entry, state: State): Fields {
  return entry.slice === undefined ? state : (state[entry.slice] ?? {});
}

export function isStored(entry: Entry, field: string): boolean {
  return entry.keeps ? entry.keeps.includes(field) : !entry.leavesOut?.includes(field);
}

/** An entry lies under its key and under keys that begin with it and a slash. */
export function belongsTo(entryKey: string, key: string): boolean {
  return key === entryKey || key.startsWith(`${entryKey}/`);
}
