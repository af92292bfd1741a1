/*
 * Holds the two dialogs of the reminder editor. One returns the user's answer as a promise for the
 * caller to act on, the other runs a callback.
 */
import type { LeavingAnswer } from '@/core/navigation/useLeaving';
import { Alert } from '@/shared/components';
import { Settings } from '../texts';

export function askToSave(): Promise<LeavingAnswer> {
  return Alert.ask('', Settings.text('edit_reminder_back_confirmation_title'), [
    {
      answer: 'discard',
      text: Settings.text('edit_reminder_back_confirmation_no_button_text'),
      style: 'destructive',
    },
    { answer: 'save', text: Settings.text('edit_reminder_back_confirmation_save_button_text') },
    { answer: 'cancel', text: Settings.text('edit_reminder_back_confirmation_cancel_button_text') },
  ]);
}

/**
 * Only the destructive button carries onPress; the cancel button has no handler, so choosing it
 * leaves the reminder alone.
 */
export function confirmDelete(onPress: () => void): void {
  Alert.alert(null, Settings.text('edit_reminder_delete_confirmation_title'), [
    { text: Settings.text('edit_reminder_cancel_confirmation_button_text'), style: 'cancel' },
    { text: Settings.text('edit_reminder_delete_confirmation_button_text'), style: 'destructive', onPress },
  ]);
}
