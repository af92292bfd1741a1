import { NOT_LOGGED_IN, toErrorResult } from '@/core/server/failures';
import type { ApiError } from '@/core/store/types';

export const apiError: ApiError = (failure, reason) => async (dispatch) => {
  if (failure === NOT_LOGGED_IN && reason !== 'CHECK_TOKEN') throw failure;
  const result = toErrorResult(failure);
  dispatch({ type: 'API_ERROR', error: result.result_msg, errorCode: result.result_code, reason });
  throw result;
};
