/*
 * Sends the activation link again and reports the result, either directly for a button or from an
 * alert that offers it.
 */
import { Alert, Toast } from '@/shared/components';
import { Auth } from '../texts';
import { showFailure } from './useBusyOverlay';

export type Resend = () => Promise<unknown>;

/**
 * A rejected `resend` goes to `showFailure` and does not reject this promise, so the alert below
 * can drop it with `void`.
 */
export async function sendLinkAgain(resend: Resend): Promise<void> {
  await resend().then(() => Toast.show({ text: Auth.text('activation_resend_success') }), showFailure);
}

/** For a log-in to an account whose link was never opened. */
export function alertActivationRequired(resend: Resend, onOk?: () => void): void {
  Alert.alert(Auth.text('activation_required_title'), Auth.text('activation_required_message'), [
    { text: Auth.text('activation_ok_button_text'), onPress: onOk },
    { text: Auth.text('activation_resend_button_text'), onPress: () => void sendLinkAgain(resend) },
  ]);
}
