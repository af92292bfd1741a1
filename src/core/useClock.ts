import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { onForeground } from '@/platform/appState';

/** How long something may still be shown that is no longer true. */
const interval = 10_000;

/**
 * Something that changes with the time, such as the date. It is read again every few seconds, and at once when the
 * screen gets the focus or the app comes to the foreground. Only another answer redraws the component.
 */
export function useClock<Answer extends number | boolean>(read: (now: number) => Answer): Answer {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (readAgain: () => void) => {
      const timer = setInterval(readAgain, interval);
      const stops = [navigation?.addListener('focus', readAgain), onForeground(readAgain)];
      return () => {
        clearInterval(timer);
        stops.forEach((stop) => stop?.());
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => read(Date.now()));
}
