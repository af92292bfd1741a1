/*
 * Leads someone identified by a provider through the remaining steps until they are logged in or
 * have to activate the account. The step isn't stored but derived from the account, the email and
 * whether an activation is awaited. The forms feed `setEmail` or `complete`, and what `complete`
 * fails with decides in `onFailure` whether the screen stays, moves on or closes.
 */
import { useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTouchPause } from '@/shared/components';
import { resendActivationWithProvider } from '../account';
import { alertActivationRequired } from '../forms/activation';
import { DataSecurityForm } from '../forms/DataSecurityForm';
import { SignupSuccessForm } from '../forms/SignupSuccessForm';
import { showFailure, useBusyOverlay } from '../forms/useBusyOverlay';
import { Auth } from '../texts';
import { enterAccount, type ProviderSignInInfo, signUpWithProvider } from './providerLogin';
import { WelcomeForm } from './WelcomeForm';

interface Props {
  readonly info: ProviderSignInInfo;
  /** May come after the screen has gone: storing the user removes the sign-in stack. */
  readonly onLoggedIn: () => void;
  readonly onClose: () => void;
}

/** Completes what a provider's button began: the log-in to an account, or the consent and the sign-up. */
export function WelcomeContainer({ info, onLoggedIn, onClose }: Props) {
  const dispatch = useAppDispatch();
  const { overlay, whileBusy } = useBusyOverlay();
  const isAppCovered = useAppSelector(({ auth }) => auth.loading);
  // Only the first `info` sets it; after that it changes through the welcome form.
  const [email, setEmail] = useState(info.email);
  const [awaitsActivation, setAwaitsActivation] = useState(false);
  const { account, provider, credential } = info;
  // With an account the step is "welcome". Without one, a known email leads straight to "consent",
  // and a missing one is asked for first: storing it turns "welcome" into "consent".
  const step = awaitsActivation ? 'success' : !account && email ? 'consent' : 'welcome';
  useTouchPause(step);

  // Takes the email from the state, since `info` has none when the user typed it here.
  const resend = () => dispatch(resendActivationWithProvider(email, provider, credential));

  function goToLogin() {
    onClose();
    rootNavigation.navigate('login');
  }

  // For a sign-up, `notActivated` isn't an error but leads to the success step; with an account it
  // raises the alert. Failures that reach the default leave the screen open, so the user can try
  // again.
  function onFailure(failure: unknown) {
    switch (resultCodeOf(failure)) {
      case ResultCode.notActivated:
        return account ? alertActivationRequired(resend, onClose) : setAwaitsActivation(true);
      case ResultCode.providerCodeExpired:
        onClose();
        return showFailure(Auth.text('google_welcome_error_189'));
      case ResultCode.providerInUse:
        goToLogin();
        return showFailure(failure);
      default:
        return showFailure(failure);
    }
  }

  // `onFailure` stands beside `onLoggedIn` in one `then`, so it handles failures of the request
  // but not an error thrown by `onLoggedIn`.
  const complete = () =>
    whileBusy(Auth.text(account ? 'login_loading_text' : 'signup_loading_text'), () =>
      dispatch(account ? enterAccount(info, account) : signUpWithProvider({ ...info, email })).then(
        onLoggedIn,
        onFailure,
      ),
    );

  return (
    <>
      {step === 'welcome' && <WelcomeForm info={info} onContinue={account ? complete : setEmail} />}
      {step === 'consent' && <DataSecurityForm info={info} onContinue={complete} />}
      {step === 'success' && <SignupSuccessForm onLogin={goToLogin} onSendLinkAgain={resend} />}
      {!isAppCovered && overlay}
    </>
  );
}
