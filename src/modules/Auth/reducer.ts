import type { SliceReducer } from '@/core/store/types';
import type { AuthState } from './model';

export const AuthReducer: SliceReducer<AuthState> = (state = { user: null }, action) => {
  switch (action.type) {
    case 'APP_OPEN':
      return state.logout_attempt_flag ? { ...state, logout_attempt_flag: false } : state;
    case 'LOGOUT':
    case 'SYNC_FAILED_LOGOUT':
    case 'ACCOUNT_DELETED':
      return { ...state, user: null, session: (state.session ?? 0) + 1, logged_out: true, loading: false };
    case 'SET_USER':
      return {
        ...state,
        // A field of the server's record that is no fact about the signed-in user.
        user: { ...state.user, ...action.payload, is_institution: state.user?.is_institution },
        full_user_received: true,
      };
    default:
      return state;
  }
};
