import type { AppThunk } from '@/core/store/types';

/** Does nothing yet: syncing needs an account, and there is no sign-in. */
export function sync(): AppThunk<Promise<void>> {
  return () => Promise.resolve();
}
