/** The place of the history entry that the app is at, counted from its first one. The browser may be ahead of it. */
let place: number = history.state?.place ?? 0;
const placeShown = (): number => history.state?.place ?? place;

let isPressed = false;
let answer: ReturnType<typeof setTimeout> | undefined;

let press: () => boolean = () => false;
/** What the last press led to, other than a change within the app. */
let outcome: 'exit' | 'nothing' | undefined;

/**
 * Escape and the browser's back button stand in for the phone's. The browser goes back first and tells later,
 * so it is sent forward again, and the press goes the way of every other one: an open dialog takes it, or the
 * screen, or the navigator, which then changes the address itself.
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

const [pushState, replaceState, go] = [
  history.pushState.bind(history),
  history.replaceState.bind(history),
  history.go.bind(history),
];

// Few browsers tell who went back. So each entry keeps its place, also over a reload, and the navigator's own steps
// are known by where they lead.
history.pushState = (data, unused, url) => {
  pushState({ ...data, place: placeShown() + 1 }, unused, url);
  place = placeShown();
  isPressed = false;
};
history.replaceState = (data, unused, url) => replaceState({ ...data, place: placeShown() }, unused, url);
history.go = (steps = 0) => {
  place += steps;
  go(steps);
};

/** Returns to the entry that the app is at, and once there passes the press on. */
function answerPress(): void {
  const steps = place - placeShown();
  if (steps !== 0) return go(steps);
  isPressed = false;
  outcome = undefined;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  if (outcome === 'exit') go(-1 - place);
  // After a reload the browser remembers more than the navigator.
  if (outcome === 'nothing') history.go(-1);
}

// From the start on, because the navigator listens too and must not hear of the button's step and the way back.
window.addEventListener('popstate', (event) => {
  if (!isPressed && placeShown() >= place) {
    place = placeShown();
    return;
  }
  event.stopImmediatePropagation();
  clearTimeout(answer);
  // Another press has crossed the way back. Wait until both steps have ended, then return once.
  const isCrossed = isPressed && placeShown() !== place;
  answer = setTimeout(answerPress, isCrossed ? 100 : 0);
  isPressed = true;
});

/** Whether Escape went down in this page and for the app. An input method drops half-typed syllables with it. */
let isEscapeOurs = false;
window.addEventListener(
  'keydown',
  ({ key, isComposing, keyCode }) => {
    // Safari marks an input method's keys by this code alone.
    isEscapeOurs = key === 'Escape' && !isComposing && keyCode !== 229;
  },
  true,
);
// Once the key is let go, its event no longer tells. The browser's back button comes as a key that nobody pressed.
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key === 'Escape' && event.isTrusted && !isEscapeOurs) event.stopImmediatePropagation();
  },
  true,
);

// Dialogs listen further down and keep the key to themselves.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape' && !press()) outcome = 'nothing';
});
