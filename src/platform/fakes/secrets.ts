/*
 * Encrypts for real with AES-256-GCM from Node, so a wrong key or a changed text fails in tests
 * too.
 */
import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';
import type { Cipher } from '../Cipher';
import type * as real from '../secrets';

function cipherWith(key: Buffer): Cipher {
  return {
    async encrypt(text) {
      // A fresh one for each text, because GCM breaks when a key meets the same IV twice. Equal
      // texts therefore encrypt differently.
      const iv = randomBytes(12);
      const cipher = createCipheriv('aes-256-gcm', key, iv);
      const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
      // `decrypt` relies on this order: 12 bytes of IV, 16 of tag, then the text. "abc" makes 12 +
      // 16 + 3 = 31 bytes, or 44 base64 characters.
      return Buffer.concat([iv, cipher.getAuthTag(), sealed]).toString('base64');
    },
    async decrypt(encrypted) {
      const bytes = Buffer.from(encrypted, 'base64');
      const decipher = createDecipheriv('aes-256-gcm', key, bytes.subarray(0, 12));
      // Must come before `final`, which checks the tag and throws if it doesn't match.
      decipher.setAuthTag(bytes.subarray(12, 28));
      return Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString('utf8');
    },
  };
}

/**
 * SHA-256 turns a secret of any length into the 32 bytes that the cipher needs.
 */
export const cipherFromText: typeof real.cipherFromText = async (secret) =>
  cipherWith(createHash('sha256').update(secret).digest());

export const deviceCipher: typeof real.deviceCipher = () => cipherFromText('the key of this device');
