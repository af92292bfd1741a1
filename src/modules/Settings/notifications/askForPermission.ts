import { canNotify, hasSettingsPage, requestPermissions } from '@/platform/permissions';
import { systemSettings } from '@/platform/systemSettings';
import { Alert } from '@/shared/components';
import { Settings } from '../texts';

/** Asks for the notification permission. Where the system no longer asks, it shows the way to the settings. */
export async function askForPermission(): Promise<boolean> {
  try {
    const answer = await requestPermissions();
    if (answer !== 'blocked') return answer === 'granted';
    if (hasSettingsPage) await systemSettings.openNotificationsSettings();
    else {
      const reason = canNotify ? 'blocked' : 'missing';
      Alert.alert(null, Settings.text(`settings_notifications_${reason}_in_browser_text`));
    }
  } catch (error) {
    console.warn('The notification permission could not be asked for', error);
  }
  return false;
}
