import { useEffect } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppStore } from '@/core/store/hooks';
import { SplashView } from '@/shared/components';
import { askToLogOut } from './askToLogOut';

/** Where a link to "logout" ends. Anyone can send such a link, so it only asks, over the screen that was there. */
export function LogoutScene({ navigation }: ScreenProps) {
  const store = useAppStore();
  useEffect(() => {
    // When the link starts the app, the navigators are ready only after this effect.
    const timer = setTimeout(() => {
      rootNavigation.goBack({ navigation });
      if (store.getState().auth.user) askToLogOut(store.dispatch);
    });
    return () => clearTimeout(timer);
  }, [navigation, store]);
  return <SplashView />;
}
