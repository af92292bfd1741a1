/*
 * Works out the visibility and the text of one overlay from the auth and sync slices, with no
 * state of its own.
 */
import { useSelector } from 'react-redux';
import { Auth } from '../../modules/Auth/texts';
import { LoadingOverlay } from '../../shared/components/LoadingOverlay';
import type { RootState } from '../store/types';

/** Covers the app while a log-in runs, and while a logout waits for its last sync. */
export function Overlay() {
  const loggingIn = useSelector(({ auth }: RootState) => Boolean(auth.loading));
  const loggingOut = useSelector(({ auth }: RootState) => Boolean(auth.logout_attempt_flag));
  const syncing = useSelector(({ sync }: RootState) => Boolean(sync.sync_in_progress));
  const syncMessage = useSelector(({ sync }: RootState) => sync.message);

  // A logout's text goes before the sync's message. A log-in shows its own text until a sync runs,
  // then gives way to this one.
  const message = loggingOut ? Auth.text('logout_logging_out_message_for_overlay') : syncMessage;
  return (
    <LoadingOverlay
      modal={false}
      visible={loggingIn || (loggingOut && syncing)}
      textContent={(loggingIn && !syncing ? Auth.text('login_loading_text') : message) ?? ''}
    />
  );
}
