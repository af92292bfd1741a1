/** The signed-in user, with every field that the server sent. */
export interface AuthUser {
  readonly token?: string;
  /** "android" after a log-in with a password, else the provider: "facebook" or "google". */
  readonly token_type?: string;
  readonly user_id?: number;
  /** "loading..." until the name has arrived. */
  readonly username?: string;
  readonly email?: string;
  readonly password_set?: boolean | 0 | 1;
  readonly pain_guide_available?: boolean;
  readonly is_institution_member?: boolean | 0 | 1;
  readonly [field: string]: unknown;
}

export interface AuthState {
  readonly user: AuthUser | null;
  /** Rises whenever a user leaves or another one comes: what was asked before is no longer answered. */
  readonly session?: number;
  /** A log-in runs. */
  readonly loading?: boolean;
  /** The last log-in failed. */
  readonly error?: boolean;
  /** A logout is sending what is unsent. */
  readonly logout_attempt_flag?: boolean;
  /** A logout happened in this run of the app. */
  readonly logged_out?: boolean;
  readonly full_user_received?: boolean;
  readonly requesting_password_set?: boolean;
  /** Set by other platforms only, and kept for them. */
  readonly web_token_outdated?: boolean;
  readonly navigate_to_main_screen?: boolean | null;
}

export type AuthAction =
  | {
      readonly type:
        | 'LOGIN'
        | 'LOGIN_WITH_PROVIDER'
        | 'LOGIN_CLEAR'
        | 'REGISTER_SUCCESS'
        | 'GET_IS_PASSWORD_SET_REQUEST'
        | 'GET_IS_PASSWORD_SET_FAILURE';
    }
  /** The user goes on without the account, and keeps the diary. */
  | { readonly type: 'AUTH_FLUSH' }
  | {
      readonly type: 'LOGIN_SUCCESS';
      readonly payload: AuthUser;
      /** Nobody was signed in before, so the next sync fetches everything. */
      readonly isNewUser?: boolean;
    }
  | { readonly type: 'SET_LOGOUT_ATTEMPT_FLAG'; readonly payload: boolean }
  | { readonly type: 'GET_IS_PASSWORD_SET_SUCCESS'; readonly payload: { readonly content: AuthUser } }
  /** The provider's name: "facebook", "google" or "apple". */
  | { readonly type: 'DISCONNECT_FROM_PROVIDER'; readonly payload: string }
  /** The server's newer record of the signed-in user. */
  | { readonly type: 'SET_USER'; readonly payload: AuthUser };
