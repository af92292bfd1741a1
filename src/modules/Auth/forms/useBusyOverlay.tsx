import { useRef, useState } from 'react';
import { LoadingOverlay, showErrorDialog } from '@/shared/components';

export const showFailure = (failure: unknown) => showErrorDialog(null, failure);

/**
 * Covers the screen while a task runs: draw `overlay`, and start the task through `whileBusy`. A second start
 * meanwhile is ignored, and a failure that the task doesn't handle is shown in a toast.
 */
export function useBusyOverlay() {
  const [{ isBusy, text }, setState] = useState({ isBusy: false, text: '' });
  const isRunning = useRef(false);

  async function whileBusy(message: string, task: () => Promise<unknown>): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    setState({ isBusy: true, text: message });
    await task().catch(showFailure);
    isRunning.current = false;
    setState({ isBusy: false, text: message });
  }
  return { isBusy, whileBusy, overlay: <LoadingOverlay visible={isBusy} textContent={text} /> };
}
