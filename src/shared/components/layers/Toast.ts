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

/** Holds the toast that is on the screen, if any. */
export const toasts = new ObservableList<ToastMessage>();

let timer: ReturnType<typeof setTimeout> | undefined;

function hide(): void {
  clearTimeout(timer);
  const shown = toasts.first();
  if (shown) toasts.remove(shown);
}

export const Toast = {
  /** Replaces the toast before it, which would seem to speak of what was done last. */
  show({ text, duration = 3000 }: ToastOptions): void {
    developmentLog('SHOW TOAST', text);
    hide();
    toasts.add({ text, duration });
    timer = setTimeout(hide, duration);
  },
};
