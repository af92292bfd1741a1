export interface Cipher {
  encrypt(text: string): Promise<string>;
  /** Rejects for a text that another key has encrypted or that was damaged. */
  decrypt(encrypted: string): Promise<string>;
}
