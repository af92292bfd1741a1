const ask = (event: BeforeUnloadEvent) => event.preventDefault();

export function askBeforeClosing(shouldAsk: boolean): void {
  if (shouldAsk) window.addEventListener('beforeunload', ask);
  else window.removeEventListener('beforeunload', ask);
}

let wasRequested = false;

export function requestPersistence(): void {
  if (wasRequested) return;
  wasRequested = true;
  // The Storage API is missing on insecure (http) pages.
  navigator.storage?.persist().catch((error: unknown) => console.log('The storage may be cleared', error));
}

export function isStorageBlocked(): boolean {
  try {
    // Browsers that block site data refuse every storage, and this one at once.
    void window.localStorage;
    return false;
  } catch {
    return true;
  }
}
