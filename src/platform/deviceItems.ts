import { openStorage } from './storage';

const storage = openStorage('device');

/** Small texts of this device that belong to no account: the colour theme, the push token, the last time zone. */
export const deviceItems = {
  async getItem(key: string): Promise<string | null> {
    const [value] = await storage.getMany([key]);
    return value ?? null;
  },
  setItem(key: string, value: string): Promise<void> {
    return storage.write(new Map([[key, value]]));
  },
  removeItem(key: string): Promise<void> {
    return storage.write(new Map([[key, null]]));
  },
};
