/*
 * Collects an address and a password and hands them on once they have passed two gates: isComplete
 * enables the button, and submit then checks the form of the address. PasswordChecker judges the
 * password and reports back through setAcceptable. The providers' buttons in the head bypass the
 * fields and report through onInfoRetrieved.
 */
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { Button, type FloatingInputHandle, TextTooltip } from '@/shared/components';
import { EmailField, isBlank, isEmailAddress, PasswordField } from '../forms/fields';
import { FormHead } from '../forms/FormHead';
import { formStyles } from '../forms/formStyles';
import { PasswordChecker } from '../password/PasswordChecker';
import type { ProviderSignInInfo } from '../providers/providerLogin';
import { Auth } from '../texts';

export interface SignUp {
  readonly email: string;
  readonly password: string;
}

interface Props {
  readonly onSignupPressed: (signUp: SignUp) => void;
  readonly onInfoRetrieved: (info: ProviderSignInInfo) => void;
}

export function SignupForm({ onSignupPressed, onInfoRetrieved }: Props) {
  const [email, setEmail] = useState('');
  // Set by a submit and cleared by the next change of the address, so no error appears while the
  // user is still typing.
  const [isInvalid, setInvalid] = useState(false);
  const [password, setPassword] = useState('');
  const [isAcceptable, setAcceptable] = useState(false);
  // Stays true once set: the checker remains visible when the focus moves on, even if the password
  // is emptied again.
  const [wasFocused, setWasFocused] = useState(false);
  const passwordField = useRef<FloatingInputHandle>(null);
  const isComplete = isAcceptable && !isBlank(email) && !isBlank(password);

  function submit() {
    // The return key of the password field calls this as well, and the disabled button does not
    // hold that back.
    if (!isComplete) return;
    Keyboard.dismiss();
    if (isEmailAddress(email)) onSignupPressed({ email, password });
    else setInvalid(true);
  }

  return (
    <View>
      <FormHead dividerText={Auth.text('signup_below_social_buttons')} onInfoRetrieved={onInfoRetrieved} />
      <EmailField
        label={Auth.text('signup_email_label')}
        value={email}
        errorText={isInvalid && Auth.text('signup_email_invalid_error')}
        onChangeText={(text) => {
          setEmail(text);
          setInvalid(false);
        }}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        isNew
        ref={passwordField}
        label={Auth.text('signup_password_label')}
        value={password}
        onChangeText={setPassword}
        onFocus={() => setWasFocused(true)}
        returnKeyLabel={Auth.text('signup_signup_button')}
        onSubmitEditing={submit}
      />
      <PasswordChecker
        visible={wasFocused || password !== ''}
        password={password}
        onPasswordAcceptable={setAcceptable}
      />
      <Button
        primary
        text={Auth.text('signup_signup_button')}
        disabled={!isComplete}
        onPress={submit}
        style={formStyles.button}
      />
      <TextTooltip
        secondaryText={Auth.text('signup_login_button_header').replace(/ ?\{0\}/, '\n{0}')}
        touchableText={Auth.text('signup_login_button')}
        screen="login"
        style={formStyles.link}
      />
    </View>
  );
}
