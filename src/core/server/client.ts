import * as v from 'valibot';
import { yieldToEvents } from '@/platform/appState';
import { withTimeout } from '@/platform/withTimeout';
import { type FailedResponse, RequestFailure, Unreached } from './failures';
import { type AnswerOf, type OperationName, operations, type RequestOf } from './operations';
import type { Operation } from './operations/operation';

export interface CallOptions {
  readonly language: string;
  readonly headers: Readonly<Record<string, string>>;
}

/** Sends one request and checks its answer. It keeps nothing between calls, least of all a token. */
export type ApiClient = <Name extends OperationName>(
  name: Name,
  body: RequestOf<Name>,
  options: CallOptions,
) => Promise<AnswerOf<Name>>;

/** The platform's `fetch`, or a server in the same process: `(url, init) => app.request(url, init)`. */
export type Fetch = (url: string, init: RequestInit) => Response | Promise<Response>;

function parseJson(text: string): unknown {
  try {
    return text === '' ? null : JSON.parse(text);
  } catch {
    return undefined;
  }
}

function toHttp(operation: Operation, body: object, { language, headers }: CallOptions) {
  const { method, path, sendsLanguage } = operation;
  const isPost = method === 'POST';
  const query = Object.entries({ ...(!isPost && body), ...(sendsLanguage && { lang: language }) })
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  const init: RequestInit = isPost
    ? { method, headers: { ...headers, 'Content-Type': 'application/json' }, body: JSON.stringify(body) }
    : { method, headers };
  return { address: query ? `${path}?${query}` : path, init };
}

function check(name: string, answer: v.GenericSchema, body: unknown): unknown {
  const checked = v.safeParse(answer, body, { abortEarly: true });
  if (checked.success) return checked.output;
  throw new RequestFailure(name, `unexpected answer at "${v.getDotPath(checked.issues[0]) ?? ''}"`);
}

/** How many items of a long list are checked at a time: on a slow phone, a few frames' work. */
const BATCH = 300;

/** A phone takes seconds to check a long diary, and would answer no touch meanwhile. */
async function checkLongList(name: string, answer: v.GenericSchema, body: readonly unknown[]) {
  const batches: unknown[] = [];
  for (let start = 0; start < body.length; start += BATCH) {
    if (start > 0) await yieldToEvents();
    batches.push(check(name, answer, body.slice(start, start + BATCH)));
  }
  return batches.flat();
}

export function createClient(server: string, fetch: Fetch): ApiClient {
  const base = server.replace(/\/+$/, '');

  async function exchange(address: string, init: RequestInit): Promise<FailedResponse> {
    const response = await fetch(base + address, init);
    const text = await response.text();
    return { status: response.status, text, body: parseJson(text) };
  }

  return async (name, body, options) => {
    const operation: Operation = operations[name];
    const { address, init } = toHttp(operation, body, options);
    const response = await withTimeout(operation.timeout, (signal) =>
      exchange(address, { ...init, signal }),
    ).catch(() => null);

    if (!response) throw new Unreached(name, 'no answer');
    if (response.status >= 300) throw new RequestFailure(name, `HTTP ${response.status}`, response);
    // The log-in page of a hotel's network answers every request with a success.
    if (response.body === undefined) throw new Unreached(name, 'the answer is no JSON');
    const { answer, isLongList } = operation;
    const checked =
      isLongList && Array.isArray(response.body)
        ? await checkLongList(name, answer, response.body)
        : check(name, answer, response.body);
    return checked as AnswerOf<typeof name>;
  };
}
