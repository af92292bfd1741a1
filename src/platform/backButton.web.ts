const history = 'navigation' in window ? window.navigation : undefined;

let exiting = false;

/** Only the browser's back button leaves the page; Escape closes what can be closed and stays. */
export function exitApp(): void {
  exiting = true;
}

/**
 * Escape and the browser's back button stand in for the phone's. The browser goes back first and tells later,
 * so it is sent forward again, and the press goes the way of every other one: an open dialog takes it, or the
 * screen, or the navigator, which then changes the address itself. Without the Navigation API nobody knows who
 * went back, and the navigator simply follows the address.
 */
export function onBackButton(press: () => boolean): () => void {
  let steps = 0;
  let returning = false;

  const pressKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing) return;
    if (!press()) exitApp();
  };
  const countSteps = ({ destination, navigationType, userInitiated }: NavigateEvent) => {
    const byButton = navigationType === 'traverse' && userInitiated && destination.sameDocument;
    steps = byButton ? (history?.currentEntry?.index ?? 0) - destination.index : 0;
  };
  const returnAndPress = (event: PopStateEvent) => {
    if (steps > 0) {
      event.stopImmediatePropagation();
      window.history.go(steps);
      returning = true;
    } else if (returning) {
      event.stopImmediatePropagation();
      returning = false;
      exiting = false;
      document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
      if (exiting) window.history.go(-1 - (history?.currentEntry?.index ?? 0));
    }
  };

  // Dialogs listen to the same event further down and keep it to themselves.
  window.addEventListener('keyup', pressKey);
  window.addEventListener('popstate', returnAndPress, { capture: true });
  history?.addEventListener('navigate', countSteps);
  return () => {
    window.removeEventListener('keyup', pressKey);
    window.removeEventListener('popstate', returnAndPress, { capture: true });
    history?.removeEventListener('navigate', countSteps);
  };
}
