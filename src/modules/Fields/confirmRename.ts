import { Alert } from '@/shared/components';
import { Fields } from './texts';

interface Rename {
  /** How often the diary names the value. */
  readonly uses: number;
  readonly oldName: string;
  readonly newName: string;
  readonly onConfirm: () => void;
}

/** Asks before entries of the diary say something else. */
export function confirmRename({ uses, oldName, newName, onConfirm }: Rename): void {
  if (uses === 0) {
    onConfirm();
    return;
  }
  Alert.alert('', Fields.plurals.edit_list_item_confirmation(uses, uses, oldName, newName), [
    { text: Fields.text('edit_list_item_confirmation_no_button') },
    { text: Fields.text('edit_list_item_confirmation_yes_button'), onPress: onConfirm },
  ]);
}
