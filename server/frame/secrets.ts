import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** For tokens and links. */
export function newSecret(): string {
  return randomBytes(24).toString('base64url');
}

/** What is stored of a secret, so that the storage itself opens nothing. */
export function hashSecret(secret: string): string {
  return createHash('sha256').update(secret).digest('base64url');
}

function slowHash(digest: string, salt: string, cost: number): Buffer {
  return scryptSync(digest, salt, 32, { N: cost, maxmem: 2 ** 28 });
}

/** The digest that the app sends opens the account as the password does, so it is stored like one. */
export function hashDigest(digest: string, cost = 2 ** 16): string {
  const salt = newSecret();
  return [cost, salt, slowHash(digest, salt, cost).toString('base64url')].join(':');
}

export function matchesDigest(digest: string, stored: string): boolean {
  const [cost, salt = '', hash = ''] = stored.split(':');
  return timingSafeEqual(slowHash(digest, salt, Number(cost)), Buffer.from(hash, 'base64url'));
}
