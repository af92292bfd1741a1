/*
 * Lets a user ask for a password reset by email address, whether signed in or not. `submit` checks
 * the address and runs `request` under the busy overlay; `request` shows a toast and then leaves
 * the screen. Both ways out depend on whether someone is signed in, because only then is there
 * surely more to return to than the login.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Button, Text, Toast } from '@/shared/components';
import { forgotPassword } from '../account';
import { AuthPagesWrapper } from '../forms/AuthPagesWrapper';
import { EmailField, isBlank, isEmailAddress } from '../forms/fields';
import { formStyles } from '../forms/formStyles';
import { Illustration, LogoHeader } from '../forms/pictures';
import { Sentence } from '../forms/Sentence';
import { useBusyOverlay } from '../forms/useBusyOverlay';
import { Auth } from '../texts';

/**
 * Replaces the whole navigation state, so that going back from the login can't lead here again.
 */
function resetToLogin(): void {
  rootNavigation.reset({ routes: [{ name: 'auth', state: { routes: [{ name: 'login' }] } }] });
}

export function ForgotPasswordScene({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(({ auth }) => auth.user !== null);
  const { overlay, whileBusy } = useBusyOverlay();
  const [email, setEmail] = useState('');
  const [isInvalid, setInvalid] = useState(false);

  // Without a user and without a screen behind this one, going back would have no target, so the
  // login takes its place.
  const goBack = () =>
    isSignedIn || navigation.canGoBack() ? rootNavigation.goBack({ navigation }) : resetToLogin();

  async function request() {
    // A rejection ends the function here: no toast claims success, and the screen stays with the
    // address still in it.
    await dispatch(forgotPassword(email));
    Toast.show({ text: Auth.text('reset_password_success_text') });
    if (isSignedIn) leaveScreen(navigation);
    else if (navigation.isFocused()) resetToLogin();
  }

  // The keyboard's send key also calls this, and the button's `disabled` doesn't hold that back;
  // hence the check for a blank address.
  function submit() {
    if (isBlank(email)) return;
    Keyboard.dismiss();
    if (isEmailAddress(email)) void whileBusy(Auth.text('reset_password_loading_text'), request);
    else setInvalid(true);
  }

  return (
    <AuthPagesWrapper title={Auth.text('reset_password_screen_header')} onBackPressed={goBack}>
      <View style={formStyles.step}>
        <LogoHeader />
        <Text center>{Auth.text('reset_password_top_new_label')}</Text>
        <Illustration glyph="lock-reset" />
        <Sentence textSecondary text={Auth.text('reset_password_bottom_new_label')} />
        <View>
          <EmailField
            label={Auth.text('login_email_label')}
            value={email}
            errorText={isInvalid && Auth.text('reset_password_email_invalid_error')}
            onChangeText={(text) => {
              setEmail(text);
              // The error belongs to the text that was submitted, so the first edit removes it.
              setInvalid(false);
            }}
            returnKeyType="send"
            onSubmitEditing={submit}
          />
          <Button
            primary
            text={Auth.text('reset_password_reset_password_button')}
            disabled={isBlank(email)}
            onPress={submit}
            style={formStyles.button}
          />
        </View>
      </View>
      {overlay}
    </AuthPagesWrapper>
  );
}
