import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** A value that moves to each new target within `duration` milliseconds. */
export function useMovingValue(target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => {
    const motion = Animated.timing(value, { toValue: target, duration, useNativeDriver: false });
    motion.start();
    return () => motion.stop();
  }, [value, target, duration]);
  return value;
}
