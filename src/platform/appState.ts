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

/** Android runs no timer of an app in the background, and may end it there at any time. */
export const isInBackground = () => AppState.currentState === 'background';

export function onBackground(listener: () => void): void {
  AppState.addEventListener('change', (state) => state === 'background' && listener());
}
