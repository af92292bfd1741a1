/** Tells of whatever nobody catches, rejections included. */
export function onUncaughtError(tell: (error: unknown) => void): void {
  window.addEventListener('error', ({ error }) => tell(error));
  window.addEventListener('unhandledrejection', ({ reason }) => tell(reason));
}
