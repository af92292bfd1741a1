/*
 * Keeps the signed-in user and the flags around logging in and out. A log-in action raises
 * `loading`, `LOGIN_SUCCESS` stores the user, and `LOGIN_CLEAR` or a matching `API_ERROR` lowers
 * `loading` again. The `session` number changes whenever a user enters an empty state or is signed
 * out, so different numbers mean different sessions.
 */
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { AuthState, AuthUser } from './model';

/**
 * An `API_ERROR` ends the loading state only when its reason is listed here; failures of other
 * requests leave the log-in untouched.
 */
const loginReasons = new Set(['LOGIN', 'LOGIN_FORCE_DEVICE_ID', 'LOGIN_WITH_PROVIDER', 'CHECK_TOKEN']);

/**
 * A state without a number counts as 0, so the first session is 1.
 */
const nextSession = ({ session = 0 }: AuthState) => session + 1;

/**
 * Once `password_set` or `pain_guide_available` is true, it stays true through a repeated log-in
 * whose answer lacks it or says false.
 */
function signIn(state: AuthState, payload: AuthUser): AuthState {
  const { user: before } = state;
  const user = {
    ...payload,
    password_set: before?.password_set || payload.password_set,
    pain_guide_available: before?.pain_guide_available || payload.pain_guide_available,
  };
  // A log-in over an existing user continues the session. From a signed-out state at 3, signing in
  // gives 4, logging in again keeps 4 and signing out gives 5.
  return { ...state, user, session: before ? state.session : nextSession(state) };
}

/**
 * Also ends a running log-in and password query, so no flag of the old session stays raised.
 */
function signOut(state: AuthState): AuthState {
  return {
    ...state,
    user: null,
    session: nextSession(state),
    loading: false,
    logout_attempt_flag: false,
    requesting_password_set: false,
  };
}

export const AuthReducer: SliceReducer<AuthState> = (state = { user: null }, action) => {
  // Checked ahead of the switch because `isLogout` decides by the whole action. `logged_out` is
  // set here but not by `AUTH_FLUSH`, which clears the user as well.
  if (isLogout(action)) return { ...signOut(state), logged_out: true };
  switch (action.type) {
    case 'APP_OPEN':
      // Returns the same object when the flag is not raised, so subscribers see no change.
      return state.logout_attempt_flag ? { ...state, logout_attempt_flag: false } : state;

    case 'LOGIN':
    case 'LOGIN_WITH_PROVIDER':
      return { ...state, loading: true, error: false };
    // The overlay stays for the first sync, and whoever logs in ends it.
    case 'LOGIN_SUCCESS':
      return signIn(state, action.payload);
    case 'LOGIN_CLEAR':
      return { ...state, loading: false, error: false };
    case 'API_ERROR':
      return loginReasons.has(action.reason) ? { ...state, loading: false, error: true } : state;

    case 'SET_LOGOUT_ATTEMPT_FLAG':
      return { ...state, logout_attempt_flag: action.payload };
    case 'AUTH_FLUSH':
      return { ...signOut(state), error: false };

    case 'SET_USER':
      // Merges over the known user, so fields missing from the payload, such as the token, are
      // kept. `is_institution` is put back to its earlier value even when the payload carries one.
      return {
        ...state,
        // A field of the server's record that is no fact about the signed-in user.
        user: { ...state.user, ...action.payload, is_institution: state.user?.is_institution },
        full_user_received: true,
      };
    case 'GET_IS_PASSWORD_SET_REQUEST':
      return { ...state, requesting_password_set: true };
    case 'GET_IS_PASSWORD_SET_SUCCESS':
      return { ...state, user: { ...state.user, ...action.payload.content }, requesting_password_set: false };
    case 'GET_IS_PASSWORD_SET_FAILURE':
      // The user stays as it was; only the running query is marked as ended.
      return { ...state, requesting_password_set: false };

    default:
      return state;
  }
};
