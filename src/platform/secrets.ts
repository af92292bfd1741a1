import {
  aesDecryptAsync,
  aesEncryptAsync,
  AESEncryptionKey,
  AESSealedData,
  CryptoDigestAlgorithm,
  digestStringAsync,
} from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import type { Cipher } from './Cipher';

const keyName = 'state-key';

function cipherWith(key: AESEncryptionKey): Cipher {
  return {
    async encrypt(text) {
      const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
      return sealed.combined('base64');
    },
    async decrypt(encrypted) {
      // The library's types allow the base64 text itself, but its Android side takes only bytes.
      const combined = Uint8Array.from(atob(encrypted), (character) => character.charCodeAt(0));
      const sealed = AESSealedData.fromCombined(combined);
      const bytes = await aesDecryptAsync(sealed, key);
      // The library returns its whole buffer, which a phone's cipher may size generously.
      return new TextDecoder().decode(bytes.slice(0, combined.length - sealed.ivSize - sealed.tagSize));
    },
  };
}

/** A cipher whose key is kept in the secure store; rejects while that is unavailable. */
export async function deviceCipher(): Promise<Cipher> {
  const stored = await SecureStore.getItemAsync(keyName);
  if (stored !== null) return cipherWith(await AESEncryptionKey.import(stored, 'base64'));
  const key = await AESEncryptionKey.generate();
  await SecureStore.setItemAsync(keyName, await key.encoded('base64'));
  return cipherWith(key);
}

export async function cipherFromText(secret: string): Promise<Cipher> {
  const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, secret);
  return cipherWith(await AESEncryptionKey.import(digest, 'hex'));
}
