import type { Cipher } from '@/platform/Cipher';

// No JSON text begins like this, so that texts in clear are told apart.
const mark = 'sealed:';

export const isSealed = (text: string) => text.startsWith(mark);

export async function seal(text: string, cipher: Cipher): Promise<string> {
  return mark + (await cipher.encrypt(text));
}

export async function unseal(text: string, cipher: Cipher): Promise<string> {
  return cipher.decrypt(text.slice(mark.length));
}
