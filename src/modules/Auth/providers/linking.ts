/*
 * Reads and changes which providers are tied to the signed-in user. The two selectors work on the
 * stored profile, while the two thunks tell the server first and let the local state follow.
 * Connecting brings the new link in through a sync, whereas disconnecting reports it with an
 * action of its own.
 */
import { callServer } from '@/core/server/callServer';
import { sync } from '@/core/server/sync';
import type { AppThunk, RootState } from '@/core/store/types';
import { waitWithLimit } from '@/core/waitWithLimit';
import type { Provider } from './providers';

/**
 * The field name is built from the provider, so 'google' reads `google_id`. A profile without
 * `providers`, or with an empty id, counts as not linked.
 */
export function isLinked({ profile }: RootState, provider: Provider): boolean {
  return Boolean(profile.content.providers?.[`${provider}_id`]);
}

/** Whether the user could no longer log in without this provider. */
export function isOnlyWayIn({ auth, profile }: RootState, provider: Provider): boolean {
  const links = Object.entries(profile.content.providers ?? {});
  // A field with an empty id is no link. Without a password, { google_id: 'a', facebook_id: null }
  // makes 'google' the only way in; once `facebook_id` holds a value the result is false. A set
  // password makes it false at once.
  return !auth.user?.password_set && !links.some(([field, id]) => id && field !== `${provider}_id`);
}

/** The link shows once the sync has brought the profile. */
export function connectWithProvider(provider: Provider, access_token: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(
      callServer('coreConnectUserToProviderPost', { provider, access_token }, 'CONNECT_WITH_PROVIDER'),
    );
    // Runs only after the server call has resolved; if that call rejects, no sync starts and the
    // caller gets the failure.
    await waitWithLimit(dispatch(sync()));
  };
}

export function disconnectFromProvider(provider: Provider): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(
      callServer('coreDisconnectUserFromProviderPost', { provider }, 'DISCONNECT_FROM_PROVIDER'),
    );
    // Sent after the server call has resolved, so a rejected call leaves the link in the local
    // state.
    dispatch({ type: 'DISCONNECT_FROM_PROVIDER', payload: provider });
  };
}
