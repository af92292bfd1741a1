import { useEffect, useEffectEvent } from 'react';
import { announce } from '@/platform/screenReader';

/**
 * Tells a screen reader the text that something opens with, such as the answer to a press. Live regions tell only what
 * changes in them later.
 */
export function useOpeningText(text: string | null | undefined): void {
  const tell = useEffectEvent(() => {
    if (text) announce(text);
  });
  useEffect(() => tell(), []);
}
