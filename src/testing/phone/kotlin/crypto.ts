/*
 * Stands in for Expo's crypto modules with Node's own, so tests encrypt and decrypt for real.
 * Sealed data is one buffer: 12 bytes of IV, the ciphertext, then a tag of 16. `encryptAsync`
 * joins these parts and `decryptAsync` cuts them by the same sizes.
 */
import { createCipheriv, createDecipheriv, randomBytes, randomUUID } from 'node:crypto';
import type { KotlinFake } from '../Phone';

const ivSize = 12;
const tagSize = 16;

class EncryptionKey {
  constructor(readonly raw: Buffer) {}

  static async generate() {
    return new EncryptionKey(randomBytes(32));
  }
  static async import(text: string, encoding: 'base64' | 'hex') {
    return new EncryptionKey(Buffer.from(text, encoding));
  }
  async encoded(encoding: 'base64' | 'hex') {
    return this.raw.toString(encoding);
  }
}

class SealedData {
  readonly ivSize = ivSize;
  readonly tagSize = tagSize;

  constructor(readonly raw: Buffer) {}

  /** The library's types promise to take a base64 text too; its Kotlin doesn't. */
  static fromCombined(combined: Uint8Array) {
    if (!ArrayBuffer.isView(combined)) throw new Error(`Cannot convert a ${typeof combined} to a ByteArray`);
    return new SealedData(Buffer.from(combined));
  }
  async combined(format?: 'base64' | 'bytes') {
    return format === 'base64' ? this.raw.toString('base64') : new Uint8Array(this.raw);
  }
}

export const fake: KotlinFake = () => ({
  ExpoCrypto: { randomUUID },
  ExpoCryptoAES: {
    EncryptionKey,
    SealedData,
    async encryptAsync(plaintext: Uint8Array, key: EncryptionKey) {
      // New for each call, since AES-GCM must not use an IV twice with one key.
      const iv = randomBytes(ivSize);
      const cipher = createCipheriv('aes-256-gcm', key.raw, iv);
      return new SealedData(
        Buffer.concat([iv, cipher.update(plaintext), cipher.final(), cipher.getAuthTag()]),
      );
    },
    async decryptAsync({ raw }: SealedData, key: EncryptionKey) {
      const cipher = createDecipheriv('aes-256-gcm', key.raw, raw.subarray(0, ivSize));
      // The tag has to be set before `final`, which throws if the key or the data doesn't match
      // it.
      cipher.setAuthTag(raw.subarray(-tagSize));
      // Five bytes of text make 33 sealed ones, and the result has 33 − 12 = 21: the text, then 16
      // zeros. Callers have to cope with that tail.
      const text = [cipher.update(raw.subarray(ivSize, -tagSize)), cipher.final()];
      // The buffer has the size that the cipher asks for, which may count the tag.
      return new Uint8Array(Buffer.concat(text, raw.length - ivSize));
    },
  },
});
