import type { Area, Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { hashDigest, matchesDigest } from '../frame/secrets';
import { findLink, mailLink, revokeLinks } from './links';
import { unlinkDoubtfulProviders } from './providers';
import { checkedEmail, createAccount } from './signUp';
import { admit, findToken, revokeTokens } from './tokens';
import { type Account, accountOf, changeAccount, findAccount } from './user';

function withPassword(account: Account | undefined, digest = ''): Account {
  if (!account) throw new Refusal('wrongCredentials');
  if (!account.password_hash)
    throw new Refusal(account.is_active ? 'noPassword' : 'noPasswordAndNotActivated');
  if (!matchesDigest(digest, account.password_hash)) throw new Refusal('wrongCredentials');
  return account;
}

/** Whoever opens the link has shown that the address is theirs: it activates, and ends every other way in. */
export function resetPassword(call: Call, secret: string, digest: string): void {
  const owner = { db: call.db, account: findLink(call, 'password', secret).account };
  changeAccount(owner, { password_hash: hashDigest(digest, call.settings.passwordCost), is_active: 1 });
  revokeTokens(owner);
  revokeLinks(owner);
  unlinkDoubtfulProviders(owner);
}

/** The calls that take or set a password. */
export const passwordHandlers: Area['handlers'] = {
  coreRegisterUserPost(call, request) {
    const email = checkedEmail(request.email);
    if (findAccount(call.db, email)) throw new Refusal('emailInUse');
    const password_hash = hashDigest(request.password, call.settings.passwordCost);
    mailLink(call, 'activate', createAccount(call, { email, password_hash, is_active: 0 }, request));
  },

  coreLoginUserPost(call, { username, password, prev_token }) {
    if (password || !prev_token) return admit(call, withPassword(findAccount(call.db, username), password));
    // The name may have changed on another device: the token alone tells the account.
    return admit(call, accountOf({ db: call.db, account: findToken(call, prev_token).account }));
  },

  coreResendActivationPost(call, { username, password }) {
    const account = withPassword(findAccount(call.db, username), password);
    if (!account.is_active) mailLink(call, 'activate', account);
  },

  /** The answer doesn't tell whether the address has an account. */
  coreForgotPasswordPost(call, { email }) {
    const account = findAccount(call.db, email);
    if (account) mailLink(call, 'password', account);
  },

  coreChangePasswordPost(call, { current_password, password }) {
    withPassword(accountOf(call), current_password);
    changeAccount(call, { password_hash: hashDigest(password, call.settings.passwordCost) });
    revokeTokens(call, call.token);
    revokeLinks(call);
  },

  /** The address changes when its owner opens the link. */
  coreChangeEmailPost(call, request) {
    const { id } = withPassword(accountOf(call), request.password);
    const email = checkedEmail(request.email);
    if (findAccount(call.db, email)) throw new Refusal('emailInUse');
    mailLink(call, 'confirm', { id, email });
  },
};
