const lockName = 'brelvio-writer';
// A page that is being reloaded lets go of its lock a moment after the new one has started.
const patience = 1000;
const askAgainAfter = 1000;

let held: Promise<boolean> | undefined;

/**
 * Safari takes the lock from a page that is left, and may show the same page again when the user comes back. Another
 * one can have written since, so this one must write nothing more until it has been reloaded.
 */
export let isOutdated = false;

window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted) return;
  isOutdated = true;
  // What is noted until the page is gone would be lost.
  document.body.hidden = true;
  location.reload();
});

// Before all other listeners: they would ask about changes that were settled when the page was left.
window.addEventListener('beforeunload', (event) => {
  if (isOutdated) event.stopImmediatePropagation();
});

/** Waits for the lock until it is there or the page is left. */
function requestLock(): Promise<boolean> {
  return new Promise((resolve) => {
    const settle = (isSure: boolean) => {
      clearInterval(timer);
      resolve(isSure);
    };
    const untilClosed = () => {
      settle(true);
      return new Promise<never>(() => {});
    };
    const ask = () => {
      const asked = new AbortController();
      const { signal } = asked;
      navigator.locks.request(lockName, { signal }, untilClosed).catch(() => {
        // A request that was taken back must not open the app: that would be a second writer.
        if (!signal.aborted) settle(false);
      });
      return asked;
    };
    let request = ask();
    const timer = setInterval(() => {
      if (request.signal.aborted) request = ask();
      // Chromium takes the lock from a page that was left only when a new request comes, and gives it to one that waits
      // only when another is taken back. The first request stays: a busy device may take long to answer it.
      else ask().abort();
    }, askAgainAfter);
    // Chromium also keeps the waiting request of such a page, and nobody behind that would get the lock.
    window.addEventListener('pagehide', () => {
      clearInterval(timer);
      request.abort();
    });
    // The same goes for a background tab that it has put to sleep. Once awake, that asks again.
    document.addEventListener('freeze', () => request.abort());
  });
}

/** Two tabs would each write over what the other one stored, so the first keeps the right until it is closed. */
export async function becomeOnlyWriter(onWaiting: () => void): Promise<boolean> {
  // The Web Locks API is missing on insecure (http) pages.
  if (!navigator.locks) return false;
  held ??= requestLock();
  let isWaiting = true;
  // A busy page gets its lock late as well, so the time alone proves nothing.
  const timer = setTimeout(async () => {
    const { pending = [] } = await navigator.locks.query();
    if (isWaiting && pending.some(({ name }) => name === lockName)) onWaiting();
  }, patience);
  const isSure = await held;
  isWaiting = false;
  clearTimeout(timer);
  return isSure;
}
