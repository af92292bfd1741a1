import { deviceFacts } from '@/platform/deviceFacts';
import { getLang } from '../catalogs/getLang';
import type { AppThunk, RootState } from '../store/types';
import { NOT_LOGGED_IN } from './failures';
import { type AnswerOf, type OperationName, operations, type RequestOf } from './operations';
import { currentSession } from './session';

export interface Credential {
  readonly token: string;
  /** The kind of log-in; the platform's name when absent. */
  readonly token_type?: string;
}

export function tokenTypeOf(user: Partial<Credential> | null): string {
  return user?.token_type && user.token_type !== 'default' ? user.token_type : deviceFacts.platform;
}

/** The value of the header "Authorization". */
export function authorizationOf(credential: Credential): string {
  return `${tokenTypeOf(credential)} ${credential.token}`;
}

/** The signed-in user's token; throws `NOT_LOGGED_IN` when there is none. */
export function checkToken({ auth: { user } }: RootState): Credential {
  if (!user?.token) throw NOT_LOGGED_IN;
  return { token: user.token, token_type: user.token_type };
}

function appHeaders({ auth }: RootState): Record<string, string> {
  return {
    'X-Client-Type': deviceFacts.platform,
    'X-App-Package': deviceFacts.applicationId,
    'X-App-Version': /\d+\.\d+/.exec(deviceFacts.appVersion)?.[0] ?? '',
    'X-Authenticated-Userid': String(auth.user?.user_id ?? 0),
  };
}

function headersOf(name: OperationName, state: RootState): Record<string, string> {
  const { needsToken, sendsTimezone } = operations[name];
  return {
    ...appHeaders(state),
    ...(needsToken && { Authorization: authorizationOf(checkToken(state)) }),
    ...(sendsTimezone && { Timezone: new Intl.DateTimeFormat().resolvedOptions().timeZone }),
  };
}

/**
 * One request and no recovery: it rejects with a `RequestFailure`, or with `NOT_LOGGED_IN` when the user has
 * no token or has left by the time of the answer. Outside a sync, `callServer` is the usual way.
 *
 * A `foreign` token, such as that of a log-in that is not stored, travels on this request alone and with
 * nothing that names the signed-in user.
 */
export function request<Name extends OperationName>(
  name: Name,
  body: RequestOf<Name>,
  foreign?: Credential,
): AppThunk<Promise<AnswerOf<Name>>> {
  return async (dispatch, getState, { client }) => {
    const session = dispatch(currentSession());
    const headers = foreign ? { Authorization: authorizationOf(foreign) } : headersOf(name, getState());
    return client(name, body, { language: getLang(), headers }).finally(session.assertCurrent);
  };
}
