import { Database as SQLite, type JSValue, type Statement } from 'node-sqlite3-wasm';

interface Counters {
  id: number;
  stamp: number;
}

/** The server's storage, with the ids and stamps that it hands out. Every use stands in a transaction. */
export class Database {
  private readonly sqlite: SQLite;
  private readonly statements = new Map<string, Statement>();
  private counters: Counters = { id: 0, stamp: 0 };
  private current: { stamp?: number; isCounted?: boolean; afterCommit: (() => void)[] } = { afterCommit: [] };
  private hasStamped = false;

  /** Without a file everything stays in memory. */
  constructor(
    tables: string,
    private readonly now: () => number,
    file?: string,
  ) {
    this.sqlite = new SQLite(file);
    // In SQLite's usual modes this build of it can't undo a write that a kill interrupted: it takes the lock that
    // it holds itself for another program's.
    this.sqlite.exec(`
      PRAGMA locking_mode = EXCLUSIVE;
      PRAGMA journal_mode = WAL;
      PRAGMA foreign_keys = ON;
      PRAGMA secure_delete = ON;
      CREATE TABLE IF NOT EXISTS counters (id INTEGER NOT NULL, stamp INTEGER NOT NULL);
      INSERT INTO counters SELECT 0, 0 WHERE NOT EXISTS (SELECT 1 FROM counters);
      CREATE TABLE IF NOT EXISTS gaps (last INTEGER NOT NULL, next INTEGER NOT NULL);
      ${tables}`);
  }

  /** Applies all of the work or, when it throws, none of it. */
  transaction<Result>(work: () => Result): Result {
    this.current = { afterCommit: [] };
    this.run('BEGIN');
    let result: Result;
    try {
      this.counters = this.one<Counters>('SELECT id, stamp FROM counters');
      result = work();
      const { id, stamp } = this.counters;
      if (this.current.isCounted) this.run('UPDATE counters SET id = ?, stamp = ?', id, stamp);
      this.run('COMMIT');
    } finally {
      if (this.sqlite.inTransaction) this.run('ROLLBACK');
    }
    for (const effect of this.current.afterCommit) effect();
    return result;
  }

  /** For what can't be taken back, such as a mail. */
  afterCommit(effect: () => void): void {
    this.current.afterCommit.push(effect);
  }

  /**
   * Above every earlier one, also of data that was deleted or replaced by a backup: a phone takes an account with
   * the id of its own for its own. So ids rise with the clock, a thousand times as fast, which no upload outruns.
   */
  newId(): number {
    this.current.isCounted = true;
    return (this.counters.id = Math.max(this.now() * 1000, this.counters.id + 1));
  }

  /** Whether an id may be one of those handed out so far, also by a server whose data has been lost since. */
  isKnownId(id: number): boolean {
    return id > 0 && id <= Math.max(this.now() * 1000, this.counters.id);
  }

  /**
   * The time of this transaction, later than that of every earlier one whatever the clock does. A whole batch
   * shares one, so that a long upload doesn't carry the stamps ahead of the clock.
   */
  stamp(): number {
    this.current.isCounted = true;
    return (this.current.stamp ??= this.nextStamp());
  }

  /** Each start leaves a gap between two stamps. If a backup was restored, the stamps that it lacks lie in there. */
  private nextStamp(): number {
    const last = this.counters.stamp;
    this.counters.stamp = Math.max(this.now(), last + 1);
    if (!this.hasStamped) {
      this.run('INSERT INTO gaps VALUES (?, ?)', last, this.counters.stamp);
      this.afterCommit(() => (this.hasStamped = true));
    }
    return this.counters.stamp;
  }

  /** Whether a stamp was given by a server whose data has been lost since. Its clock may have been ahead. */
  isLost(stamp: number): boolean {
    const sql = 'SELECT 1 FROM gaps WHERE last < ? AND ? < next';
    return stamp >= this.stamp() || this.find(sql, stamp, stamp) !== undefined;
  }

  /** Tells how many rows changed. */
  run(sql: string, ...values: JSValue[]): number {
    return this.using(sql, (statement) => statement.run(values).changes);
  }

  all<Row>(sql: string, ...values: JSValue[]): Row[] {
    return this.using(sql, (statement) => statement.all(values) as Row[]);
  }

  find<Row>(sql: string, ...values: JSValue[]): Row | undefined {
    return this.all<Row>(sql, ...values)[0];
  }

  /** For a row that must be there. */
  one<Row>(sql: string, ...values: JSValue[]): Row {
    const row = this.find<Row>(sql, ...values);
    if (!row) throw new Error(`No row for: ${sql}`);
    return row;
  }

  close(): void {
    for (const statement of this.statements.values()) statement.finalize();
    this.statements.clear();
    if (this.sqlite.isOpen) this.sqlite.close();
  }

  private using<Result>(sql: string, work: (statement: Statement) => Result): Result {
    const statement = this.statements.get(sql) ?? this.sqlite.prepare(sql);
    this.statements.set(sql, statement);
    try {
      return work(statement);
    } catch (error) {
      // A statement that has failed would fail its next use too.
      this.statements.delete(sql);
      statement.finalize();
      throw error;
    }
  }
}
