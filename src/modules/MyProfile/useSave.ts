import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { toErrorResult } from '@/core/server/failures';
import { showErrorDialog, Toast } from '@/shared/components';

/**
 * Sends a screen's form, one request at a time. A success is told and leaves, unless the form was edited again in the
 * meantime. After a failure all stays. It resolves with false when the screen stays.
 */
export function useSave(navigation: ScreenProps['navigation'], isEditedAgain = () => false) {
  const [isSaving, setSaving] = useState(false);
  // A second press can come before the state has been drawn.
  const isRunning = useRef(false);

  async function save(send: () => Promise<unknown>, successText: string): Promise<boolean> {
    if (isRunning.current) return false;
    isRunning.current = true;
    setSaving(true);
    Keyboard.dismiss();
    try {
      await send();
      Toast.show({ text: successText });
      if (isEditedAgain()) return false;
      leaveScreen(navigation);
      return true;
    } catch (failure) {
      showErrorDialog(null, toErrorResult(failure));
      return false;
    } finally {
      isRunning.current = false;
      setSaving(false);
    }
  }
  return { isSaving, save };
}
