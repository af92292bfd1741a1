/*
 * Tells the user in a dialog that the app must be updated, and opens the store page when that
 * button is pressed.
 */
import { Api } from '@/core/server/texts';
import { openStorePage } from '@/core/storePage';
import { Alert } from '@/shared/components';

function updateAppFromStore(): void {
  void openStorePage();
}

let isAskingForUpdate = false;

/** Asks once, however many calls are refused before the user answers. */
export function askForUpdate(): void {
  if (isAskingForUpdate) return;
  // Both buttons go through answered, because a way out that skips it would leave this set and
  // silence later calls.
  isAskingForUpdate = true;
  const answered = (then?: () => void) => () => {
    isAskingForUpdate = false;
    then?.();
  };
  Alert.alert(
    Api.text('error_app_need_to_be_updated_title'),
    Api.text('error_app_need_to_be_updated_message'),
    [
      { text: Api.text('error_app_need_to_be_updated_close_button'), style: 'cancel', onPress: answered() },
      { text: Api.text('error_app_need_to_be_updated_update_button'), onPress: answered(updateAppFromStore) },
    ],
  );
}
