import {
  createNavigationContainerRef,
  type NavigationProp,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import type { RouteName, RouteParams } from './screens';

export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

type State = NavigationState | PartialState<NavigationState>;

type ScreenNavigation = Pick<NavigationProp<ReactNavigation.RootParamList>, 'canGoBack' | 'goBack' | 'reset'>;

/** Navigation from outside a screen. Until the container is ready, every call does nothing. */
export const rootNavigation = {
  navigate<Name extends RouteName>(name: Name, params?: RouteParams[Name]): void {
    if (navigationRef.isReady()) navigationRef.dispatch({ type: 'NAVIGATE', payload: { name, params } });
  },

  reset(state: PartialState<NavigationState<RouteParams>>): void {
    if (navigationRef.isReady()) navigationRef.resetRoot(state);
  },

  /** With a screen's own navigation, a screen that stands alone (a link opened it) leads home. */
  goBack(screen?: { readonly navigation: ScreenNavigation }): void {
    if (screen) {
      if (screen.navigation.canGoBack()) screen.navigation.goBack();
      else screen.navigation.reset({ routes: [{ name: 'home' }] });
    } else if (navigationRef.isReady() && navigationRef.canGoBack()) {
      navigationRef.goBack();
    }
  },

  state(): NavigationState | undefined {
    return navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  },
};

/** The innermost screen that is shown, or null before there is one. */
export function getCurrentScreen(state: State | undefined = rootNavigation.state()): string | null {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  if (!route) return null;
  return route.state ? getCurrentScreen(route.state) : route.name;
}
