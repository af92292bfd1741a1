import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppStore } from '@/core/store/hooks';
import { shouldOfferNotifications } from '@/modules/IntroState/shouldOfferNotifications';

/**
 * Opens the permission screen whenever the home screen has the focus and there is something to ask. It is for a user
 * who left that screen unanswered in an earlier run, and for a diary that came by sync: that had no first record on
 * this device, after which the editor would have asked.
 */
export function NotificationsOffer() {
  const store = useAppStore();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    let isCurrent = true;
    void shouldOfferNotifications(store.getState()).then((should) => {
      if (should && isCurrent) rootNavigation.navigate('home', { screen: 'notifications' });
    });
    return () => {
      isCurrent = false;
    };
  }, [store, isFocused]);
  return null;
}
