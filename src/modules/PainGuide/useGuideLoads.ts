import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { selectHasGuideRight } from './access';
import { inBackground } from './actions';

/** Loads lists as soon as the user has the right to them, and again in each new language. Pass a constant. */
export function useGuideLoads(
  loads: readonly (() => AppThunk<Promise<unknown>>)[],
  selectRight = selectHasGuideRight,
): void {
  const dispatch = useAppDispatch();
  const hasRight = useAppSelector(selectRight);
  const language = useAppSelector(({ settings }) => settings.language);
  useEffect(() => {
    if (hasRight) dispatch(inBackground(...loads.map((load) => load())));
  }, [dispatch, hasRight, language, loads]);
}
