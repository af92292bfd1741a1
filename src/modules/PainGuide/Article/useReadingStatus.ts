import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectHasGuideRight } from '../access';
import { inBackground, setContentInteractionStatus } from '../actions';
import type { GuideId } from '../model';

/** Whoever leaves sooner has only looked at the article. */
const READING_TIME = 15_000;

/** Tells the server that an article was opened, and that it was read. Returns what to call when its end is in sight. */
export function useReadingStatus(id: GuideId): () => void {
  const dispatch = useAppDispatch();
  const hasRight = useAppSelector(selectHasGuideRight);
  const [hasStayed, setStayed] = useState(false);
  const [hasSeenEnd, setSeenEnd] = useState(false);

  useEffect(() => {
    if (!hasRight) return;
    dispatch(inBackground(setContentInteractionStatus(id, 'accessed')));
    const timer = setTimeout(() => setStayed(true), READING_TIME);
    return () => clearTimeout(timer);
  }, [dispatch, id, hasRight]);

  useEffect(() => {
    if (hasRight && hasStayed && hasSeenEnd)
      dispatch(inBackground(setContentInteractionStatus(id, 'completed')));
  }, [dispatch, id, hasRight, hasStayed, hasSeenEnd]);

  return () => setSeenEnd(true);
}
