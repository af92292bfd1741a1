import { trackSignUp } from '@/core/reporting/tracking';
import { apiError } from '@/core/server/apiError';
import { callServer } from '@/core/server/callServer';
import { resultCodeOf, toErrorResult } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import {
  changeFacts,
  getMyProfile,
  selectPhotoFromProvider,
  updateMyProfile,
} from '@/modules/Profile/serverActions';
import type { ProviderIdentity } from '@/platform/ProviderIdentity';
import { signUpFacts } from '../account';
import {
  differentAccount,
  finishLogin,
  isOtherAccount,
  loginDevice,
  type LoginPayload,
  underLoginOverlay,
} from '../login';
import type { Provider } from './providers';

/** What a provider's button has found out. Nothing of it is stored yet. */
export interface ProviderSignInInfo extends ProviderIdentity {
  readonly provider: Provider;
  /** The log-in to the account that is linked to this identity; absent when there is none yet. */
  readonly account?: LoginPayload;
}

export interface LoginMode {
  /** The log-in only fetches a token, for any account, and nobody is signed in by it. */
  readonly tokenOnly?: boolean;
  /** The server has logged the user out, and only that same user may come back. */
  readonly forceRelogin?: boolean;
}

const reason = 'LOGIN_WITH_PROVIDER';

/** Stores nothing. With `loginOnly` the server creates no account either. */
function loginWithProvider(
  { provider, credential, email }: ProviderSignInInfo,
  { loginOnly = false, tokenOnly = false } = {},
): AppThunk<Promise<LoginPayload>> {
  return async (dispatch) => {
    const body = {
      provider,
      access_token: credential,
      token_type: provider,
      email,
      login_only: Number(loginOnly),
      ...(provider === 'google' && { client_type: 'mobile' }),
      ...dispatch(loginDevice(tokenOnly)),
      ...(!loginOnly && signUpFacts()),
    };
    const { token, ...answer } = await dispatch(callServer('coreLoginUserWithProviderPost', body, reason));
    if (token) return { ...answer, token, token_type: provider };
    const result_msg = answer.result_msg ?? 'Account not activated';
    return dispatch(apiError<never>({ result_code: ResultCode.notActivated, result_msg }, reason));
  };
}

/** Asks the server whose account the identity opens. */
export function findAccount(
  asked: ProviderSignInInfo,
  { tokenOnly, forceRelogin }: LoginMode = {},
): AppThunk<Promise<ProviderSignInInfo>> {
  return async (dispatch, getState) => {
    try {
      const account = await dispatch(loginWithProvider(asked, { loginOnly: true, tokenOnly }));
      if (forceRelogin && isOtherAccount(getState().auth.user, account)) throw differentAccount();
      const { content } = await dispatch(getMyProfile(account.token, account.token_type));
      return {
        ...asked,
        account,
        email: account.email || asked.email,
        name: content?.name || asked.name,
        image: content?.avatar?.url || asked.image,
      };
    } catch (failure) {
      // A log-in for a token alone leads to no sign-up.
      if (resultCodeOf(failure) !== ResultCode.noAccountForProvider || tokenOnly)
        throw toErrorResult(failure);
      if (forceRelogin) throw differentAccount();
      return asked;
    }
  };
}

/** Signs the user in to the account that `findAccount` found, and runs the first sync. */
export function enterAccount(info: ProviderSignInInfo, account: LoginPayload): AppThunk<Promise<void>> {
  // Google's code opens the account only once, so the first answer is the log-in.
  const logIn =
    info.provider === 'google' ? async () => account : loginWithProvider({ ...info, email: undefined });
  return async (dispatch) => dispatch(finishLogin(await dispatch(underLoginOverlay(reason, logIn))));
}

function copyNameAndPicture(info: ProviderSignInInfo, account: LoginPayload): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const { content } = await dispatch(getMyProfile(account.token, account.token_type));
    if (info.name && !content?.name) await dispatch(changeFacts({ name: info.name }));
    if (info.image && !content?.avatar?.url)
      await Promise.allSettled([dispatch(selectPhotoFromProvider(info.provider))]);
    await dispatch(updateMyProfile());
  };
}

/** Creates the account and signs the user in. Once that is done, nothing that follows fails the sign-up. */
export function signUpWithProvider(info: ProviderSignInInfo): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    trackSignUp(info.provider);
    const account = await dispatch(underLoginOverlay(reason, loginWithProvider(info)));
    try {
      await dispatch(
        finishLogin(account, async () => {
          // The sync comes first: the copy would otherwise save and load an empty profile over the one on this device.
          await dispatch(sync());
          await dispatch(copyNameAndPicture(info, account));
        }),
      );
    } catch (failure) {
      if (getState().auth.user?.user_id !== account.user_id) throw failure;
    }
  };
}
