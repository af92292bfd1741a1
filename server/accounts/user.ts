/*
 * Reads and changes account rows and shapes them into the user data that the app gets. The row
 * holds the facts and the users document only dates them, so changes go through changeAccount,
 * which touches both.
 */
import type { ApiUserContent } from '@/core/server/operations/accounts';
import type { ApiUserRecord } from '@/core/server/operations/records';
import type { Database } from '../frame/Database';
import { Documents, type Owner } from '../frame/Documents';

export const accountTables = `
  CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY,
    email TEXT NOT NULL UNIQUE,
    password_hash TEXT,
    is_active INTEGER NOT NULL);`;

export interface Account {
  readonly id: number;
  /** In lower case. It is the user name too. */
  readonly email: string;
  /**
   * Null for an account that was made through a provider and has no password yet.
   */
  readonly password_hash: string | null;
  /**
   * Either 0 or 1; admit refuses an account with 0.
   */
  readonly is_active: number;
}

/** The user record is told from the account; this holds its id and stamp. */
export const users = new Documents<null>('user');

/**
 * Storing and searching both use this form, so the UNIQUE column also rules out addresses that
 * differ just in case.
 */
export function normalEmail(email: string): string {
  return email.trim().toLowerCase();
}

export function findAccount(db: Database, email: string): Account | undefined {
  return db.find('SELECT * FROM accounts WHERE email = ?', normalEmail(email));
}

export function accountOf({ db, account }: Owner): Account {
  return db.one('SELECT * FROM accounts WHERE id = ?', account);
}

export function changeAccount(owner: Owner, changes: Partial<Omit<Account, 'id'>>): void {
  // The changes are laid over the current row, so fields that aren't named keep their values: with
  // is_active: 1 alone, the email and password_hash are written back as they were.
  const { id, email, password_hash, is_active } = { ...accountOf(owner), ...changes };
  const sql = 'UPDATE accounts SET email = ?, password_hash = ?, is_active = ? WHERE id = ?';
  owner.db.run(sql, email, password_hash, is_active, id);
  users.restamp(owner);
}

export function userContent({ id, email, password_hash }: Account) {
  return {
    user_id: id,
    username: email,
    email,
    password_set: password_hash !== null,
    pain_guide_available: true,
    is_institution_member: email.endsWith('@clinic.example') ? 1 : 0,
  } satisfies ApiUserContent;
}

export function userRecord(owner: Owner): ApiUserRecord {
  return { record_type: 'user_record', ...users.head(owner), content: userContent(accountOf(owner)) };
}
