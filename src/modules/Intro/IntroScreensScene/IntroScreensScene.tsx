import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { rootNavigation } from '../../../core/navigation/rootNavigation';
import { trackNotificationSettings, trackScreenOpen } from '../../../core/reporting/tracking';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { eulaAccepted, introViewed, wizardSecondStepViewed, wizardViewed } from '../actions';
import { notifiesUnasked } from '../notifiesUnasked';
import { AppIntroContainer } from './AppIntroContainer';
import { AppIntroLearnContainer } from './AppIntroLearnContainer';

/** The welcome. Starting from here is how a user accepts the licence agreement. */
export function IntroScreensScene() {
  const dispatch = useDispatch<AppDispatch>();
  const isWizardDone = useSelector(({ intro }: RootState) => intro.wizardSecondStepViewed);
  const [learnOpened, setLearnOpened] = useState(false);
  useEffect(() => trackScreenOpen('first_screen'), []);

  const start = async () => {
    void dispatch(eulaAccepted());
    await dispatch(introViewed());
    if (notifiesUnasked) trackNotificationSettings(1, '1/1');
    // Who comes back for a newer agreement has been through the rest.
    if (isWizardDone) return;
    dispatch(wizardSecondStepViewed());
    await dispatch(wizardViewed());
  };
  const learn = () => {
    setLearnOpened(true);
    trackScreenOpen('feature_showcase');
  };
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
