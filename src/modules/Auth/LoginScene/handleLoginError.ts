/*
 * Sorts a failed log-in by its result code and answers with an alert, or with the general
 * showFailure where no case fits. The alerts for a missing password and a missing activation can
 * ask the server for another mail. The attempt carries the address and password just tried, so
 * these requests need no new input.
 */
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import type { AppDispatch } from '@/core/store/types';
import { Alert, Toast } from '@/shared/components';
import { forgotPassword, resendActivation } from '../account';
import { alertActivationRequired } from '../forms/activation';
import { showFailure } from '../forms/useBusyOverlay';
import { Auth } from '../texts';

interface Attempt {
  readonly dispatch: AppDispatch;
  readonly email: string;
  readonly password: string;
  /** Puts the form back to how it began. */
  readonly resetForm: () => void;
}

function alertNoPassword({ dispatch, email, resetForm }: Attempt): void {
  // The form is reset and the toast shown only once the request has succeeded. A rejection goes to
  // showFailure, the second argument of then, and what was typed stays in the form.
  const setPassword = () =>
    dispatch(forgotPassword(email)).then(() => {
      resetForm();
      Toast.show({ text: Auth.text('password_needs_to_be_set_success_message') });
    }, showFailure);
  Alert.alert(Auth.text('password_needs_to_be_set_title'), Auth.text('password_needs_to_be_set_message'), [
    { text: Auth.text('password_needs_to_be_set_login_with_provider_button'), onPress: resetForm },
    { text: Auth.text('password_needs_to_be_set_set_password_button'), onPress: () => void setPassword() },
  ]);
}

function alertNeitherPasswordNorActivation({ resetForm }: Attempt): void {
  Alert.alert(
    Auth.text('password_needs_to_be_set_not_activated_title'),
    Auth.text('password_needs_to_be_set_not_activated_message'),
    [
      { text: Auth.text('facebook_button_continue_text'), onPress: resetForm },
      { text: Auth.text('password_needs_to_be_set_not_activated_cancel_button') },
    ],
  );
}

/** Tells why a log-in with a password failed, and offers the way out where there is one. */
export function handleLoginError(failure: unknown, attempt: Attempt): void {
  const { dispatch, email, password } = attempt;
  switch (resultCodeOf(failure)) {
    case ResultCode.noPassword:
      return alertNoPassword(attempt);
    case ResultCode.noPasswordAndNotActivated:
      return alertNeitherPasswordNorActivation(attempt);
    case ResultCode.notActivated:
      // Handed over as a function, so the request goes out only when the alert calls it, with the
      // same credentials that were refused.
      return alertActivationRequired(() => dispatch(resendActivation(email, password)));
    default:
      return showFailure(failure);
  }
}
