import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { Call } from '../frame/area';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { hashSecret, newSecret } from '../frame/secrets';
import { detachDevices } from '../push';
import { type Account, userContent } from './user';

export const tokenTables = `
  CREATE TABLE IF NOT EXISTS tokens (
    hash TEXT PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
    expires INTEGER NOT NULL);`;

interface Token {
  readonly account: number;
  readonly expires: number;
}

const lifetime = 30 * MILLISECONDS_IN_DAY;

/** The answer to a log-in. Earlier tokens stay as they are: other calls may be using them. */
export function admit({ db, settings }: Call, account: Account) {
  if (!account.is_active) throw new Refusal('notActivated');
  const token = newSecret();
  db.run('INSERT INTO tokens VALUES (?, ?, ?)', hashSecret(token), account.id, settings.now() + lifetime);
  return { ...userContent(account), token };
}

/** Also finds an expired token. */
export function findToken({ db }: Call, token = ''): Token {
  const sql = 'SELECT account, expires FROM tokens WHERE hash = ?';
  const found = db.find<Token>(sql, hashSecret(token));
  if (!found) throw new Refusal('loggedOut');
  return found;
}

/** The caller's account. */
export function authenticate(call: Call): number {
  const { account, expires } = findToken(call, call.token);
  if (expires <= call.settings.now()) throw new Refusal('tokenExpired');
  return account;
}

/** Drops all push tokens too, as none tells on which device it is. Phones register theirs again at each start. */
export function revokeTokens(owner: Owner, except = ''): void {
  owner.db.run('DELETE FROM tokens WHERE account = ? AND hash <> ?', owner.account, hashSecret(except));
  detachDevices(owner);
}
