import { useCallback, useEffect, useRef, useState } from 'react';
import { trackScreenOpen } from '@/core/reporting/tracking';
import { type ResultsTab, toResultsTab } from './tabs';

const SWITCH_DELAY = 500;

/** The tab that is shown. A new `timestamp` brings back `initialTab`, even when that is unchanged. */
export function useSelectedTab(initialTab: unknown, timestamp: unknown) {
  const wanted = toResultsTab(initialTab);
  const [tab, setTab] = useState(wanted);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const switchSoon = useCallback((next: ResultsTab) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setTab(next), SWITCH_DELAY);
  }, []);
  useEffect(() => {
    switchSoon(wanted);
    return () => clearTimeout(timer.current);
  }, [switchSoon, wanted, initialTab, timestamp]);

  /** The user's own pick wins over a switch that is still waiting. */
  const pick = (next: ResultsTab) => {
    clearTimeout(timer.current);
    if (next !== tab) trackScreenOpen(`Results_${next}`);
    setTab(next);
  };
  return { tab, pick, switchSoon };
}
