import {
  createContext,
  type DependencyList,
  type PropsWithChildren,
  useContext,
  useMemo,
  useSyncExternalStore,
} from 'react';
import { Listeners } from '../Listeners';

/** Counts how often the language has changed. */
const RevisionContext = createContext(0);
const listeners = new Listeners();
let revision = 0;

export function announceLanguageChange(): void {
  revision += 1;
  listeners.notify();
}

export function LanguageProvider({ children }: PropsWithChildren) {
  const current = useSyncExternalStore(listeners.subscribe, () => revision);
  return <RevisionContext value={current}>{children}</RevisionContext>;
}

/**
 * Draws the component anew, with its state, when the language changes. Every screen does so by itself, and so
 * does whatever reads the theme or the store: only a `memo` component that reads neither has to call this.
 */
export function useRedrawOnLanguageChange(): number {
  return useContext(RevisionContext);
}

/** `useMemo` for a value that holds texts or is sorted by them. */
export function useTextMemo<Value>(compute: () => Value, dependencies: DependencyList): Value {
  const current = useRedrawOnLanguageChange();
  // eslint-disable-next-line react-hooks/exhaustive-deps -- checked where this hook is called
  return useMemo(compute, [...dependencies, current]);
}
