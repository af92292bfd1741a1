import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { announce } from '@/platform/screenReader';

/**
 * Tells Android's screen reader a text that answers a press, when it appears and when it changes. A screen that lies
 * below another one stays silent. Browsers tell only a text with the role "status", which Android ignores.
 */
export function useAnnouncement(text: string | null | undefined): void {
  const navigation = useContext(NavigationContext);
  const tell = useEffectEvent(() => {
    if (text && navigation?.isFocused() !== false) announce(text);
  });
  useEffect(() => tell(), [text]);
}
