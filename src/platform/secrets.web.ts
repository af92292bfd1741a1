/*
 * Turns texts into base64 of AES-GCM data and back. Both exported functions end in the same cipher
 * and differ in the key: one keeps a random key in IndexedDB, the other derives it from a text.
 */
import { createStore, get, set, type UseStore } from 'idb-keyval';
import type { Cipher } from './Cipher';
import { transact } from './storage.web';

const keyName = 'state-key';
const ivLength = 12;

function toBase64(bytes: Uint8Array): string {
  // One at a time, as a long text spread into a single call could exceed the engine's limit on
  // arguments.
  let characters = '';
  for (const byte of bytes) characters += String.fromCharCode(byte);
  return btoa(characters);
}

function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
}

function cipherWith(key: CryptoKey): Cipher {
  return {
    async encrypt(text) {
      // New for each text: AES-GCM loses its protection when a key meets the same IV twice.
      const iv = crypto.getRandomValues(new Uint8Array(ivLength));
      const sealed = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        key,
        new TextEncoder().encode(text),
      );
      // The IV goes in front, where decrypt cuts it off. A text of 5 bytes gives 12 + 5 + 16 for
      // the tag = 33 bytes, or 44 characters.
      return toBase64(new Uint8Array([...iv, ...new Uint8Array(sealed)]));
    },
    async decrypt(encrypted) {
      const bytes = fromBase64(encrypted);
      const iv = bytes.subarray(0, ivLength);
      // Rejects when the key is another one or a byte has changed.
      const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.subarray(ivLength));
      return new TextDecoder().decode(text);
    },
  };
}

/** A cipher whose key can be used but not read; rejects where the browser offers no encryption. */
export async function deviceCipher(): Promise<Cipher> {
  const openKeys = createStore('brelvio-secrets', 'keys');
  const store: UseStore = (mode, call) => openKeys(mode, (keys) => transact(keys, call));
  const stored = await get<CryptoKey>(keyName, store);
  if (stored) return cipherWith(stored);
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Stored before the cipher is handed out, so nothing gets encrypted with a key that wasn't kept.
  await set(keyName, key, store);
  return cipherWith(key);
}

export async function cipherFromText(secret: string): Promise<Cipher> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(secret));
  return cipherWith(await crypto.subtle.importKey('raw', digest, 'AES-GCM', false, ['encrypt', 'decrypt']));
}
