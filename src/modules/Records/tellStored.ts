import { flush } from '../../core/store/getStore';
import { Toast } from '../../shared/components';
import { showErrorDialog } from '../../shared/components/showErrorDialog';
import { Records } from './texts';

/** Tells of a success once the device has stored it. A full device has to be heard of: the diary lies nowhere else. */
export async function tellStored(success: string): Promise<void> {
  try {
    await flush();
  } catch (error) {
    console.log('A change of the diary is not stored yet', (error as Error).name);
    showErrorDialog(
      Records.text('entry_not_stored_title'),
      Records.text('entry_not_stored_message'),
      () => void tellStored(success),
    );
    return;
  }
  Toast.show({ text: success });
}
