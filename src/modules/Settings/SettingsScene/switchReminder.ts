import type { AppThunk } from '@/core/store/types';
import { checkPermissions } from '@/platform/permissions';
import { Toast } from '@/shared/components';
import { iOSNotificationsAlertWasShown } from '../actions';
import type { Reminder } from '../model';
import { askForPermission } from '../notifications/askForPermission';
import { switchReminderEnabled } from '../operations';
import { Settings } from '../texts';

/** Switches a reminder at once. If it is now on and could not be shown, the permission is asked for. */
export function switchReminder(id: Reminder['id'], enabled: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const wasAsked = getState().settings.ios_notifications_system_alert_was_shown;
    dispatch(switchReminderEnabled(id, enabled));
    if (!enabled) return;

    const isAllowed = await checkPermissions();
    if (!wasAsked) dispatch(iOSNotificationsAlertWasShown());
    if (isAllowed) return;
    if (wasAsked) Toast.show({ text: Settings.text('settings_enable_notifications_in_settings_toast_text') });
    await askForPermission();
  };
}
