import type { AppThunk } from '../../core/store/types';

/** Nobody can sign in yet, and without an account there is nothing to bring into step. */
export function sync(): AppThunk<Promise<void>> {
  return () => Promise.resolve();
}
