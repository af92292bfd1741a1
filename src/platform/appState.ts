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

/**
 * A pause in long work, in which the app draws and answers touches. In the background there is none, and one that
 * has begun ends: its timer would run only when the user comes back.
 */
export function yieldToEvents(): Promise<void> {
  return new Promise((resolve) => {
    if (isInBackground()) return resolve();
    const end = () => {
      clearTimeout(timer);
      subscription.remove();
      resolve();
    };
    const timer = setTimeout(end);
    const subscription = AppState.addEventListener('change', (state) => state === 'background' && end());
  });
}
