import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { selectHasGuideRight } from './access';

type Load = () => AppThunk<Promise<unknown>>;

/**
 * Loads lists as soon as the user has the right to them, and again in each new language. Those that failed load
 * again whenever the user comes back to the screen. Pass a constant.
 */
export function useGuideLoads(loads: readonly Load[], selectRight = selectHasGuideRight): void {
  const dispatch = useAppDispatch();
  const hasRight = useAppSelector(selectRight);
  const language = useAppSelector(({ settings }) => settings.language);
  const navigation = useContext(NavigationContext);
  const missing = useRef(new Set<Load>());

  const loadMissing = useEffectEvent(() => {
    const due = [...missing.current];
    missing.current.clear();
    for (const load of due) dispatch(load()).catch(() => missing.current.add(load));
  });
  useEffect(() => {
    missing.current = new Set(hasRight ? loads : []);
    loadMissing();
  }, [hasRight, language, loads]);
  useEffect(() => navigation?.addListener('focus', () => loadMissing()), [navigation]);
}
