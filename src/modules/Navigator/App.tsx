import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { getConfig } from '../../core/config/getConfig';
import { getCurrentScreen, navigationRef } from '../../core/navigation/rootNavigation';
import { trackAppLaunch, trackScreenOpen } from '../../core/reporting/tracking';
import { runWaitingTasks } from '../../core/startTasks';
import type { AppDispatch, RootState } from '../../core/store/types';
import { deviceItems } from '../../platform/deviceItems';
import { registerPushToken } from '../Auth/actions';
import { FirstScreen } from './FirstScreen';

const waitingTasksDelay = 200;
const RootStack = createNativeStackNavigator();

interface Props {
  /** Runs the start-up steps and tells when they are done. */
  readonly startScreen: ComponentType<{ readonly onInitialized?: () => void }>;
}

export function isOnboardingFinished({ intro }: RootState): boolean {
  const accepted = Number(intro.eulaAccepted) >= parseInt(getConfig('BRV_EULA_VERSION'), 10);
  return intro.wizardSecondStepViewed && accepted;
}

export function App({ startScreen: StartScreen }: Props) {
  const [initialized, setInitialized] = useState(false);
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();

  useEffect(() => {
    trackAppLaunch(store.getState().auth.user?.token_type ?? 'not_loggedin');
  }, [store]);

  const onInitialized = useCallback(() => {
    setInitialized(true);
    const state = store.getState();
    if (!isOnboardingFinished(state)) return;
    deviceItems
      .getItem('pushToken')
      .then((token) => (token ? dispatch(registerPushToken(token, Boolean(state.auth.user))) : undefined))
      .catch((error: unknown) => console.warn('The push token could not be registered', error));
  }, [dispatch, store]);

  return initialized ? <Screens /> : <StartScreen onInitialized={onInitialized} />;
}

function Screens() {
  const lastScreen = useRef<string | null>(null);

  const trackScreen = () => {
    const screen = getCurrentScreen();
    if (screen && screen !== lastScreen.current) trackScreenOpen(screen);
    lastScreen.current = screen;
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={() => {
        trackScreen();
        setTimeout(runWaitingTasks, waitingTasksDelay);
      }}
      onStateChange={trackScreen}
      documentTitle={{ formatter: () => 'Brelvio' }}
    >
      <RootStack.Navigator screenOptions={{ headerShown: false }}>
        <RootStack.Screen name="home" component={FirstScreen} />
      </RootStack.Navigator>
    </NavigationContainer>
  );
}
