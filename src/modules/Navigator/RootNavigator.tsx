/*
 * Builds the root stack from the routes that the onboarding and log-in state allow, and ties the
 * navigation container to links, theme, tracking and waiting tasks. When the container is ready,
 * it records the first screen, starts a timer for the waiting tasks and resumes editing; each
 * later state change goes through the same tracking. Closing the navigator stops the timer and
 * holds tasks back again. The last screen, the last route and the timer are module variables, so
 * they belong to one navigator at a time.
 */
import { DefaultTheme, NavigationContainer, type Theme } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useMemo, useState } from 'react';
import { getCurrentScreen, navigationRef } from '@/core/navigation/rootNavigation';
import { type RouteName, screenOf } from '@/core/navigation/screens';
import { rootStackRules } from '@/core/navigation/stackRules';
import { performanceMonitor } from '@/core/reporting/performanceMonitor';
import { trackScreenOpen } from '@/core/reporting/tracking';
import { holdTasks, runWaitingTasks } from '@/core/startTasks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isOnboardingDone } from '@/modules/IntroState/selectors';
import { resumeEditing } from '@/modules/Records/EntryEditor/resumeEditing';
import { pauseTouches, useThemeContext } from '@/shared/components';
import { getInitialState, linking } from './linking';
import { pageTitle } from './pageTitle';
import { availableRootRoutes } from './rootRoutes';
import { AnytimeNavigator, AuthNavigator, CommonNavigator, ErrorsNavigator, NativeNavigator } from './stacks';

const RootStack = createNativeStackNavigator();
const WatchedContainer = performanceMonitor.watch(NavigationContainer);
/**
 * Milliseconds between the container being ready and the waiting tasks being run.
 */
const waitingTasksDelay = 200;
const documentTitle = { formatter: pageTitle };

let lastScreen: string | null = null;

/**
 * State changes also come when only params change, so a screen is reported only if its name
 * differs from the last one. Going from one record to another in the same screen counts once.
 */
function trackScreen(): void {
  const screen = getCurrentScreen();
  if (screen && screen !== lastScreen) trackScreenOpen(screen);
  lastScreen = screen;
}

let lastRoute: string | undefined;

/**
 * Compares the route's key and not its name: a second route of the same screen has a key of its
 * own, so touches pause although trackScreen reports nothing.
 */
function onStateChange(): void {
  trackScreen();
  const route = navigationRef.getCurrentRoute()?.key;
  if (route !== lastRoute) pauseTouches();
  lastRoute = route;
}

let waitingTasksTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * The first screen causes no state change, so it is handled here by hand.
 */
function onReady(): void {
  onStateChange();
  waitingTasksTimer = setTimeout(runWaitingTasks, waitingTasksDelay);
}

/**
 * Without clearing the timer, tasks could run up to 200 milliseconds later with no navigator to
 * act on.
 */
function onClosed(): void {
  clearTimeout(waitingTasksTimer);
  holdTasks();
}

/**
 * Returns components that are created once, outside of rendering. A component made anew here would
 * have another identity each time, and React would mount its whole stack again.
 */
function componentOf(name: RouteName<'root'>): ComponentType {
  switch (name) {
    case 'home':
      return NativeNavigator;
    case 'auth':
      return AuthNavigator;
    case 'errors':
      return ErrorsNavigator;
    case 'common':
      return CommonNavigator;
    case 'anytime':
      return AnytimeNavigator;
    // The remaining root names are single screens and not nested stacks.
    default:
      return screenOf(name);
  }
}

/**
 * Memoised so that the container gets a new theme object only when the colours or the theme
 * change, not at each rendering.
 */
function useNavigationTheme(): Theme {
  const { colors, colorTheme } = useThemeContext();
  return useMemo(
    () => ({
      dark: colorTheme === 'dark',
      fonts: DefaultTheme.fonts,
      colors: {
        primary: colors.buttonBlue,
        background: colors.defaultWindowBg,
        card: colors.bottomBarBackground,
        text: colors.textPrimary,
        border: colors.cardLightBorder,
        notification: colors.red,
      },
    }),
    [colors, colorTheme],
  );
}

export function RootNavigator() {
  const onboarded = useAppSelector(isOnboardingDone);
  const signedIn = useAppSelector(({ auth }) => auth.user !== null);
  const theme = useNavigationTheme();
  const dispatch = useAppDispatch();
  // Passed as a function, getInitialState runs only for the first rendering. Later changes of the
  // onboarding or the user act through the list of routes instead.
  const [initialState] = useState(getInitialState);
  // The effect does nothing but return onClosed, which React then calls when the navigator is
  // unmounted.
  useEffect(() => onClosed, []);
  useEffect(() => {
    // The editors can open only once a new licence agreement is accepted.
    if (onboarded && navigationRef.isReady()) dispatch(resumeEditing());
  }, [dispatch, onboarded]);

  return (
    <WatchedContainer
      ref={navigationRef}
      theme={theme}
      linking={linking}
      initialState={initialState}
      onReady={() => {
        onReady();
        dispatch(resumeEditing());
      }}
      onStateChange={onStateChange}
      onUnhandledAction={() => undefined}
      documentTitle={documentTitle}
    >
      <RootStack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={rootStackRules}>
        {availableRootRoutes(onboarded, signedIn).map((name) => (
          <RootStack.Screen key={name} name={name} component={componentOf(name)} />
        ))}
      </RootStack.Navigator>
    </WatchedContainer>
  );
}
