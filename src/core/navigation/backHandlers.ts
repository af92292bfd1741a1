import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { navigationRef } from './rootNavigation';
import type { ScreenProps } from './screens';

type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Asks the handler on every press of the back button for as long as the component is mounted, even under other
 * screens. The newest handler is asked first; one that returns true ends the press.
 */
export function useBackHandler(handler: Handler): void {
  useEffect(() => {
    handlers.push(handler);
    return () => {
      handlers.splice(handlers.lastIndexOf(handler), 1);
    };
  }, [handler]);
}

/** While the screen is the one that is shown, the back button does what the screen's own control does. */
export function useScreenBack(navigation: ScreenProps['navigation'], goBack: () => void): void {
  const latest = useRef(goBack);
  useLayoutEffect(() => {
    latest.current = goBack;
  });
  const press = useCallback(() => {
    const isShown = navigation.isFocused();
    if (isShown) latest.current();
    return isShown;
  }, [navigation]);
  useBackHandler(press);
}

/** Returns false when there is nothing left to go back to. */
export function pressBack(): boolean {
  if ([...handlers].reverse().some((handler) => handler())) return true;
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}
