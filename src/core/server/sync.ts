import type { AppThunk } from '../store/types';

/** Starts a sync with the server, or joins the one that runs. */
export function sync(): AppThunk<Promise<void>> {
  return (dispatch, _getState, services) => dispatch(services.sync());
}
