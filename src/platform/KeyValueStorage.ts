/** Texts under keys, without a limit to their size or number. */
export interface KeyValueStorage {
  keys(): Promise<string[]>;
  /** One value per key, in the order asked; null for a missing key. */
  getMany(keys: readonly string[]): Promise<(string | null)[]>;
  /** All of the changes or none of them; null removes a key. */
  write(changes: ReadonlyMap<string, string | null>): Promise<void>;
  /** Removes everything, also when the device is full and has no room for a `write` that removes. */
  clear(): Promise<void>;
}

/** A storage that is only read. */
export interface ItemReader {
  getItem(key: string): Promise<string | null>;
}
