import * as v from 'valibot';
import { maybe, numberOrText } from './operations/operation';
import { ResultCode } from './operations/resultCodes';
import { Api } from './texts';

/** What a failed operation rejects with. Compare its code through `resultCodeOf`: it may be a text. */
export interface ApiErrorResult {
  readonly result_code: number | string;
  /** For the user, in the interface language. */
  readonly result_msg?: string;
  /** No answer came, but the server may have done what it was asked. */
  readonly isUnreached?: boolean;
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

/** The server was not reached: no answer came, or only the log-in page of a hotel's network. */
export class Unreached extends RequestFailure {}

/** The failure of a call that needs the user's token when there is none, or whose user has left meanwhile. */
export const NOT_LOGGED_IN: ApiErrorResult = {
  result_code: ResultCode.none,
  get result_msg() {
    return Api.text('error_not_logged_in');
  },
};

const refusal = v.object({ result_code: numberOrText, result_msg: maybe(v.string()) });

/** A refusal in plain text may hold letters as \u00fc. What can't be read so is a page or a trace, and nothing to show. */
function readPlainText(text: string): string | undefined {
  try {
    return JSON.parse(`"${text.trim()}"`) as string;
  } catch {
    return undefined;
  }
}

/** Turns whatever a call rejected with into the one shape that screens know. */
export function toErrorResult(failure: unknown): ApiErrorResult {
  const response = failure instanceof RequestFailure ? failure.response : undefined;
  const coded = v.safeParse(refusal, response ? response.body : failure);
  if (coded.success) return coded.output;

  const told = v.safeParse(v.object({ result_msg: v.string() }), response?.body);
  if (told.success) return { result_code: '-1', result_msg: told.output.result_msg };
  const text = response?.body === undefined ? readPlainText(response?.text ?? '') : response.body;
  const isSentence = typeof text === 'string' && text !== '' && !text.includes('<');
  const result_msg = isSentence ? text : Api.text('error_in_data_connection');
  return { result_code: '-1', result_msg, ...(failure instanceof Unreached && { isUnreached: true }) };
}

/** The code of a failed request or of an `ApiErrorResult`, as a number; -1 when there is none. */
export function resultCodeOf(failure: unknown): number {
  return Number(toErrorResult(failure).result_code);
}
