import { hasDeveloperTools } from '../config/getConfig';
import { flush } from '../store/getStore';
import type { AppStore } from '../store/types';

export interface TestHook {
  readonly store: AppStore;
  readonly flush: typeof flush;
}

/** Browser tests reach the state here. A production build has no such door. */
export function openTestHook(store: AppStore): void {
  if (hasDeveloperTools()) Object.assign(globalThis, { brelvio: { store, flush } satisfies TestHook });
}
