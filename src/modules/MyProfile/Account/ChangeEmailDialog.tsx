/*
 * Asks for a new email address and the password, and sends both to change the account's address.
 * The button and the keyboard's send key meet in submit, which checks the address before useSave
 * runs the request. isSaving from that hook then blocks the form through AccountForm.
 */
import { useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { changeEmail } from '@/modules/Auth/account';
import { EmailField, isEmailAddress, PasswordField } from '@/modules/Auth/forms/fields';
import { Auth } from '@/modules/Auth/texts';
import { FloatingInput, type FloatingInputHandle } from '@/shared/components';
import { useSave } from '../useSave';
import { AccountForm } from './AccountForm';

export function ChangeEmailDialog({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { isSaving, save } = useSave(navigation);
  const email = useAppSelector(({ auth }) => auth.user?.email ?? '');
  const [newEmail, setNewEmail] = useState('');
  const [password, setPassword] = useState('');
  // Set only by an attempt to send, so that a half-typed address isn't called wrong.
  const [isInvalid, setInvalid] = useState(false);
  const passwordField = useRef<FloatingInputHandle>(null);

  function submit() {
    // The button is never held back for an incomplete form here, so this check is what stops a
    // malformed address.
    if (!isEmailAddress(newEmail)) return setInvalid(true);
    // The request is passed as a function, for save to start it. The password goes along as typed,
    // with no check of its own.
    void save(() => dispatch(changeEmail(newEmail, password)), Auth.text('change_email_success_text'));
  }

  return (
    <AccountForm
      navigation={navigation}
      title={Auth.text('change_email_screen_header')}
      buttonText={Auth.text('change_email_button_text')}
      loadingText={Auth.text('change_email_loading_text')}
      isSending={isSaving}
      onSave={submit}
    >
      <FloatingInput editable={false} label={Auth.text('change_email_old_email_label')} value={email} />
      <EmailField
        label={Auth.text('change_email_new_email_label')}
        value={newEmail}
        errorText={isInvalid && Auth.text('change_email_new_email_invalid_error')}
        onChangeText={(typed) => {
          setNewEmail(typed);
          // Clears the error as soon as the address is valid, without waiting for the next
          // attempt; an edit that leaves it invalid keeps the error.
          if (isEmailAddress(typed)) setInvalid(false);
        }}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        label={Auth.text('change_email_password_label')}
        value={password}
        onChangeText={setPassword}
        returnKeyType="send"
        onSubmitEditing={submit}
      />
    </AccountForm>
  );
}
