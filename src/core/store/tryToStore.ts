import type { AppDispatch } from './types';

/**
 * Waits until the state is stored, and tells false when that failed. A full disk must not hold up an upload, which may
 * be what saves the data.
 */
export async function tryToStore(dispatch: AppDispatch): Promise<boolean> {
  const [stored] = await Promise.allSettled([dispatch((_dispatch, _getState, { flush }) => flush())]);
  return stored.status === 'fulfilled';
}
