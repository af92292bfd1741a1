import { developmentLog } from './developmentLog';
import { ObservableList } from './ObservableList';

interface ToastMessage {
  readonly text: string;
  /** In milliseconds. */
  readonly duration: number;
}

interface ToastOptions extends Partial<ToastMessage> {
  readonly text: string;
  /** These change nothing: every toast shows its text alone, at the bottom. */
  readonly position?: 'top' | 'bottom';
  readonly buttonText?: string;
  readonly type?: 'error' | 'success';
  readonly supportedOrientations?: readonly string[];
}

/** The first one is on the screen; the others wait for their turn. */
export const toasts = new ObservableList<ToastMessage>();

let timer: ReturnType<typeof setTimeout> | undefined;

function startTime(): void {
  clearTimeout(timer);
  const toast = toasts.first();
  if (!toast) return;
  timer = setTimeout(() => {
    toasts.remove(toast);
    startTime();
  }, toast.duration);
}

export const Toast = {
  show({ text, duration = 3000 }: ToastOptions): void {
    developmentLog('SHOW TOAST', text);
    const last = toasts.last();
    const toast = { text, duration };
    // A repeated message extends the toast instead of being queued.
    if (last?.text === text) toasts.remove(last);
    toasts.add(toast);
    if (toasts.first() === toast) startTime();
  },
};
