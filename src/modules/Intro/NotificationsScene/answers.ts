/*
 * Carries out the two answers to the reminder offer. Both mark the offer as viewed, report the
 * resulting setting and go home; accepting first needs the permission and sets notifications up.
 */
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { trackNotificationPermissionProvided, trackNotificationSettings } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { notificationsViewed } from '@/modules/IntroState/actions';
import { iOSNotificationsAlertWasShown } from '@/modules/Settings/actions';
import { askForPermission } from '@/modules/Settings/notifications/askForPermission';
import { configureNotifications, notificationsInit } from '@/modules/Settings/notifications/setUp';

/**
 * The setting is reported even when the user has already left the screen. The reset makes home the
 * only route, so going back cannot return to the offer.
 */
function finish(enabled: 0 | 1): void {
  trackNotificationSettings(enabled, '1/1');
  // A browser's question stays open while the user moves on, perhaps into an entry.
  if (getCurrentScreen() === 'notifications') rootNavigation.reset({ routes: [{ name: 'home' }] });
}

/** Without the permission nothing changes, and the screen stays. */
export function acceptReminders(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (!(await askForPermission())) return;
    trackNotificationPermissionProvided();
    configureNotifications();
    dispatch(notificationsViewed());
    dispatch(iOSNotificationsAlertWasShown());
    // Not awaited, so the move to the home screen does not wait for it.
    void dispatch(notificationsInit());
    finish(1);
  };
}

export function skipReminders(): AppThunk {
  return (dispatch) => {
    dispatch(notificationsViewed());
    finish(0);
  };
}
