/*
 * Loads one article once the user has the right to the guide, and carries the user's bookmark and
 * feedback changes to the server. Record, feedback and page are requested together, and each is
 * shown as soon as it arrives. After a change the hook reads the result back from the server
 * instead of guessing it. Feedback is held twice: in state for drawing, and in a ref from which
 * queued updates take the newest stored value.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackPainGuide } from '@/core/reporting/tracking';
import { currentSession } from '@/core/server/session';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { showErrorDialog } from '@/shared/components';
import { selectHasGuideRight } from '../access';
import {
  addContentToBookmarks,
  getContent,
  getContentBody,
  getContentFeedback,
  inBackground,
  listBookmarkedContent,
  removeContentFromBookmarks,
  sendContentFeedback,
} from '../actions';
import type { GuideId, PainGuideFeedback, PainGuideItem } from '../model';

/** One article's record, page and feedback, each absent until it has come. Another article needs a new component. */
export function useArticle(id: GuideId) {
  const dispatch = useAppDispatch();
  const hasRight = useAppSelector(selectHasGuideRight);
  const language = useAppSelector(({ settings }) => settings.language);
  const [item, setItem] = useState<PainGuideItem>();
  const [body, setBody] = useState<string>();
  const [feedback, setFeedback] = useState<PainGuideFeedback>();
  const stored = useRef<PainGuideFeedback>({});
  const lastUpdate = useRef<Promise<unknown>>(Promise.resolve());
  const [hasEnded, setEnded] = useState(false);
  const [isBookmarking, setBookmarking] = useState(false);

  // An answer without feedback becomes an empty object, so "nothing given yet" counts as loaded,
  // while undefined still means that nothing has come.
  function keepFeedback(received: PainGuideFeedback = {}) {
    stored.current = received;
    setFeedback(received);
  }

  // This function is new at each render. As a plain dependency of the effect it would start the
  // loading again each time.
  const receive = useEffectEvent(keepFeedback);
  useEffect(() => {
    if (!hasRight) return;
    let isWanted = true;
    // One failed request must not hide the other two, and the end is marked only when all three
    // have settled.
    void Promise.allSettled([
      dispatch(getContent(id)).then(({ content }) => {
        // After a change of language or an unmount, answers to the earlier run are dropped.
        if (!isWanted) return;
        if (content) setItem(content);
        else rootNavigation.navigate('home', { screen: 'tab', params: { screen: 'painGuideHome' } });
      }),
      dispatch(getContentFeedback(id)).then((answer) => isWanted && receive(answer.feedback)),
      dispatch(getContentBody(id)).then((answer) => isWanted && setBody(answer.body)),
    ]).then(() => isWanted && setEnded(true));
    return () => {
      isWanted = false;
    };
  }, [dispatch, id, hasRight, language]);

  async function toggleBookmark() {
    if (isBookmarking) return;
    setBookmarking(true);
    trackPainGuide(item?.bookmarked ? 'content_unbookmark_item' : 'content_bookmark_item', id);
    try {
      await dispatch(item?.bookmarked ? removeContentFromBookmarks(id) : addContentToBookmarks(id));
      dispatch(inBackground(listBookmarkedContent()));
      const { content } = await dispatch(getContent(id));
      if (content) setItem(content);
    } catch (failure) {
      showErrorDialog(null, failure);
    }
    setBookmarking(false);
  }

  /** Answer and message travel together: each change waits for the one before it, and takes along what that has stored. */
  function updateFeedback(change: PainGuideFeedback): Promise<void> {
    trackPainGuide('content_update_feedback', id);
    // Taken at the call and not when the turn comes, so a waiting change keeps the session it was
    // made in.
    const session = dispatch(currentSession());
    const update = lastUpdate.current.then(async () => {
      await session.dispatch(sendContentFeedback(id, { ...stored.current, ...change }));
      keepFeedback((await session.dispatch(getContentFeedback(id))).feedback);
    });
    // The settled promise never rejects, so a failed update doesn't block the next one, while the
    // caller still gets the failure from `update`.
    lastUpdate.current = Promise.allSettled([update]);
    return update;
  }

  // Without the earlier feedback, a new answer would wipe the user's message.
  const isWhole = body !== undefined && feedback !== undefined;
  // A missing record alone is no failure here: only page and feedback count.
  const hasFailed = hasEnded && !isWhole;
  return { item, body, feedback, isWhole, hasFailed, isBookmarking, toggleBookmark, updateFeedback };
}
