import type { Database } from './Database';

interface Row {
  readonly record_id: number;
  readonly created: number;
  readonly updated: number;
  readonly content: string;
}

/** What every account has exactly once, kept whole and with the stamp of its last change. */
export class Documents<Content> {
  static readonly tables = `
    CREATE TABLE IF NOT EXISTS documents (
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
      kind TEXT NOT NULL,
      record_id INTEGER NOT NULL,
      created INTEGER NOT NULL,
      updated INTEGER NOT NULL,
      content TEXT NOT NULL,
      PRIMARY KEY (account, kind));`;

  constructor(private readonly kind: string) {}

  create({ db, account }: Owner, content: Content): void {
    const values = [account, this.kind, db.newId(), db.stamp(), db.stamp(), JSON.stringify(content)];
    db.run('INSERT INTO documents VALUES (?, ?, ?, ?, ?, ?)', ...values);
  }

  read({ db, account }: Owner): Content {
    const sql = 'SELECT content FROM documents WHERE account = ? AND kind = ?';
    return JSON.parse(db.one<Pick<Row, 'content'>>(sql, account, this.kind).content);
  }

  head({ db, account }: Owner): Omit<Row, 'content'> {
    const sql = 'SELECT record_id, created, updated FROM documents WHERE account = ? AND kind = ?';
    return db.one(sql, account, this.kind);
  }

  /** Lets `change` alter the content in place, and stamps it whether or not it did. */
  update<Result>(owner: Owner, change: (content: Content) => Result): Result {
    const { db, account } = owner;
    const content = this.read(owner);
    const result = change(content);
    const sql = 'UPDATE documents SET content = ?, updated = ? WHERE account = ? AND kind = ?';
    db.run(sql, JSON.stringify(content), db.stamp(), account, this.kind);
    return result;
  }

  restamp(owner: Owner): void {
    this.update(owner, () => undefined);
  }
}

/** Whose data is meant. A call with a token is one. */
export interface Owner {
  readonly db: Database;
  readonly account: number;
}
