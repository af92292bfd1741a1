/*
 * Puts a confirmation before logging out. The function returns as soon as the alert is requested;
 * the work happens in the handler of the yes button.
 */
import type { AppDispatch } from '@/core/store/types';
import { logout } from '@/modules/Auth/logout';
import { Alert, toSentenceCase } from '@/shared/components';
import { Navigator } from '../texts';

/** Asks, and after a yes logs out as soon as `makeWay` is done. */
export function askToLogOut(dispatch: AppDispatch, makeWay?: () => Promise<void>): void {
  async function logOut() {
    // Without `makeWay` this goes straight on; if it rejects, `logout` is not dispatched.
    await makeWay?.();
    await dispatch(logout());
  }
  Alert.alert(Navigator.text('menu_logout_alert_title'), Navigator.text('menu_logout_alert_message'), [
    { text: toSentenceCase(Navigator.text('menu_logout_alert_yes_button')), onPress: () => void logOut() },
    { text: Navigator.text('menu_logout_alert_cancel_button'), style: 'cancel' },
  ]);
}
