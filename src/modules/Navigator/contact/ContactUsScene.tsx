import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { rootNavigation } from '../../../core/navigation/rootNavigation';
import type { ScreenProps } from '../../../core/navigation/screens';
import type { RootState } from '../../../core/store/types';
import { openContactEmail } from './openContactEmail';

const delay = 200;

/** Where a link to the support mail leads: it opens the mail and is gone. */
export function ContactUsScene({ navigation }: ScreenProps) {
  const store = useStore<RootState>();
  useEffect(() => {
    const timer = setTimeout(() => {
      void openContactEmail(store.getState().auth.user);
      rootNavigation.goBack({ navigation });
    }, delay);
    return () => clearTimeout(timer);
  }, [navigation, store]);
  return null;
}
