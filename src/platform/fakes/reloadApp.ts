/*
 * Counts the requests to reload and restarts nothing; the count grows until a test resets it.
 */
import type { reloadApp as real } from '../reloadApp';

export const reloads = { count: 0 };

export const reloadApp: typeof real = async () => {
  reloads.count += 1;
};
