import { useState } from 'react';

/**
 * Stores every keystroke, yet shows what is typed until the field is left: what is stored may be rounded, or
 * be read as something else, and showing that would change the text under the user's fingers.
 */
export function useTyping<Value>(stored: Value, store: (typed: Value) => void) {
  const [typed, setTyped] = useState<Value>();
  return {
    value: typed ?? stored,
    isTyping: typed !== undefined,
    change(value: Value) {
      setTyped(value);
      store(value);
    },
    end: () => setTyped(undefined),
  };
}
