import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { flush } from '@/core/store/getStore';
import { showErrorDialog } from './showErrorDialog';
import { Toast } from './Toast';

/** Shows the success text, if any, once the change is stored. A failed write gets a dialog: there is no other copy. */
export async function toastWhenStored(success?: string): Promise<void> {
  try {
    await flush();
  } catch (error) {
    console.log('A change of the diary is not stored yet', (error as Error).name);
    showErrorDialog(
      SharedStrings.text('change_not_stored_title'),
      SharedStrings.text('change_not_stored_message'),
      () => void toastWhenStored(success),
    );
    return;
  }
  if (success) Toast.show({ text: success });
}
