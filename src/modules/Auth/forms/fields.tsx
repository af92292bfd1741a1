import { FloatingInput, type FloatingInputProps } from '@/shared/components';

export { validate as isEmailAddress } from 'email-validator';

export const isBlank = (text: string) => text.trim() === '';

/** With "next" the keyboard stays open for the field that follows. */
function AccountField(props: FloatingInputProps) {
  return (
    <FloatingInput
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      submitBehavior={props.returnKeyType === 'next' ? 'submit' : 'blurAndSubmit'}
      {...props}
    />
  );
}

export function EmailField(props: FloatingInputProps) {
  return <AccountField keyboardType="email-address" autoComplete="email" {...props} />;
}

interface PasswordProps extends FloatingInputProps {
  /** A password manager offers to make one up instead of filling in the one it knows. */
  readonly isNew?: boolean;
}

export function PasswordField({ isNew, ...rest }: PasswordProps) {
  return (
    <AccountField secureTextEntry autoComplete={isNew ? 'new-password' : 'current-password'} {...rest} />
  );
}
