/*
 * Draws a random id at the first start and keeps it in localStorage; where storage throws, the id
 * lasts until the page is reloaded.
 */
import { randomHex } from './randomHex';

const key = 'deviceId';

function storedId(): string {
  const created = randomHex(8);
  try {
    const known = localStorage.getItem(key);
    if (known) return known;
    localStorage.setItem(key, created);
  } catch (error) {
    console.log('The browser keeps no device id', error);
  }
  return created;
}

const id = storedId();

export function uniqueId(): string {
  return id;
}
