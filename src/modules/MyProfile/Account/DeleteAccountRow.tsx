/*
 * Leads the deletion of an account from the row through the dialog to the request. A single step
 * drives the dialog: cancelling closes it, success closes it with a toast, and a failure shows the
 * error and usually asks again.
 */
import { useState } from 'react';
import { pause } from '@/core/pause';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { currentSession } from '@/core/server/session';
import { useAppDispatch } from '@/core/store/hooks';
import { deleteAccount } from '@/modules/Auth/account';
import { Profile } from '@/modules/Profile/texts';
import { showErrorDialog, toastWhenStored } from '@/shared/components';
import { DeleteAccountDialog } from './DeleteAccountDialog';
import { LinkRow } from './LinkRow';

const requestDelay = 1500;

export function DeleteAccountRow() {
  const dispatch = useAppDispatch();
  // One value instead of two flags, so "deleting" can't occur with a closed dialog.
  const [step, setStep] = useState<'closed' | 'asking' | 'deleting'>('closed');

  const onDelete = async () => {
    // Taken before the pause, so that the request goes out in the session in which the user
    // confirmed, and not in whichever is current 1.5 seconds later.
    const session = dispatch(currentSession());
    setStep('deleting');
    await pause(requestDelay);
    try {
      await session.dispatch(deleteAccount());
      setStep('closed');
      await toastWhenStored(Profile.text('delete_account_deleted_toast'));
    } catch (failure) {
      // The dialog would lie over the log-in that follows.
      setStep(resultCodeOf(failure) === ResultCode.loggedOut ? 'closed' : 'asking');
      showErrorDialog(null, failure);
    }
  };
  return (
    <>
      <LinkRow
        redDanger
        title={Profile.text('delete_account_delete_button')}
        onPress={() => setStep('asking')}
      />
      <DeleteAccountDialog
        modalVisible={step !== 'closed'}
        deleting={step === 'deleting'}
        onCancel={() => setStep('closed')}
        onDelete={onDelete}
      />
    </>
  );
}
