import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Listeners } from '@/core/Listeners';

const duration = 400;

const listeners = new Listeners();
let pauses = 0;

/**
 * Lets no touch through for a moment, so that the second half of a double tap doesn't land on what has just come
 * under the thumb. Screens, layers and collapsibles call it by themselves; keys and screen readers aren't held up.
 */
export function pauseTouches(): void {
  pauses += 1;
  listeners.notify();
}

/** Pauses touches whenever `shown` changes: for a screen that swaps its controls without navigating. */
export function useTouchPause(shown: unknown, pause = pauseTouches): void {
  const before = useRef(shown);
  useLayoutEffect(() => {
    if (before.current !== shown) pause();
    before.current = shown;
  }, [shown, pause]);
}

/** Takes the touches when it appears and during each pause. The app has one, and so has each layer over it. */
export function TouchShield() {
  return <Shield pause={useSyncExternalStore(listeners.subscribe, () => pauses)} />;
}

/** Pauses the touches of the nearest `ShieldedContent`, or else all. */
export const ContentPauseContext = createContext(pauseTouches);

/** A shield of its own for the content of a scroll view. Lying inside that view, it lets the user scroll. */
export function ShieldedContent({ children }: PropsWithChildren) {
  const [pause, setPause] = useState(0);
  const startPause = useCallback(() => setPause((count) => count + 1), []);
  return (
    <ContentPauseContext value={startPause}>
      {children}
      {pause > 0 && <Shield pause={pause} />}
    </ContentPauseContext>
  );
}

function Shield({ pause }: { readonly pause: number }) {
  const [ended, setEnded] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setEnded(pause), duration);
    return () => clearTimeout(timer);
  }, [pause]);

  if (ended === pause) return null;
  return (
    <View aria-hidden testID="touch-shield" style={styles.shield} onStartShouldSetResponder={() => true} />
  );
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
});
