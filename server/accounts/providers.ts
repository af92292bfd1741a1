import { readStandInCredential, type StandInIdentity } from '@/core/server/standInCredential';
import { setFacts } from '../diary/profile';
import type { Area, Call } from '../frame/area';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { mailLink } from './links';
import { checkedEmail, createAccount } from './signUp';
import { admit } from './tokens';
import { type Account, findAccount, normalEmail } from './user';

export const providerTables = `
  CREATE TABLE IF NOT EXISTS identities (
    provider TEXT NOT NULL,
    id TEXT NOT NULL,
    account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
    PRIMARY KEY (provider, id),
    UNIQUE (account, provider));`;

interface Identity extends StandInIdentity {
  readonly provider: string;
}

/** This server asks no provider: it believes the app's stand-in dialog. */
function identityOf({ provider, access_token }: { provider: string; access_token: string }): Identity {
  const identity = readStandInCredential(access_token);
  if (!identity || !['facebook', 'google'].includes(provider)) throw new Refusal('wrongCredentials');
  return { ...identity, provider };
}

function linkedAccount({ db }: Call, { provider, id }: Identity): Account | undefined {
  const sql = `SELECT accounts.* FROM identities JOIN accounts ON accounts.id = account
    WHERE provider = ? AND identities.id = ?`;
  return db.find(sql, provider, id);
}

/** Without an id, the provider is unlinked. */
function setLink(owner: Owner, provider: string, id?: string): void {
  const { db, account } = owner;
  db.run('DELETE FROM identities WHERE account = ? AND provider = ?', account, provider);
  if (id) db.run('INSERT INTO identities VALUES (?, ?, ?)', provider, id, account);
  const linked = db.all<Identity>('SELECT provider, id FROM identities WHERE account = ?', account);
  setFacts(owner, { providers: Object.fromEntries(linked.map((link) => [`${link.provider}_id`, link.id])) });
}

export const providerHandlers: Area['handlers'] = {
  coreLoginUserWithProviderPost(call, request) {
    const identity = identityOf(request);
    const linked = linkedAccount(call, identity);
    if (linked) return admit(call, linked);
    if (request.login_only) throw new Refusal('noAccountForProvider');

    const email = checkedEmail(request.email || identity.email);
    if (findAccount(call.db, email)) throw new Refusal('providerInUse');
    // The provider vouches for its own address, not for one that was typed.
    const is_active = Number(email === normalEmail(identity.email ?? ''));
    const account = createAccount(call, { email, password_hash: null, is_active }, request);
    setLink({ db: call.db, account: account.id }, identity.provider, identity.id);
    if (is_active) return admit(call, account);
    mailLink(call, 'activate', account);
    return new Refusal('notActivated');
  },

  coreResendActivationWithProviderPost(call, request) {
    const account = linkedAccount(call, identityOf(request));
    if (!account) throw new Refusal('noAccountForProvider');
    if (!account.is_active) mailLink(call, 'activate', account);
  },

  coreConnectUserToProviderPost(call, request) {
    const identity = identityOf(request);
    const linked = linkedAccount(call, identity);
    if (linked && linked.id !== call.account) throw new Refusal('providerInUse');
    setLink(call, identity.provider, identity.id);
  },

  coreDisconnectUserFromProviderPost: (call, { provider }) => setLink(call, provider),
};
