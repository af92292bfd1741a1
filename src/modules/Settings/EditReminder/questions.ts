import { Alert } from '@/shared/components';
import { Settings } from '../texts';

export function askAboutChanges({ discard, save }: Record<'discard' | 'save', () => void>): void {
  Alert.alert(null, Settings.text('edit_reminder_back_confirmation_title'), [
    {
      text: Settings.text('edit_reminder_back_confirmation_no_button_text'),
      style: 'destructive',
      onPress: discard,
    },
    { text: Settings.text('edit_reminder_back_confirmation_save_button_text'), onPress: save },
    { text: Settings.text('edit_reminder_back_confirmation_cancel_button_text'), style: 'cancel' },
  ]);
}

export function confirmDelete(onPress: () => void): void {
  Alert.alert(null, Settings.text('edit_reminder_delete_confirmation_title'), [
    { text: Settings.text('edit_reminder_cancel_confirmation_button_text'), style: 'cancel' },
    { text: Settings.text('edit_reminder_delete_confirmation_button_text'), style: 'destructive', onPress },
  ]);
}
