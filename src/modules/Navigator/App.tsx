/*
 * Shows the start screen until it reports that it is done, then swaps it for the navigator for
 * good. The same flag decides when the back button is listened to, so presses during the start-up
 * do not reach pressBack.
 */
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pressBack } from '@/core/navigation/backHandlers';
import { trackAppLaunch } from '@/core/reporting/tracking';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { registerStoredPushToken } from '@/modules/Auth/pushToken';
import { isOnboardingDone } from '@/modules/IntroState/selectors';
import { onBackButton } from '@/platform/backButton';
import { useThemeContext } from '@/shared/components';
import { RootNavigator } from './RootNavigator';

interface Props {
  /** Runs the start-up steps and tells when they are done. */
  readonly startScreen: ComponentType<{ readonly onInitialized?: () => void }>;
}

export function App({ startScreen: StartScreen }: Props) {
  const [initialized, setInitialized] = useState(false);
  const { colors } = useThemeContext();
  const dispatch = useAppDispatch();
  const store = useAppStore();

  // Reads the store once instead of selecting from it, so a later log-in does not count as another
  // launch. Having no user and having a user without a token type both give 'not_loggedin'.
  useEffect(() => {
    trackAppLaunch(store.getState().auth.user?.token_type ?? 'not_loggedin');
  }, [store]);

  // Keeps its identity between renderings, so a start screen that calls it from an effect
  // depending on it does not report twice.
  const onInitialized = useCallback(() => {
    setInitialized(true);
    // The state is read when the start-up has ended, since its steps may have changed it. Nothing
    // waits for the registration.
    if (isOnboardingDone(store.getState())) void dispatch(registerStoredPushToken());
  }, [dispatch, store]);

  // Subscribed after the navigator, so that the screens are asked before it.
  useEffect(() => (initialized ? onBackButton(pressBack) : undefined), [initialized]);

  if (!initialized) return <StartScreen onInitialized={onInitialized} />;
  return (
    <View style={[styles.window, { backgroundColor: colors.defaultWindowBg }]}>
      <RootNavigator />
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
