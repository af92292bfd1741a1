import { useRef } from 'react';
import { designConstants } from '../../core/designConstants';

/** Takes a press only when the last one it took is a while ago: a trembling thumb presses twice. */
export function useGuardedPress<Details extends readonly unknown[]>(press: (...details: Details) => void) {
  const lastPress = useRef(-Infinity);
  return (...details: Details) => {
    const now = Date.now();
    if (now - lastPress.current < designConstants.buttonPressDelay) return;
    lastPress.current = now;
    press(...details);
  };
}
