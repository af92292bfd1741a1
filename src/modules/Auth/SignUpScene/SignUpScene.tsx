/*
 * Leads through the sign-up in steps held in one state value, which decides what is rendered and
 * what going back does. The form yields an address and a password, the consent step registers
 * them, and the success step offers the log-in or another mail. A provider's button leads from the
 * form to a step of its own instead. The registration runs inside whileBusy, whose overlay is
 * rendered here above the steps.
 */
import { useState } from 'react';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { eulaAccepted, loginFromIntro } from '@/modules/IntroState/actions';
import { Alert, useTouchPause } from '@/shared/components';
import { register, resendActivation } from '../account';
import { AuthPagesWrapper } from '../forms/AuthPagesWrapper';
import { DataSecurityForm } from '../forms/DataSecurityForm';
import { SignupSuccessForm } from '../forms/SignupSuccessForm';
import { useBusyOverlay } from '../forms/useBusyOverlay';
import { useWithoutActivationCode } from '../forms/useWithoutActivationCode';
import type { ProviderSignInInfo } from '../providers/providerLogin';
import { WelcomeContainer } from '../providers/WelcomeContainer';
import { Auth } from '../texts';
import { type SignUp, SignupForm } from './SignupForm';

/**
 * Each step carries the data it needs, so the consent cannot be reached without a sign-up. The
 * success step keeps the password too, because sending the link again requires it.
 */
type Step =
  | { readonly name: 'form' }
  | { readonly name: 'consent' | 'success'; readonly signUp: SignUp }
  | { readonly name: 'provider'; readonly info: ProviderSignInInfo };

const inUseCodes: readonly number[] = [ResultCode.emailInUse, ResultCode.providerInUse];

const openLogin = () => rootNavigation.navigate('login');

function alertEmailInUse(): void {
  Alert.alert(
    Auth.text('signup_email_exists_error_alert_title'),
    Auth.text('signup_email_exists_error_alert_message'),
    [
      { text: Auth.text('signup_email_exists_error_alert_cancel') },
      { text: Auth.text('signup_email_exists_error_alert_login'), onPress: openLogin },
      {
        text: Auth.text('signup_email_exists_error_alert_recover'),
        onPress: () => rootNavigation.navigate('forgot-password'),
      },
    ],
  );
}

export function SignUpScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { overlay, whileBusy } = useBusyOverlay();
  const [step, setStep] = useState<Step>({ name: 'form' });
  // The form is mounted anew with empty fields, since SignupForm keeps its input in its own state.
  const showForm = () => setStep({ name: 'form' });

  // Consent and provider are steps within the screen and lead back to the form. From the form, and
  // after a success, going back leaves the screen.
  function goBack() {
    if (step.name === 'consent' || step.name === 'provider') showForm();
    else rootNavigation.goBack({ navigation });
  }

  // A failure returns to the form first, whatever its code. An address already in use then gets an
  // alert with ways out, and the promise resolves; other failures are thrown on to whileBusy.
  async function performSignup(signUp: SignUp) {
    try {
      await dispatch(register(signUp.email, signUp.password));
      setStep({ name: 'success', signUp });
    } catch (failure) {
      showForm();
      if (!inUseCodes.includes(resultCodeOf(failure))) throw failure;
      alertEmailInUse();
    }
  }

  /** After the wizard there is no need to go back: storing the user, or accepting the licence, removes the screen. */
  function onLoggedIn() {
    void dispatch(eulaAccepted());
    // Read from the store at this moment, after eulaAccepted was dispatched; a selector would give
    // the value of the last render.
    if (!store.getState().intro.wizardSecondStepViewed) dispatch(loginFromIntro());
  }

  useScreenBack(navigation, goBack);
  useWithoutActivationCode({ navigation, route });
  useTouchPause(step.name);
  return (
    <AuthPagesWrapper
      title={Auth.text('signup_screen_header')}
      wide={step.name !== 'form'}
      onBackPressed={goBack}
    >
      {step.name === 'form' && (
        <SignupForm
          onSignupPressed={(signUp) => setStep({ name: 'consent', signUp })}
          onInfoRetrieved={(info) => setStep({ name: 'provider', info })}
        />
      )}
      {step.name === 'consent' && (
        <DataSecurityForm
          onContinue={() => whileBusy(Auth.text('signup_loading_text'), () => performSignup(step.signUp))}
        />
      )}
      {step.name === 'success' && (
        <SignupSuccessForm
          onLogin={openLogin}
          onSendLinkAgain={() => dispatch(resendActivation(step.signUp.email, step.signUp.password))}
        />
      )}
      {step.name === 'provider' && (
        <WelcomeContainer info={step.info} onLoggedIn={onLoggedIn} onClose={showForm} />
      )}
      {overlay}
    </AuthPagesWrapper>
  );
}
