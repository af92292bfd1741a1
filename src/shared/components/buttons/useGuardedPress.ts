import { useRef } from 'react';
import { designConstants } from '@/core/designConstants';

/** Ignores a press that closely follows the last accepted one, to guard against double taps. */
export function useGuardedPress<Details extends readonly unknown[]>(press: (...details: Details) => void) {
  const lastPress = useRef(-Infinity);
  return (...details: Details) => {
    const now = Date.now();
    // The clock can be set back.
    if (Math.abs(now - lastPress.current) < designConstants.buttonPressDelay) return;
    lastPress.current = now;
    press(...details);
  };
}
