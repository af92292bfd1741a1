/*
 * Shows the step between a provider's answer and the log-in or sign-up that follows it. When
 * `info.account` is present, the form only displays the address that belongs to the account.
 * Otherwise it asks for an address and keeps the typed text and an error flag in local state. The
 * button and the keyboard's submit key both run `submit`, so the same check guards both ways to
 * `onContinue`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button, Text } from '@/shared/components';
import { EmailField, isEmailAddress } from '../forms/fields';
import { formStyles } from '../forms/formStyles';
import { Rule } from '../forms/Rule';
import { Sentence } from '../forms/Sentence';
import { Auth } from '../texts';
import { Greeting } from './Greeting';
import type { ProviderSignInInfo } from './providerLogin';
import { providerNames } from './providers';

interface Props {
  /**
   * Whether `account` is present picks the variant. The `email` in here is displayed only beside
   * an account and is not filled into the field of a new user.
   */
  readonly info: ProviderSignInInfo;
  /** Gets the typed address where one was asked for. */
  readonly onContinue: (email?: string) => void;
}

/** Names the account that is about to be entered, or asks a new user for the address that the provider lacks. */
export function WelcomeForm({ info, onContinue }: Props) {
  const [email, setEmail] = useState('');
  // Raised only by a failed submit, so a half-typed address shows no error.
  const [isInvalid, setInvalid] = useState(false);
  const submit = () => {
    // An existing account needs no address, so the callback gets undefined and the empty `email`
    // state is never checked.
    if (info.account) onContinue();
    else if (isEmailAddress(email)) onContinue(email);
    else setInvalid(true);
  };
  return (
    <View style={formStyles.step}>
      <Greeting info={info} size={100} glyph="account" />
      {info.account ? (
        <>
          <Sentence text={Auth.text(`${info.provider}_welcome_email_login_header`)} />
          <Text large blue center>
            {info.email}
          </Text>
        </>
      ) : (
        <Sentence
          text={Auth.text('welcome_container_no_email_text')}
          values={[providerNames[info.provider]]}
        />
      )}
      <Rule />
      <View>
        {!info.account && (
          <EmailField
            label={Auth.text('provider_welcome_email_label')}
            value={email}
            errorText={isInvalid && Auth.text('signup_email_invalid_error')}
            onChangeText={(text) => {
              setEmail(text);
              // Any edit takes the message away; the new text is judged at the next submit.
              setInvalid(false);
            }}
            returnKeyLabel={Auth.text('provider_welcome_continue_button')}
            onSubmitEditing={submit}
          />
        )}
        <Button
          primary
          tag="provider_continue"
          text={Auth.text('provider_welcome_continue_button')}
          onPress={submit}
          style={formStyles.button}
        />
      </View>
    </View>
  );
}
