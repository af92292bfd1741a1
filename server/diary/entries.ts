import type { ApiEntryRecord, RecordContent } from '@/core/server/operations/records';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { lists } from './model';
import { withCurrentNames } from './names';

export const entryTables = `
  CREATE TABLE IF NOT EXISTS entries (
    record_id INTEGER PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
    created INTEGER NOT NULL,
    updated INTEGER NOT NULL,
    updated_local INTEGER,
    deleted INTEGER NOT NULL,
    content TEXT NOT NULL,
    UNIQUE (account, created));
  CREATE INDEX IF NOT EXISTS entries_by_stamp ON entries (account, updated);`;

interface Row {
  readonly record_id: number;
  readonly created: number;
  readonly updated: number;
  readonly updated_local: number | null;
  readonly content: string;
}

interface Stored extends Pick<Row, 'record_id' | 'updated_local'> {
  readonly deleted: number;
}

type Write = 'create' | 'update' | 'delete';

/** Applies the writes in order and answers their ids. */
export function writeEntries(owner: Owner, write: Write, records: readonly ApiEntryRecord[]): number[] {
  const currentLists = lists.read(owner);
  return records.map((record) => {
    checkTimes(record);
    const isDeleted = write === 'delete' || Boolean(record.content.deleted);
    const content = isDeleted ? tombstoneOf(record.content) : withCurrentNames(record.content, currentLists);
    const stored = findStored(owner, write, record);
    return stored ? replace(owner, stored, { ...record, content }) : insert(owner, { ...record, content });
  });
}

/** Everything stamped after a time, tombstones included. */
export function entriesSince({ db, account }: Owner, since: number): ApiEntryRecord[] {
  const sql = `SELECT record_id, created, updated, updated_local, content FROM entries
    WHERE account = ? AND updated > ? ORDER BY updated, record_id`;
  return db.all<Row>(sql, account, since).map((row) => ({
    record_type: 'pain_record',
    ...row,
    updated_local: row.updated_local ?? undefined,
    content: JSON.parse(row.content),
  }));
}

/** SQLite gives a greater one back as a BigInt, which JSON lacks: every later fetch of the diary would fail. */
function checkTimes({ created, updated_local }: ApiEntryRecord): void {
  if (Math.max(created, updated_local ?? 0) > Number.MAX_SAFE_INTEGER) throw new Refusal('invalidRequest');
}

function findStored({ db, account }: Owner, write: Write, record: ApiEntryRecord): Stored | undefined {
  const select = 'SELECT record_id, updated_local, deleted FROM entries WHERE account = ?';
  // A create that is repeated because its answer was lost finds its first attempt.
  if (write === 'create') return db.find<Stored>(`${select} AND created = ?`, account, record.created);
  const stored = db.find<Stored>(`${select} AND record_id = ?`, account, record.record_id);
  if (!stored) throw new Refusal('unknownRecord');
  return stored;
}

function columnsOf({ updated_local, content }: ApiEntryRecord) {
  return [updated_local ?? null, content.deleted ? 1 : 0, JSON.stringify(content)];
}

function insert({ db, account }: Owner, record: ApiEntryRecord): number {
  const id = db.newId();
  const values = [id, account, record.created, db.stamp(), ...columnsOf(record)];
  db.run('INSERT INTO entries VALUES (?, ?, ?, ?, ?, ?, ?)', ...values);
  return id;
}

/** A write that loses only renews the stamp, so that its sender fetches the winner. */
function replace({ db }: Owner, stored: Stored, record: ApiEntryRecord): number {
  if (wins(record, stored)) {
    const sql =
      'UPDATE entries SET updated = ?, updated_local = ?, deleted = ?, content = ? WHERE record_id = ?';
    db.run(sql, db.stamp(), ...columnsOf(record), stored.record_id);
  } else {
    db.run('UPDATE entries SET updated = ? WHERE record_id = ?', db.stamp(), stored.record_id);
  }
  return stored.record_id;
}

/** Deleting and repairing don't raise an entry's time, so an equal one wins. It revives nothing, though. */
function wins(record: ApiEntryRecord, stored: Stored): boolean {
  const lead = (record.updated_local ?? 0) - (stored.updated_local ?? 0);
  return stored.deleted ? lead > 0 : lead >= 0;
}

function tombstoneOf({ pain_record_type, timing, time_offset }: RecordContent): RecordContent {
  return { pain_record_type, timing, time_offset, deleted: 1 };
}
