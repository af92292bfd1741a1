import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

const startDelay = 2000;
const pause = 5000;

/** Runs back and forth between 0, the light look, and 1, the dark one, for as long as it is on the screen. */
export function usePreviewCycle(): Animated.Value {
  const [darkness] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const moveTo = (toValue: number) =>
      Animated.timing(darkness, {
        toValue,
        duration: 1000,
        easing: Easing.elastic(1.05),
        useNativeDriver: false,
      });
    const cycle = Animated.sequence([moveTo(1), Animated.delay(pause), moveTo(0), Animated.delay(pause)]);
    const preview = Animated.sequence([Animated.delay(startDelay), Animated.loop(cycle)]);
    preview.start();
    return () => preview.stop();
  }, [darkness]);
  return darkness;
}
