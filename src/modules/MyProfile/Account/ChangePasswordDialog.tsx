/*
 * Asks for the old and the new password and sends them together. The new one meets two checks:
 * submit looks at its length, and PasswordChecker reports through setAcceptable whether it is good
 * enough for the button. Only the button depends on that report, while the send key goes straight
 * to submit. useSave runs the request and supplies the state that blocks the form.
 */
import { useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { changePassword } from '@/modules/Auth/account';
import { PasswordField } from '@/modules/Auth/forms/fields';
import { PasswordChecker } from '@/modules/Auth/password/PasswordChecker';
import { Auth } from '@/modules/Auth/texts';
import type { FloatingInputHandle } from '@/shared/components';
import { useSave } from '../useSave';
import { AccountForm } from './AccountForm';

/** All that the keyboard's send key asks for; the button also waits for the strength meter. */
const minLength = 6;

export function ChangePasswordDialog({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { isSaving, save } = useSave(navigation);
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [isTooShort, setTooShort] = useState(false);
  // Never set back, so the checker stays in view once the field was entered, and the form doesn't
  // jump when it is left.
  const [wasFocused, setWasFocused] = useState(false);
  // Starts as false: the button stays disabled until the checker has accepted a password.
  const [isAcceptable, setAcceptable] = useState(false);
  const newPasswordField = useRef<FloatingInputHandle>(null);

  function submit() {
    // Five characters show the error and send nothing; six pass. The old password isn't checked
    // here.
    if (newPassword.length < minLength) return setTooShort(true);
    void save(
      () => dispatch(changePassword(oldPassword, newPassword)),
      Auth.text('change_password_success_text'),
    );
  }

  return (
    <AccountForm
      navigation={navigation}
      title={Auth.text('change_password_screen_header')}
      buttonText={Auth.text('change_password_button_text')}
      loadingText={Auth.text('change_password_loading_text')}
      isSending={isSaving}
      isComplete={isAcceptable}
      onSave={submit}
    >
      <PasswordField
        label={Auth.text('change_password_old_password_label')}
        value={oldPassword}
        onChangeText={setOldPassword}
        returnKeyType="next"
        onSubmitEditing={() => newPasswordField.current?.focus()}
      />
      <PasswordField
        isNew
        ref={newPasswordField}
        label={Auth.text('change_password_new_password_label')}
        value={newPassword}
        errorText={isTooShort && Auth.text('change_password_new_password_too_short_error')}
        onChangeText={(typed) => {
          setNewPassword(typed);
          // The error goes with the sixth character. It doesn't appear while typing, only after an
          // attempt to send.
          if (typed.length >= minLength) setTooShort(false);
        }}
        onFocus={() => setWasFocused(true)}
        returnKeyType="send"
        onSubmitEditing={submit}
      />
      <PasswordChecker
        visible={wasFocused || newPassword !== ''}
        password={newPassword}
        onPasswordAcceptable={setAcceptable}
      />
    </AccountForm>
  );
}
