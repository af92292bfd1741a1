import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

const duration = 400;

const listeners = new Set<() => void>();
let pauses = 0;

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Lets no touch through for a moment, so that the second half of a double tap doesn't land on what has just come
 * under the thumb. Screens, layers and collapsibles call it by themselves; keys and screen readers aren't held up.
 */
export function pauseTouches(): void {
  pauses += 1;
  listeners.forEach((listener) => listener());
}

/** Pauses touches whenever `shown` changes: for a screen that swaps its controls without navigating. */
export function useTouchPause(shown: unknown): void {
  const before = useRef(shown);
  useLayoutEffect(() => {
    if (before.current !== shown) pauseTouches();
    before.current = shown;
  }, [shown]);
}

/** Takes the touches when it appears and during each pause. The app has one, and so has each layer over it. */
export function TouchShield() {
  const pause = useSyncExternalStore(subscribe, () => pauses);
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
