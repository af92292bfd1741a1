import type { AppDispatch, AppThunk, RootState } from '../store/types';
import { NOT_LOGGED_IN } from './failures';

/** The time for which one user, or nobody, is signed in. A renewed token doesn't end it; a logout does. */
export interface Session {
  readonly isCurrent: () => boolean;
  /** Throws `NOT_LOGGED_IN` once the session is over. */
  readonly assertCurrent: () => void;
  /** Refuses in the same way, so that long work can neither send nor store anything for the next user. */
  readonly dispatch: AppDispatch;
}

/** Taken before asking the server: an answer belongs to the user who asked for it. */
export function currentSession(): AppThunk<Session> {
  return (dispatch, getState) => {
    const started = getState().auth.session;
    const isCurrent = () => getState().auth.session === started;
    function assertCurrent() {
      if (!isCurrent()) throw NOT_LOGGED_IN;
    }
    function guarded(action: AppThunk<unknown>) {
      assertCurrent();
      return dispatch(action);
    }
    return { isCurrent, assertCurrent, dispatch: guarded as AppDispatch };
  };
}

const latestByStore = new WeakMap<() => RootState, Map<string, Session>>();

/**
 * Marks the start of a request that replaces all earlier ones of its kind, such as a search. The result tells
 * whether its answer is still wanted: no newer one has begun, and the same user is signed in.
 */
export function latestRequest(kind: string): AppThunk<() => boolean> {
  return (dispatch, getState) => {
    const latest = latestByStore.get(getState) ?? new Map<string, Session>();
    const session = dispatch(currentSession());
    latestByStore.set(getState, latest.set(kind, session));
    return () => latest.get(kind) === session && session.isCurrent();
  };
}
