import { developmentLog } from './developmentLog';
import { ObservableList } from './ObservableList';

interface ToastMessage {
  readonly text: string;
  /** Tells toasts with the same text apart: the second one is to be told aloud as well. */
  readonly number: number;
}

interface ToastOptions {
  readonly text: string;
  /** These change nothing: every toast shows its text alone, at the bottom. */
  readonly position?: 'top' | 'bottom';
  readonly buttonText?: string;
  readonly type?: 'error' | 'success';
  readonly supportedOrientations?: readonly string[];
}

/** Holds the toast that is on the screen, if any. */
export const toasts = new ObservableList<ToastMessage>();

let shown = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

function hide(): void {
  clearTimeout(timer);
  const last = toasts.first();
  if (last) toasts.remove(last);
}

/**
 * The time that a slow reader needs, in ms: some 125 words a minute. A Korean letter stands for about two of the
 * others, and a Chinese one for three.
 */
function readingTime(text: string): number {
  const letters = text.replace(/[가-힣]/g, '  ').replace(/[一-鿿]/g, '   ');
  return Math.max(3000, letters.length * 80);
}

export const Toast = {
  /** Replaces the toast before it, which would seem to speak of what was done last. */
  show({ text }: ToastOptions): void {
    developmentLog('SHOW TOAST', text);
    hide();
    toasts.add({ text, number: ++shown });
    timer = setTimeout(hide, readingTime(text));
  },
  /** Takes away a long toast that its user has already followed. */
  hide,
};
