import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { Alert } from './Alert';
import { developmentLog } from './developmentLog';
import { Toast } from './Toast';

/** The named field when it is set, otherwise the value itself. */
function unwrap(value: unknown, field: 'result_msg' | 'message'): unknown {
  return (value as Partial<Record<typeof field, unknown>> | null | undefined)?.[field] || value;
}

/** Tells the user of a failure: in a dialog when it can be tried again, otherwise in a toast. */
export function showErrorDialog(title?: string | null, error?: unknown, onRetry?: (() => void) | null): void {
  const cause = unwrap(unwrap(error, 'result_msg'), 'message');
  const isText = typeof cause === 'string' && cause !== '';
  if (!isText) developmentLog('unknown error happened', cause);
  const message = isText ? cause : 'Unknown error';
  developmentLog('ERROR SHOW', message);

  if (onRetry) {
    const buttons = [
      { text: SharedStrings.text('error_dialog_ok_button_text') },
      { text: SharedStrings.text('error_dialog_retry_button'), onPress: onRetry },
    ];
    Alert.alert(title || 'Error', message, buttons);
  } else {
    developmentLog('TOAST SHOW', message);
    Toast.show({ text: message });
  }
}
