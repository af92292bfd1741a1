/*
 * Checks a typed address and creates an account together with its first documents. Registration
 * and the first log-in through a provider both come through here, and pass their whole request as
 * the consent.
 */
import { validate } from 'email-validator';
import { createProfile } from '../diary/profile';
import { createLists } from '../diary/valueLists';
import type { Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { createSubscriptions } from './subscriptions';
import { type Account, normalEmail, users } from './user';

interface Consent {
  readonly eula_version?: number;
  readonly privacy_notice_version?: number;
}

export function checkedEmail(typed = ''): string {
  // Normalised before the check, so the returned address is in the form that is stored and
  // searched for.
  const email = normalEmail(typed);
  if (!validate(email)) throw new Refusal('invalidEmail');
  return email;
}

/** An account with everything that the app expects of one from the start. */
export function createAccount({ db }: Call, fields: Omit<Account, 'id'>, consent: Consent): Account {
  const { email, password_hash, is_active } = fields;
  const owner = { db, account: db.newId() };
  // The values follow the column order of the accounts table, as the statement names no columns.
  db.run('INSERT INTO accounts VALUES (?, ?, ?, ?)', owner.account, email, password_hash, is_active);
  // A version that wasn't sent counts as 0.
  const { eula_version = 0, privacy_notice_version = 0 } = consent;
  users.create(owner, null);
  createProfile(owner, { eula_version, privacy_notice_version });
  createLists(owner);
  createSubscriptions(owner);
  return { id: owner.account, ...fields };
}
