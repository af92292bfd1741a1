import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { Button, type FloatingInputHandle } from '@/shared/components';
import { EmailField, isBlank, PasswordField } from '../forms/fields';
import { FormHead } from '../forms/FormHead';
import { formStyles } from '../forms/formStyles';
import { clearLogin, login, loginAndSync, type LoginPayload } from '../login';
import type { LoginMode, ProviderSignInInfo } from '../providers/providerLogin';
import { Auth } from '../texts';
import { handleLoginError } from './handleLoginError';

interface Props extends LoginMode {
  /** The name of the user who is signed in already. */
  readonly username?: string;
  /** After a log-in with a password; with `tokenOnly` also after one with a provider, and the overlay has ended. */
  readonly onLoggedIn: (payload: LoginPayload) => void;
  /** What a provider's button found out, for the screen to complete. Never called with `tokenOnly`. */
  readonly onInfoRetrieved?: (info: ProviderSignInInfo) => void;
}

/** The log-in form: the providers' buttons, then address and password. */
export function LoginContainer({ username, tokenOnly, forceRelogin, onLoggedIn, onInfoRetrieved }: Props) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const knownEmail = username && username !== 'loading...' ? username : '';
  const [email, setEmail] = useState(knownEmail);
  const [password, setPassword] = useState('');
  const passwordField = useRef<FloatingInputHandle>(null);
  const isComplete = !isBlank(email) && !isBlank(password);

  function resetForm() {
    setEmail(knownEmail);
    setPassword('');
  }

  async function performLogin() {
    if (!isComplete || store.getState().auth.loading) return;
    Keyboard.dismiss();
    try {
      const payload = await dispatch(
        tokenOnly ? login(email, password, true) : loginAndSync(email, password),
      );
      if (tokenOnly) dispatch(clearLogin());
      onLoggedIn(payload);
    } catch (failure) {
      handleLoginError(failure, { dispatch, email, password, resetForm });
    }
  }

  return (
    <View>
      <FormHead
        dividerText={Auth.text('login_below_social_buttons')}
        tokenOnly={tokenOnly}
        forceRelogin={forceRelogin}
        onInfoRetrieved={(info) =>
          tokenOnly && info.account ? onLoggedIn(info.account) : onInfoRetrieved?.(info)
        }
      />
      <EmailField
        label={Auth.text('login_email_label')}
        value={email}
        onChangeText={setEmail}
        // Who was logged out may have changed the address on another phone.
        disabled={knownEmail !== '' && !forceRelogin && !tokenOnly}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        label={Auth.text('login_password_label')}
        value={password}
        onChangeText={setPassword}
        returnKeyLabel={Auth.text('login_login_button')}
        onSubmitEditing={performLogin}
      />
      <Button
        primary
        text={Auth.text('login_login_button')}
        disabled={!isComplete}
        onPress={performLogin}
        style={formStyles.button}
      />
    </View>
  );
}
