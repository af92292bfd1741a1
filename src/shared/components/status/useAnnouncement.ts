import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { announce } from '@/platform/screenReader';

/**
 * Tells Android's screen reader a text that answers a press, when it appears and when it changes. Browsers know such a
 * text by its role "status", which Android ignores. What is to be told of a screen that lies below another one, isn't.
 */
export function useAnnouncement(text: string | null | undefined): void {
  const navigation = useContext(NavigationContext);
  const tell = useEffectEvent(() => {
    if (text && navigation?.isFocused() !== false) announce(text);
  });
  useEffect(() => tell(), [text]);
}
