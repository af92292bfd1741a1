/*
 * Shows a button that repeats a failed operation, or opens the log-in if the server has logged the
 * user out. In the second case an effect retries, once the store holds a user with another token.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { useAppSelector } from '@/core/store/hooks';
import { Button } from '@/shared/components';
import { askForLogin } from './forcedLogin';
import { Auth } from './texts';

interface Props {
  /** What the operation failed with. */
  readonly failure: unknown;
  readonly text: string;
  readonly onRetry: () => void;
}

/** Tries again what has failed. For a user whom the server has logged out it opens the log-in, and tries after that. */
export function RetryButton({ failure, text, onRetry }: Props) {
  const user = useAppSelector(({ auth }) => auth.user);
  // useState keeps the value of the first render, so the comparison has a fixed side: "revoked"
  // stays here while user.token becomes "new".
  const [refusedToken] = useState(user?.token);
  const needsLogin = resultCodeOf(failure) === ResultCode.loggedOut;
  const hasNewToken = needsLogin && user !== null && user.token !== refusedToken;

  // Lets the effect call the latest onRetry without depending on it; as a dependency, a new
  // function from the parent would retry again.
  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (hasNewToken) retry();
  }, [hasNewToken]);

  return (
    <Button
      primary
      text={needsLogin ? Auth.text('login_login_button') : text}
      onPress={needsLogin ? () => askForLogin(user?.email) : onRetry}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 160, minHeight: designConstants.heights.touchableMinHeight },
});
