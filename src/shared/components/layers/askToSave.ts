import { phrase } from '@/core/catalogs/phrase';
import type { LeavingAnswer } from '@/core/navigation/useLeaving';
import { Alert } from './Alert';

/** Asks somebody who leaves a form what is to become of the changes. */
export function askToSave(): Promise<LeavingAnswer> {
  return Alert.ask('', phrase('Would you like to save your changes?'), [
    { answer: 'cancel', text: phrase('Cancel') },
    { answer: 'discard', text: phrase('Discard') },
    { answer: 'save', text: phrase('Save') },
  ]);
}
