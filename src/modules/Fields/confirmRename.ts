import { Alert } from '@/shared/components';
import { Fields } from './texts';

interface Rename {
  /** How often the diary names the value. */
  readonly uses: number;
  readonly oldName: string;
  readonly newName: string;
}

/** Asks before entries of the diary say something else. */
export async function confirmRename({ uses, oldName, newName }: Rename): Promise<boolean> {
  if (uses === 0) return true;
  return Alert.ask('', Fields.plurals.edit_list_item_confirmation(uses, uses, oldName, newName), [
    { answer: false, text: Fields.text('edit_list_item_confirmation_no_button') },
    { answer: true, text: Fields.text('edit_list_item_confirmation_yes_button') },
  ]);
}
