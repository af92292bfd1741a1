/*
 * Lets a user in through an identity at a provider. A log-in turns the credential into an
 * identity, looks for the account linked to it and creates one if there is none. Links are written
 * in setLink, which copies them into the profile's facts each time, so that both stay in step. A
 * link also keeps the provider's address, by which a password reset tells which links to drop.
 */
import { readStandInCredential, type StandInIdentity } from '@/core/server/standInCredential';
import { setFacts } from '../diary/profile';
import type { Area, Call } from '../frame/area';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { mailLink } from './links';
import { checkedEmail, createAccount } from './signUp';
import { admit } from './tokens';
import { type Account, accountOf, findAccount, normalEmail } from './user';

/**
 * The primary key gives an identity to one account at most; the UNIQUE pair gives an account one
 * identity per provider.
 */
export const providerTables = `
  CREATE TABLE IF NOT EXISTS provider_identities (
    provider TEXT NOT NULL,
    id TEXT NOT NULL,
    email TEXT NOT NULL,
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
  // Both tables have an id and an email, so just the account's columns are selected and the ids
  // are qualified.
  const sql = `SELECT accounts.* FROM provider_identities JOIN accounts ON accounts.id = account
    WHERE provider = ? AND provider_identities.id = ?`;
  return db.find(sql, provider, id);
}

/** Without an identity, the provider is unlinked. */
function setLink(owner: Owner, provider: string, identity?: Identity): void {
  const { db, account } = owner;
  // The old row goes first, since UNIQUE (account, provider) would refuse a second one. An
  // identity that belongs to another account would still fail on the primary key, so callers look
  // for that beforehand.
  db.run('DELETE FROM provider_identities WHERE account = ? AND provider = ?', account, provider);
  if (identity) {
    const { id, email = '' } = identity;
    db.run('INSERT INTO provider_identities VALUES (?, ?, ?, ?)', provider, id, normalEmail(email), account);
  }
  const linked = db.all<Identity>('SELECT provider, id FROM provider_identities WHERE account = ?', account);
  // Built anew from all remaining rows: identity 42 at google gives google_id: '42', and an
  // unlinked provider drops out.
  setFacts(owner, { providers: Object.fromEntries(linked.map((link) => [`${link.provider}_id`, link.id])) });
}

/** Leaves those that vouch for the account's address. Whoever used that address first may have linked the others. */
export function unlinkDoubtfulProviders(owner: Owner): void {
  const { db, account } = owner;
  const sql = 'SELECT provider FROM provider_identities WHERE account = ? AND email <> ?';
  // Both addresses were normalised when stored, so a plain comparison will do.
  const doubtful = db.all<Identity>(sql, account, accountOf(owner).email);
  for (const { provider } of doubtful) setLink(owner, provider);
}

export const providerHandlers: Area['handlers'] = {
  coreLoginUserWithProviderPost(call, request) {
    const identity = identityOf(request);
    const linked = linkedAccount(call, identity);
    if (linked) return admit(call, linked);
    if (request.login_only) throw new Refusal('noAccountForProvider');

    const email = checkedEmail(request.email || identity.email);
    // An existing account with this address isn't linked automatically; that takes
    // coreConnectUserToProviderPost, called for that account.
    if (findAccount(call.db, email)) throw new Refusal('providerInUse');
    // The provider vouches for its own address, not for one that was typed.
    const is_active = Number(email === normalEmail(identity.email ?? ''));
    // A typed address that differs from the provider's gives is_active 0 and needs the mailed
    // link. Without a typed one both sides are equal, and the account starts with 1.
    const account = createAccount(call, { email, password_hash: null, is_active }, request);
    setLink({ db: call.db, account: account.id }, identity.provider, identity);
    if (is_active) return admit(call, account);
    mailLink(call, 'activate', account);
    // Returned and not thrown, unlike the refusals above, as the new account and its queued mail
    // exist by now.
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
    // Connecting an identity that is already the caller's own is allowed and just renews its row.
    if (linked && linked.id !== call.account) throw new Refusal('providerInUse');
    setLink(call, identity.provider, identity);
  },

  // With no identity given, setLink deletes the row and inserts none.
  coreDisconnectUserFromProviderPost: (call, { provider }) => setLink(call, provider),
};
