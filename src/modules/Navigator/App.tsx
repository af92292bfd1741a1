import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { pressBack } from '../../core/navigation/backHandlers';
import { trackAppLaunch } from '../../core/reporting/tracking';
import type { AppDispatch, RootState } from '../../core/store/types';
import { onBackButton } from '../../platform/backButton';
import { deviceItems } from '../../platform/deviceItems';
import { useThemeContext } from '../../shared/components/theme';
import { registerPushToken } from '../Auth/actions';
import { isOnboardingDone } from '../Intro/selectors';
import { RootNavigator } from './RootNavigator';

interface Props {
  /** Runs the start-up steps and tells when they are done. */
  readonly startScreen: ComponentType<{ readonly onInitialized?: () => void }>;
}

export function App({ startScreen: StartScreen }: Props) {
  const [initialized, setInitialized] = useState(false);
  const { colors } = useThemeContext();
  const language = useSelector(({ settings }: RootState) => settings.language);
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();

  useEffect(() => {
    trackAppLaunch(store.getState().auth.user?.token_type ?? 'not_loggedin');
  }, [store]);

  const onInitialized = useCallback(() => {
    setInitialized(true);
    const state = store.getState();
    if (!isOnboardingDone(state)) return;
    deviceItems
      .getItem('pushToken')
      .then((token) => (token ? dispatch(registerPushToken(token, Boolean(state.auth.user))) : undefined))
      .catch((error: unknown) => console.warn('The push token could not be registered', error));
  }, [dispatch, store]);

  // Subscribed after the navigator, so that the screens are asked before it.
  useEffect(() => (initialized ? onBackButton(pressBack) : undefined), [initialized]);

  if (!initialized) return <StartScreen onInitialized={onInitialized} />;
  return (
    <View style={[styles.window, { backgroundColor: colors.defaultWindowBg }]}>
      {/* Texts are read while drawing, so another language draws every screen anew. */}
      <RootNavigator key={language} />
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
