import type { ApiError } from '../store/types';

/**
 * Acts on a failed call. Where its code has a recovery (a silent log-in, a repair) the promise follows the
 * retry; in every other case it rejects with an `ApiErrorResult`.
 */
export const apiError: ApiError = (failure, reason, retry, recovered) => (dispatch, _getState, services) =>
  dispatch(services.apiError(failure, reason, retry, recovered));
