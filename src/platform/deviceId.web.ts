const key = 'deviceId';

function storedId(): string {
  // `randomUUID` exists on https only.
  const created = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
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
