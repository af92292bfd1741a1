const pageNavigation = 'navigation' in window ? window.navigation : undefined;

let press: () => boolean = () => false;
/** What the last press led to, other than a change within the app. */
let outcome: 'exit' | 'nothing' | undefined;
let stepsBack = 0;
let returning = false;

/**
 * Escape and the browser's back button stand in for the phone's. The browser goes back first and tells later,
 * so it is sent forward again, and the press goes the way of every other one: an open dialog takes it, or the
 * screen, or the navigator, which then changes the address itself. Where the Navigation API is missing, nobody
 * knows who went back, and the navigator simply follows the address.
 */
export function onBackButton(handler: () => boolean): () => void {
  press = handler;
  return () => {
    press = () => false;
  };
}

/** Only the browser's button leaves the page; Escape closes what can be closed and stays. */
export function exitApp(): void {
  outcome = 'exit';
}

/** Another address or a reload ends the app here; the browser has a question of its own for that. */
export function askBeforeExit(hasChanges: () => boolean): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    if (hasChanges()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

pageNavigation?.addEventListener('navigate', ({ destination, navigationType, userInitiated }) => {
  const byButton = navigationType === 'traverse' && userInitiated && destination.sameDocument;
  stepsBack = byButton ? (pageNavigation.currentEntry?.index ?? 0) - destination.index : 0;
});

// From the start on, because the navigator listens too and must not hear of these two changes.
window.addEventListener('popstate', (event) => {
  if (stepsBack > 0) {
    event.stopImmediatePropagation();
    returning = true;
    history.go(stepsBack);
  } else if (returning) {
    event.stopImmediatePropagation();
    returning = false;
    outcome = undefined;
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
    if (outcome === 'exit') history.go(-1 - (pageNavigation?.currentEntry?.index ?? 0));
    // After a reload the browser remembers more than the navigator.
    if (outcome === 'nothing') history.back();
  }
});

// Dialogs listen further down and keep the key to themselves.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape' && !event.isComposing && !press()) outcome = 'nothing';
});
