/*
 * Keeps the mailed links, which live for a day. mailLink stores a row and queues the mail,
 * findLink turns a secret back into its row, and activate and confirmEmail act on that row and
 * then delete links. Finding a link doesn't delete it, so code that acts on one must see to that.
 * The table holds just the secret's hash; the secret itself goes out in the mail.
 */
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { Call } from '../frame/area';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { hashSecret, newSecret } from '../frame/secrets';
import { texts } from './texts';
import { type Account, changeAccount, findAccount } from './user';

export const linkTables = `
  CREATE TABLE IF NOT EXISTS links (
    hash TEXT PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
    purpose TEXT NOT NULL,
    email TEXT NOT NULL,
    expires INTEGER NOT NULL);`;

/**
 * Each value is at once a path segment, the stored purpose and the key of the mail's subject in
 * texts.
 */
type Purpose = 'activate' | 'confirm' | 'password';

interface Link {
  readonly account: number;
  /** Where it was sent. */
  readonly email: string;
}

/**
 * The address may differ from the account's: coreChangeEmailPost passes the new one, which
 * confirmEmail later takes from the row.
 */
export function mailLink(call: Call, purpose: Purpose, { id, email }: Pick<Account, 'id' | 'email'>): void {
  const { db, settings, language } = call;
  const secret = newSecret();
  const expires = settings.now() + MILLISECONDS_IN_DAY;
  db.run('INSERT INTO links VALUES (?, ?, ?, ?, ?)', hashSecret(secret), id, purpose, email, expires);
  const link = `${settings.address}/links/${purpose}/${secret}?lang=${language}`;
  const mail = { to: email, subject: texts[purpose][language], text: texts.openLink[language], link };
  db.afterCommit(() => settings.sendMail(mail));
}

export function findLink({ db, settings }: Call, purpose: Purpose, secret: string): Link {
  // An unknown secret, another purpose and an expired link all get the same refusal. At the very
  // millisecond of expires the link is already dead.
  const sql = 'SELECT account, email FROM links WHERE hash = ? AND purpose = ? AND expires > ?';
  const link = db.find<Link>(sql, hashSecret(secret), purpose, settings.now());
  if (!link) throw new Refusal('deadLink');
  return link;
}

/** A link sent to a former address, or asked for with a former password, must not open the account. */
export function revokeLinks({ db, account }: Owner): void {
  db.run('DELETE FROM links WHERE account = ?', account);
}

export function activate(call: Call, secret: string): void {
  const owner = { db: call.db, account: findLink(call, 'activate', secret).account };
  changeAccount(owner, { is_active: 1 });
  // Password links stay valid, while a second visit with the same secret is refused as a dead
  // link.
  call.db.run("DELETE FROM links WHERE account = ? AND purpose = 'activate'", owner.account);
}

export function confirmEmail(call: Call, secret: string): void {
  const { account, email } = findLink(call, 'confirm', secret);
  // Checked again, as another account may have taken the address since the mail was sent.
  if (findAccount(call.db, email)) throw new Refusal('emailInUse');
  const owner = { db: call.db, account };
  changeAccount(owner, { email });
  revokeLinks(owner);
}
