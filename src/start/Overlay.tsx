/*
 * Derives one loading overlay, its visibility and its text, from the log-in, logout and sync state
 * in the store.
 */
import { useAppSelector } from '@/core/store/hooks';
import { Auth } from '@/modules/Auth/texts';
import { LoadingOverlay } from '@/shared/components';

/** Covers the app while a log-in runs, and while a logout sends what is unsent. */
export function Overlay() {
  const loggingIn = useAppSelector(({ auth }) => Boolean(auth.loading));
  const loggingOut = useAppSelector(({ auth }) => Boolean(auth.logout_attempt_flag));
  const syncing = useAppSelector(({ sync }) => Boolean(sync.sync_in_progress));
  const syncMessage = useAppSelector(({ sync }) => sync.message);

  // A logout's text goes before the sync message. During a log-in the log-in text shows until a
  // sync runs, then this message takes over, or an empty text if there is none.
  const message = loggingOut ? Auth.text('logout_logging_out_message_for_overlay') : syncMessage;
  return (
    <LoadingOverlay
      visible={loggingIn || loggingOut}
      textContent={(loggingIn && !syncing ? Auth.text('login_loading_text') : message) ?? ''}
    />
  );
}
