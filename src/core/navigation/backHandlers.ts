import { useEffect } from 'react';
import { navigationRef } from './rootNavigation';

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

/** Returns false when there is nothing left to go back to. */
export function pressBack(): boolean {
  if ([...handlers].reverse().some((handler) => handler())) return true;
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}
