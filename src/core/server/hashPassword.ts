import { md5, sha1 } from '@noble/hashes/legacy.js';
import { sha256, sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getConfig } from '../config/getConfig';

const digests = new Map(Object.entries({ md5, sha1, sha256, sha512 }));

function hex(name: string, text: string): string {
  const digest = digests.get(name);
  if (!digest) throw new Error(`Unknown password digest "${name}"`);
  return bytesToHex(digest(utf8ToBytes(text)));
}

/** What the server gets in place of a password. It opens the account just the same: never store or log it. */
export function hashPassword(
  password: string,
  salt = getConfig('BRV_PASSWORD_SALT'),
  outerDigest = getConfig('BRV_PASSWORD_DIGEST'),
): string {
  return hex(outerDigest, salt + hex('md5', password));
}
