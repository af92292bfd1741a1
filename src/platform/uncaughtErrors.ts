import type { ErrorUtils } from 'react-native';

interface Engine {
  readonly ErrorUtils: ErrorUtils;
  readonly HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      readonly allRejections: boolean;
      readonly onUnhandled: (id: number, reason: unknown) => void;
    }): void;
  };
}

/** Tells of whatever nobody catches, rejections included. The phone then treats it as before. */
export function onUncaughtError(tell: (error: unknown) => void): void {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Engine;
  const treat = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    tell(error);
    treat(error, isFatal);
  });
  // There can be only one tracker, and in development it is React Native's, which shows rejections on the screen.
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => tell(reason),
  });
}
