import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { onForeground } from '@/platform/appState';

/**
 * Something that changes with the time, such as the date. It is read again when the screen gets the focus and
 * when the app comes to the foreground, and only another answer redraws the component.
 */
export function useClock<Answer extends number | boolean>(read: (now: number) => Answer): Answer {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (readAgain: () => void) => {
      const stops = [navigation?.addListener('focus', readAgain), onForeground(readAgain)];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => read(Date.now()));
}
