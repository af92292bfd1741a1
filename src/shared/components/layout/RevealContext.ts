import { createContext, useCallback, useContext } from 'react';

/** Unfolds all that a control lies in. */
export const RevealContext = createContext<() => void>(() => {});

/** For a part that can be folded: what its content finds in the context. `open` must stay the same function. */
export function useReveal(open: () => void): () => void {
  const revealParent = useContext(RevealContext);
  return useCallback(() => {
    revealParent();
    open();
  }, [revealParent, open]);
}
