import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackNotificationSettings, trackScreenOpen } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import { eulaAccepted } from '@/modules/IntroState/actions';
import { notifiesUnasked } from '@/modules/IntroState/notifiesUnasked';
import { introViewed } from '../actions';
import { AppIntroContainer } from './AppIntroContainer';
import { AppIntroLearnContainer } from './AppIntroLearnContainer';

/** The welcome and, over it, the learn page. Starting from either is how a user accepts the licence agreement. */
export function IntroScreensScene() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const learnOpened = useRoute().name === 'introLearn';
  useEffect(() => trackScreenOpen(learnOpened ? 'feature_showcase' : 'first_screen'), [learnOpened]);

  // With the agreement accepted, the stack drops this screen and shows what is left to do.
  const start = async () => {
    void dispatch(eulaAccepted());
    await dispatch(introViewed());
    if (notifiesUnasked) trackNotificationSettings(1, '1/1');
  };
  const learn = () => navigation.dispatch(StackActions.push('introLearn'));
  const openEula = () => rootNavigation.navigate('anytime', { screen: 'eulaFrame' });

  if (learnOpened) return <AppIntroLearnContainer onSkipOrDone={() => void start()} onOpenEula={openEula} />;
  return (
    <AppIntroContainer
      onLearnPressed={learn}
      onSkipOrDone={() => void start()}
      onLoginPressed={() => rootNavigation.navigate('login', { activation_code: undefined })}
      onOpenEula={openEula}
    />
  );
}
