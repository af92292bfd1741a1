/*
 * Keeps texts by key in one table of an SQLite file. Calls queue up, and the first to run opens
 * the file for those after it. Clearing takes its turn in the same queue, closes the connection
 * and deletes the file; the next call then creates both anew.
 */
import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import type { KeyValueStorage } from './KeyValueStorage';

async function openTable(file: string): Promise<SQLiteDatabase> {
  const database = await openDatabaseAsync(file);
  try {
    // What a logout removes would stay in a write-ahead log and, without secure_delete, in the file's free pages.
    await database.execAsync(
      'PRAGMA journal_mode = TRUNCATE; PRAGMA secure_delete = ON; CREATE TABLE IF NOT EXISTS texts (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL)',
    );
    return database;
  } catch (error) {
    // A file that is open can't be deleted.
    await Promise.allSettled([database.closeAsync()]);
    throw error;
  }
}

export function openStorage(name: string): KeyValueStorage {
  const file = `${name}.db`;
  let opened: SQLiteDatabase | undefined;
  let lastCall: Promise<unknown> = Promise.resolve();

  // One call at a time: a call that slipped in between would become part of another one's transaction.
  function inTurn<Result>(call: () => Promise<Result>): Promise<Result> {
    // The caller gets this promise with its failure, while the queue goes on from one that never
    // rejects.
    const result = lastCall.then(call);
    lastCall = Promise.allSettled([result]);
    return result;
  }

  function withTable<Result>(call: (database: SQLiteDatabase) => Promise<Result>): Promise<Result> {
    // Set only once opening has succeeded, so after a failure the next call tries again.
    return inTurn(async () => call((opened ??= await openTable(file))));
  }

  return {
    keys: () =>
      withTable(async (database) => {
        const rows = await database.getAllAsync<{ key: string }>('SELECT key FROM texts');
        return rows.map((row) => row.key);
      }),
    getMany: (keys) =>
      withTable(async (database) => {
        // The keys travel as one JSON parameter, so SQLite's limit on variables doesn't bound
        // their number.
        const rows = await database.getAllAsync<{ key: string; value: string }>(
          'SELECT key, value FROM texts WHERE key IN (SELECT value FROM json_each(?))',
          JSON.stringify(keys),
        );
        const values = new Map(rows.map((row) => [row.key, row.value]));
        // Restores the order asked for, as missing keys give no row: for b, x, a with only a and b
        // stored, the result is b's value, null, a's value.
        return keys.map((key) => values.get(key) ?? null);
      }),
    write: (changes) =>
      withTable((database) =>
        database.withTransactionAsync(async () => {
          // Applied in order, so the last change to a key wins; if one fails, all are rolled back.
          for (const [key, value] of changes) {
            if (value === null) await database.runAsync('DELETE FROM texts WHERE key = ?', key);
            else
              await database.runAsync('INSERT OR REPLACE INTO texts (key, value) VALUES (?, ?)', key, value);
          }
        }),
      ),
    clear: () =>
      inTurn(async () => {
        await Promise.allSettled([opened?.closeAsync()]);
        // Forgotten before the deletion, which may fail: the next call must not get a closed
        // connection.
        opened = undefined;
        await deleteDatabaseAsync(file);
      }),
  };
}
