import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { watchConnection } from '@/platform/reachability';
import { isLongEnough } from './isLongEnough';

interface Search {
  /** Null empties the results. A failure shows through the state. */
  readonly search: (text: string | null) => Promise<unknown>;
  readonly clearFailure: () => void;
  readonly hasFailed: boolean;
}

/** The typed text. Each change of it is searched for, and so is the text once more when the connection returns. */
export function useSearchText({ search, clearFailure, hasFailed }: Search) {
  const [text, setText] = useState('');
  const wasOffline = useRef(false);

  const changeText = (typed: string) => {
    setText(typed);
    search(isLongEnough(typed) ? typed.trim() : null).catch(() => undefined);
  };

  const onOpen = useEffectEvent(() => void search(null));
  const onConnection = useEffectEvent((isConnected: boolean) => {
    // With only its failure taken away, a failed search would seem to have found nothing.
    if (isConnected && (wasOffline.current || hasFailed)) {
      clearFailure();
      changeText(text);
    }
    wasOffline.current = !isConnected;
  });
  useEffect(() => {
    onOpen();
    return watchConnection((isConnected) => onConnection(isConnected));
  }, []);

  return { text, changeText, isSearched: isLongEnough(text) };
}
