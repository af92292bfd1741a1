/*
 * Gives browser tests one object, globalThis.brelvio, through which they can read the store, have
 * it flushed and navigate directly.
 */
import { hasDeveloperTools } from '@/core/config/getConfig';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { flush } from '@/core/store/getStore';
import type { AppStore } from '@/core/store/types';

export interface TestHook {
  readonly store: AppStore;
  readonly flush: typeof flush;
  readonly getCurrentScreen: typeof getCurrentScreen;
  readonly navigation: typeof rootNavigation;
}

/** Exposes the state to browser tests, except in production builds. */
export function openTestHook(store: AppStore): void {
  // Without the developer tools the global is not created at all, so a test cannot run against
  // such a build.
  if (hasDeveloperTools())
    Object.assign(globalThis, {
      brelvio: { store, flush, getCurrentScreen, navigation: rootNavigation } satisfies TestHook,
    });
}
