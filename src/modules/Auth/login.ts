import { trackLogin } from '@/core/reporting/tracking';
import { callServer } from '@/core/server/callServer';
import { type ApiErrorResult, NOT_LOGGED_IN } from '@/core/server/failures';
import { getDeviceDetails, getDeviceId } from '@/core/server/getDeviceId';
import { hashPassword } from '@/core/server/hashPassword';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { checkToken, type Credential, request, tokenTypeOf } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { waitWithLimit } from '@/core/waitWithLimit';
import { deviceFacts } from '@/platform/deviceFacts';
import { uniqueId } from '@/platform/deviceId';
import type { AuthAction, AuthUser } from './model';
import { registerStoredPushToken } from './pushToken';
import { Auth } from './texts';

export type LoginPayload = AuthUser & Credential;

export function clearLogin(): AuthAction {
  return { type: 'LOGIN_CLEAR' };
}

export function authFlush(): AuthAction {
  return { type: 'AUTH_FLUSH' };
}

/** A log-in that only fetches a token poses as another device, so that the stored log-in stays valid. */
export function loginDevice(tokenOnly: boolean): AppThunk<{ device_id: string; device_details: string }> {
  return (_dispatch, _getState, { random }) => ({
    device_id: getDeviceId() + (tokenOnly ? String(random()) : ''),
    device_details: getDeviceDetails(),
  });
}

/** Shows the app's overlay from the start of a log-in. After a success it stays until the caller ends it. */
export function underLoginOverlay(
  type: 'LOGIN' | 'LOGIN_WITH_PROVIDER',
  logIn: AppThunk<Promise<LoginPayload>>,
): AppThunk<Promise<LoginPayload>> {
  return async (dispatch, getState) => {
    dispatch({ type });
    try {
      return await dispatch(logIn);
    } catch (failure) {
      // Not every failure is an `API_ERROR`, which ends the overlay by itself.
      if (failure !== NOT_LOGGED_IN && getState().auth.loading) dispatch(clearLogin());
      throw failure;
    }
  };
}

/** Asks the server for a token and stores nothing. */
export function login(
  username: string,
  password: string,
  tokenOnly = false,
): AppThunk<Promise<LoginPayload>> {
  return underLoginOverlay('LOGIN', async (dispatch, getState) => {
    const token_type = tokenTypeOf(tokenOnly ? null : getState().auth.user);
    const body = {
      username,
      password: hashPassword(password),
      token_type,
      ...dispatch(loginDevice(tokenOnly)),
    };
    const answer = await dispatch(callServer('coreLoginUserPost', body, 'LOGIN'));
    return { ...answer, password_set: true, token_type };
  });
}

export function differentAccount(): ApiErrorResult {
  return { result_code: ResultCode.none, result_msg: Auth.text('login_different_account_text') };
}

/** Goes by the id: the address may have changed on another phone, or not have arrived yet. */
export function isOtherAccount(user: AuthUser | null, payload: LoginPayload): boolean {
  return user?.user_id !== undefined && Number(user.user_id) !== payload.user_id;
}

/**
 * Makes a log-in the current one. While one user's diary is on the device, another account is refused: the next
 * sync would carry that diary into it.
 */
export function saveToken(payload: LoginPayload): AppThunk<Promise<LoginPayload>> {
  return async (dispatch, getState) => {
    const { user } = getState().auth;
    if (isOtherAccount(user ?? { user_id: getState().sync.owner_id }, payload)) {
      dispatch(clearLogin());
      throw differentAccount();
    }
    trackLogin(`${deviceFacts.platform} ${tokenTypeOf(payload)}`, Boolean(payload.is_institution_member));
    dispatch({ type: 'LOGIN_SUCCESS', payload, isNewUser: !user });
    return payload;
  };
}

/**
 * Stores a log-in and runs the first sync. Rejects when that fails, although the user is signed in by then. A server
 * that takes long to answer holds nobody up: the sync then goes on behind the free app.
 */
export function finishLogin(
  payload: LoginPayload,
  firstSync: AppThunk<Promise<void>> = sync(),
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(saveToken(payload));
    const session = dispatch(currentSession());
    void dispatch(registerStoredPushToken());
    await waitWithLimit(dispatch(firstSync)).finally(() => session.isCurrent() && dispatch(clearLogin()));
  };
}

export function loginAndSync(username: string, password: string): AppThunk<Promise<LoginPayload>> {
  return async (dispatch) => {
    const payload = await dispatch(login(username, password));
    await dispatch(finishLogin(payload));
    return payload;
  };
}

/**
 * Logs in again with the stored token in place of a password. With `forceRawDeviceId` it only introduces the
 * device to the server, and the stored token stays. Recovers from nothing: it is a recovery itself. Nothing covers the
 * app meanwhile, as the user may be writing.
 */
export function loginSilently(forceRawDeviceId: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { user } = getState().auth;
    const token_type = tokenTypeOf(user);
    const body = {
      username: user?.username ?? '',
      prev_token: checkToken(getState()).token,
      token_type,
      ...dispatch(loginDevice(false)),
      ...(forceRawDeviceId && { device_id: uniqueId() }),
    };
    const session = dispatch(currentSession());
    const answer = await dispatch(request('coreLoginUserPost', body));
    if (!forceRawDeviceId) await session.dispatch(saveToken({ ...answer, token_type }));
  };
}
