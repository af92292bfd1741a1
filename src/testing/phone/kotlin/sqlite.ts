/*
 * Runs the app's SQL on a real SQLite in memory, behind the native interface that expo-sqlite
 * expects. The databases lie in the phone's memory by path, so their data outlives connections and
 * launches, while the list of open connections starts empty with each launch. A statement is
 * prepared, run, read and finalized, in this order.
 */
import { Database, type SQLiteValue, type Statement } from 'node-sqlite3-wasm';
import type { KotlinFake } from '../Phone';

/** The phone's database files by their path. */
export const databases = () => new Map<string, Database>();

export const fake: KotlinFake = (phone) => {
  const files = phone.memory(databases);
  // What a killed process had not committed is gone.
  for (const file of files.values()) if (file.inTransaction) file.exec('ROLLBACK');

  const connections: NativeDatabase[] = [];

  class NativeDatabase {
    private readonly file: Database;

    constructor(readonly path: string) {
      // A second connection to a path shares the first one's database, and so also its open
      // transaction.
      this.file = files.get(path) ?? new Database();
      files.set(path, this.file);
      connections.push(this);
    }
    async initAsync() {}
    async closeAsync() {
      // Closing ends the connection but leaves the database and its data, ready for the next one
      // to open that path.
      connections.splice(connections.indexOf(this), 1);
    }
    async execAsync(source: string) {
      this.file.exec(source);
    }
    async prepareAsync(statement: NativeStatement, source: string) {
      statement.prepared = this.file.prepare(source);
    }
  }

  class NativeStatement {
    prepared!: Statement;
    private rows: object[] = [];

    /** Takes the first step; `getAllAsync` gives the rows after it. */
    async runAsync(_database: NativeDatabase, values: Record<string, SQLiteValue>) {
      // Fetches all rows at once and hands out the first. Of three rows, this returns row one and
      // `getAllAsync` rows two and three; without any row, `firstRowValues` is empty.
      this.rows = this.prepared.all(Object.values(values));
      return { firstRowValues: Object.values(this.rows[0] ?? {}) };
    }
    async getAllAsync() {
      return this.rows.slice(1).map(Object.values);
    }
    async getColumnNamesAsync() {
      // The names come from the first row, so a query without rows has none.
      return Object.keys(this.rows[0] ?? {});
    }
    async finalizeAsync() {
      this.prepared.finalize();
    }
  }

  return {
    ExpoSQLite: {
      NativeDatabase,
      NativeStatement,
      defaultDatabaseDirectory: '/files/SQLite',
      async ensureDatabasePathExistsAsync() {},
      async deleteDatabaseAsync(path: string) {
        // A database can't be deleted while a connection to it is open, so the app has to close it
        // first.
        if (connections.some((each) => each.path === path)) throw new Error(`${path} is open`);
        if (!files.delete(path)) throw new Error(`${path} is missing`);
      },
    },
  };
};
