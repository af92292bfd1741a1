import type { AppThunk } from '../store/types';

/** Starts a sync with the server. While one runs, the request is for the next. */
export function sync(): AppThunk<Promise<void>> {
  return (dispatch, _getState, services) => dispatch(services.sync());
}
