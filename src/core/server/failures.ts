import * as v from 'valibot';
import { maybe, numberOrText } from './operations/operation';
import { ResultCode } from './operations/resultCodes';
import { Api } from './texts';

/** What a failed operation rejects with. Compare its code through `resultCodeOf`: it may be a text. */
export interface ApiErrorResult {
  readonly result_code: number | string;
  /** For the user, in the interface language. */
  readonly result_msg?: string;
}

export interface FailedResponse {
  readonly status: number;
  /** Undefined when the text is no JSON. */
  readonly body: unknown;
  readonly text: string;
}

/** A request that failed. Its message is fit for a crash report: it holds nothing of either body. */
export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';

  constructor(
    operation: string,
    problem: string,
    /** The server's refusal; absent when no usable answer came. */
    readonly response?: FailedResponse,
  ) {
    super(`${operation}: ${problem}`);
  }
}

/** The failure of a call that needs the user's token when there is none, or whose user has left meanwhile. */
export const NOT_LOGGED_IN: ApiErrorResult = {
  result_code: ResultCode.none,
  result_msg: 'You are not logged in',
};

const refusal = v.object({ result_code: numberOrText, result_msg: maybe(v.string()) });

/** A text with quotes, backslashes or line breaks is a page or a trace, and nothing to show. */
const isSentence = (text: string) => /^[^"\\<\p{Cc}]+$/u.test(text);

/** Turns whatever a call rejected with into the one shape that screens know. */
export function toErrorResult(failure: unknown): ApiErrorResult {
  const response = failure instanceof RequestFailure ? failure.response : undefined;
  const coded = v.safeParse(refusal, response ? response.body : failure);
  if (coded.success) return coded.output;

  const told = v.safeParse(v.object({ result_msg: v.string() }), response?.body);
  const text = typeof response?.body === 'string' ? response.body : (response?.text ?? '');
  const fallback = isSentence(text) ? text : Api.text('error_in_data_connection');
  return { result_code: '-1', result_msg: told.success ? told.output.result_msg : fallback };
}

/** The code of a failed request or of an `ApiErrorResult`, as a number; -1 when there is none. */
export function resultCodeOf(failure: unknown): number {
  return Number(toErrorResult(failure).result_code);
}
