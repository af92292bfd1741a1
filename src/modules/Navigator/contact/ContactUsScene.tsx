import { useEffect } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppStore } from '@/core/store/hooks';
import { openContactEmail } from '@/modules/Profile/openContactEmail';

const delay = 200;

/** Where a link to the support mail leads: it opens the mail and is gone. */
export function ContactUsScene({ navigation }: ScreenProps) {
  const store = useAppStore();
  useEffect(() => {
    const timer = setTimeout(() => {
      void openContactEmail(store.getState().auth.user);
      rootNavigation.goBack({ navigation });
    }, delay);
    return () => clearTimeout(timer);
  }, [navigation, store]);
  return null;
}
