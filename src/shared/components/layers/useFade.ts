import { useEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

const duration = 200;

/** Something that fades in and out: `present` stays true until it is gone, then `onHidden` is called once. */
export function useFade(visible: boolean, onHidden?: () => void) {
  const [present, setPresent] = useState(visible);
  const [progress] = useState(() => new Animated.Value(0));
  const wasPresent = useRef(false);
  if (visible && !present) setPresent(true);

  useEffect(() => {
    const fade = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => {
      if (finished && !visible) setPresent(false);
    });
    return () => fade.stop();
  }, [visible, progress]);

  useEffect(() => {
    if (wasPresent.current && !present) onHidden?.();
    wasPresent.current = present;
  }, [present, onHidden]);

  return { present, progress };
}
