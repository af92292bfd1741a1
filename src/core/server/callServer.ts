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
  return withRecovery(request(name, body), reason);
}

/** The same for an operation of several requests, which starts anew after a recovery. */
export function withRecovery<Result>(
  operation: AppThunk<Promise<Result>>,
  reason: string,
): AppThunk<Promise<Result>> {
  const attempt: Retry<Result> = (recovered) => (dispatch) =>
    dispatch(operation).catch((failure: unknown) => dispatch(apiError(failure, reason, attempt, recovered)));
  return attempt([]);
}
