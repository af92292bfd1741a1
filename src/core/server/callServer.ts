import type { AppThunk, Retry } from '../store/types';
import { apiError } from './apiError';
import type { AnswerOf, OperationName, RequestOf } from './operations';
import { request } from './request';

/**
 * The way of an operation to the server: check the token, call, recover from what can be recovered, and call
 * once more. It resolves only with the answer to its own request, and only for the user who made it; otherwise
 * it rejects with an `ApiErrorResult`. `reason` names the operation in the `API_ERROR` action.
 */
export function callServer<Name extends OperationName>(
  name: Name,
  body: RequestOf<Name>,
  reason: string,
): AppThunk<Promise<AnswerOf<Name>>> {
  const attempt: Retry<AnswerOf<Name>> = (recovered) => (dispatch) =>
    dispatch(request(name, body)).catch((failure: unknown) =>
      dispatch(apiError(failure, reason, attempt, recovered)),
    );
  return attempt([]);
}
