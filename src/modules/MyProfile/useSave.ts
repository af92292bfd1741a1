import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { showErrorDialog, Toast } from '@/shared/components';

/**
 * Sends a screen's form, one request at a time. A success is told and leaves; after a failure all stays, and it
 * resolves with false.
 */
export function useSave(navigation: ScreenProps['navigation']) {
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
      leaveScreen(navigation);
      return true;
    } catch (failure) {
      showErrorDialog(null, failure);
      return false;
    } finally {
      isRunning.current = false;
      setSaving(false);
    }
  }
  return { isSaving, save };
}
