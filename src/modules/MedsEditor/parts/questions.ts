/*
 * Puts the questions of the medication and condition editors and lists to the user through one
 * alert. Each function builds text keys from a common beginning and pairs every button with the
 * value it stands for, so a caller receives an answer and not a button's text.
 */
import { Meds } from '@/modules/Meds/texts';
import { Alert } from '@/shared/components';

/** The questions of the editors and lists. Each takes the common beginning of its texts' keys. */

const saveMessages = {
  edit_medication_back_without_save_confirmation: 'edit_medication_back_without_save_confirmation_title',
  edit_pain_condition_back_without_save_confirmation:
    'edit_pain_condition_back_without_save_confirmation_title',
  edit_pain_conditions_back_confirmation_alert: 'edit_pain_conditions_back_confirmation_alert_text',
  medication_instructions_close_dosage_modal_confirmation_popup:
    'medication_instructions_close_dosage_modal_confirmation_popup_title',
} as const;

export function askToSave(key: keyof typeof saveMessages) {
  // The literal types keep the built text keys checkable and let the caller compare the answer
  // with 'cancel' and 'save'.
  const answers = ['cancel', 'discard', 'save'] as const;
  const choices = answers.map((answer) => ({ answer, text: Meds.text(`${key}_${answer}_button`) }));
  // The message's key needs a table because its ending varies: the key ending in _alert adds
  // _text, the others add _title.
  return Alert.ask('', Meds.text(saveMessages[key]), choices);
}

/** Asks only when something else would change along with the edited item. */
export async function confirmEdit(kind: 'medication' | 'pain_condition', usages: number): Promise<boolean> {
  if (usages === 0) return true;
  // For 'medication' and 3 usages, the title is edit_medication_edit_confirmation_pop_up_title and
  // the message is the plural text for 3.
  const key = `edit_${kind}_edit_confirmation_pop_up` as const;
  return Alert.ask(Meds.text(`${key}_title`), Meds.plurals[`${key}_text_usages_count`](usages, usages), [
    { answer: false, text: Meds.text(`${key}_cancel_button`) },
    { answer: true, text: Meds.text(`${key}_continue_button`) },
  ]);
}

export function confirmDeletion(
  key: `${'medication_list_delete' | 'pain_condition_list_delete' | 'medication_instructions_delete_dosage'}_confirmation_popup`,
  message?: string,
): Promise<boolean> {
  // The message is the caller's own, since only the title and the buttons follow from the key.
  return Alert.ask(Meds.text(`${key}_title`), message, [
    { answer: false, text: Meds.text(`${key}_cancel_button`) },
    { answer: true, text: Meds.text(`${key}_delete_button`), style: 'destructive' },
  ]);
}
