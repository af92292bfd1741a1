import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { showErrorDialog, Toast } from '@/shared/components';

/** Sends a screen's form, one request at a time. A success is told and leaves; after a failure all stays. */
export function useSave(navigation: ScreenProps['navigation']) {
  const [isSaving, setSaving] = useState(false);
  // A second press can come before the state has been drawn.
  const isRunning = useRef(false);

  async function save(send: () => Promise<unknown>, successText: string): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    setSaving(true);
    Keyboard.dismiss();
    try {
      await send();
      Toast.show({ text: successText });
      leaveScreen(navigation);
    } catch (failure) {
      showErrorDialog(null, failure);
    }
    isRunning.current = false;
    setSaving(false);
  }
  return { isSaving, save };
}
