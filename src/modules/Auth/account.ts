import { getConfig } from '@/core/config/getConfig';
import { trackSignUp } from '@/core/reporting/tracking';
import { callServer } from '@/core/server/callServer';
import { hashPassword } from '@/core/server/hashPassword';
import type { AppThunk } from '@/core/store/types';
import { deviceFacts } from '@/platform/deviceFacts';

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

/** Logs nobody in: the account waits for the link in its mail. */
export function register(email: string, password: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const body = { email, username: email, password: hashPassword(password), ...signUpFacts() };
    await dispatch(callServer('coreRegisterUserPost', body, 'REGISTER'));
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

export function changePassword(current: string, password: string): Request {
  const body = { current_password: hashPassword(current), password: hashPassword(password) };
  return callServer('coreChangePasswordPost', body, 'CHANGE_PASSWORD');
}

/** The address changes only once the link in the mail to the new one has been opened. */
export function changeEmail(email: string, password: string): Request {
  return callServer('coreChangeEmailPost', { email, password: hashPassword(password) }, 'CHANGE_EMAIL');
}

/** Removes the account from the server, and then its diary from the device. */
export function deleteAccount(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(callServer('coreDeleteUserPost', {}, 'DELETE_ACCOUNT_PENDING'));
    dispatch({ type: 'ACCOUNT_DELETED' });
  };
}
