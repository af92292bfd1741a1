import { AppState, type AppStateStatus } from 'react-native';

/** Calls `listener` whenever the app comes to the foreground; in a browser, when its tab is shown again. */
export function onForeground(listener: () => void): () => void {
  let last: AppStateStatus | undefined;
  const subscription = AppState.addEventListener('change', (state) => {
    const hasCome = state === 'active' && last !== 'active';
    last = state;
    if (hasCome) listener();
  });
  return () => subscription.remove();
}
