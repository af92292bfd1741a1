/*
 * Resolves at once and leaves the native splash screen alone.
 */
import type { launchScreen as real } from '../launchScreen';

export const launchScreen: typeof real = { keep: async () => true, hide: async () => {} };
