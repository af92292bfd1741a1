/*
 * Puts a user into the store and asks the server for the user record that tells whether a password
 * is set. The request reports its progress as actions and also hands the result, or the error, to
 * its caller.
 */
import { callServer } from '@/core/server/callServer';
import { checkToken } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import type { AuthAction, AuthUser } from './model';

export function setUser({ content }: { readonly content: AuthUser }): AuthAction {
  return { type: 'SET_USER', payload: content };
}

/** Asks the server whether the account has a password of its own. */
export function requestIsPasswordSet(): AppThunk<Promise<AuthUser['password_set']>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    // Taken before the wait, so the answer goes to the session that was current at the start.
    const session = dispatch(currentSession());
    const reason = 'GET_IS_PASSWORD_SET_REQUEST';
    dispatch({ type: reason });
    try {
      const record = await dispatch(callServer('syncGetRecordPost', { type: 'user_record' }, reason));
      // A record of another type counts as empty, which makes the result undefined.
      const content = record.record_type === 'user_record' ? record.content : {};
      session.dispatch({ type: 'GET_IS_PASSWORD_SET_SUCCESS', payload: { content } });
      return content.password_set;
    } catch (failure) {
      dispatch({ type: 'GET_IS_PASSWORD_SET_FAILURE' });
      throw failure;
    }
  };
}
