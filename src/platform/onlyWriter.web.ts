// A page that is being reloaded lets go of its lock a moment after the new one has started.
const patience = 1000;

/**
 * Tells whether this tab may write. Two tabs would each write over what the other one stored, so the first
 * keeps the right until it is closed.
 */
export function becomeOnlyWriter(): Promise<boolean> {
  // The Web Locks API is missing on insecure (http) pages.
  if (!navigator.locks) return Promise.resolve(true);
  return new Promise((resolve) => {
    const untilClosed = () => {
      resolve(true);
      return new Promise<never>(() => {});
    };
    navigator.locks
      .request('brelvio-writer', { signal: AbortSignal.timeout(patience) }, untilClosed)
      .catch(() => resolve(false));
  });
}
