/** The actions that concern every feature. */
export type CoreAction =
  | { readonly type: 'APP_OPEN'; readonly shouldFilter: true; readonly applyDateRange: true }
  /** The user's data leaves this device. */
  | { readonly type: 'LOGOUT' | 'SYNC_FAILED_LOGOUT' | 'ACCOUNT_DELETED' }
  | {
      readonly type: 'API_ERROR';
      readonly error: string | undefined;
      readonly errorCode: number | string;
      /** The action type of the operation that failed. */
      readonly reason: string;
      /** Nothing was wrong with what was sent, as far as one can tell: the server was not reached. */
      readonly isUnreached?: boolean;
    };

/** Once per start of the app: the diary is filtered anew, as the date range moves with the days. */
export function appOpen(): CoreAction {
  return { type: 'APP_OPEN', shouldFilter: true, applyDateRange: true };
}

/** The three ways in which a user leaves. Every slice that holds their data starts anew on each. */
export function isLogout({ type }: { readonly type: string }): boolean {
  return type === 'LOGOUT' || type === 'SYNC_FAILED_LOGOUT' || type === 'ACCOUNT_DELETED';
}
