import { getConfig } from '@/core/config/getConfig';
import { trackSignUp } from '@/core/reporting/tracking';
import { callServer } from '@/core/server/callServer';
import type { ApiErrorResult } from '@/core/server/failures';
import { hashPassword } from '@/core/server/hashPassword';
import type { OperationName, RequestOf } from '@/core/server/operations';
import type { AppThunk } from '@/core/store/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { registerStoredPushToken } from './pushToken';
import { Auth } from './texts';

type Request = AppThunk<Promise<unknown>>;

/** What every new account is told: where it comes from, and which texts the user has agreed to. */
export function signUpFacts() {
  const { applicationId, appVersion, platform } = deviceFacts;
  return {
    utm_source: `${applicationId} ${appVersion} ${platform}`,
    eula_version: parseInt(getConfig('BRV_EULA_VERSION'), 10),
    privacy_notice_version: parseInt(getConfig('BRV_PRIVACY_VERSION'), 10),
  };
}

type DoubtText =
  'signup_answer_lost_text' | 'account_change_answer_lost_text' | 'account_deletion_answer_lost_text';

/** Makes a change that may have been made although no answer came: to try again can then fail. */
function callOrDoubt<Name extends OperationName>(
  name: Name,
  body: RequestOf<Name>,
  reason: string,
  doubt: DoubtText,
): Request {
  return (dispatch) =>
    dispatch(callServer(name, body, reason)).catch((failure: ApiErrorResult) => {
      throw failure.isUnreached ? { ...failure, result_msg: Auth.text(doubt) } : failure;
    });
}

/** Logs nobody in: the account waits for the link in its mail. */
export function register(email: string, password: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const body = { email, username: email, password: hashPassword(password), ...signUpFacts() };
    await dispatch(callOrDoubt('coreRegisterUserPost', body, 'REGISTER', 'signup_answer_lost_text'));
    trackSignUp('Drupal');
    dispatch({ type: 'REGISTER_SUCCESS' });
  };
}

export function resendActivation(username: string, password: string): Request {
  const body = { username, password: hashPassword(password) };
  return callServer('coreResendActivationPost', body, 'RESEND_ACTIVATION');
}

export function resendActivationWithProvider(
  email: string | undefined,
  provider: string,
  access_token: string,
): Request {
  const body = { email, provider, access_token };
  return callServer('coreResendActivationWithProviderPost', body, 'RESEND_ACTIVATION');
}

/** Asks for the mail whose link sets a password, also for an account that has none yet. */
export function forgotPassword(email: string): Request {
  return callServer('coreForgotPasswordPost', { email }, 'FORGOT_PASSWORD');
}

/** The server drops the account's push tokens with it, so this device registers its own again. */
export function changePassword(current: string, password: string): Request {
  const body = { current_password: hashPassword(current), password: hashPassword(password) };
  const doubt = 'account_change_answer_lost_text';
  return async (dispatch) => {
    await dispatch(callOrDoubt('coreChangePasswordPost', body, 'CHANGE_PASSWORD', doubt));
    void dispatch(registerStoredPushToken());
  };
}

/** The address changes only once the link in the mail to the new one has been opened. */
export function changeEmail(email: string, password: string): Request {
  const body = { email, password: hashPassword(password) };
  return callOrDoubt('coreChangeEmailPost', body, 'CHANGE_EMAIL', 'account_change_answer_lost_text');
}

/** Removes the account from the server, and then its diary from the device. */
export function deleteAccount(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(
      callOrDoubt('coreDeleteUserPost', {}, 'DELETE_ACCOUNT_PENDING', 'account_deletion_answer_lost_text'),
    );
    dispatch({ type: 'ACCOUNT_DELETED' });
  };
}
