import { rootNavigation } from '../../../core/navigation/rootNavigation';
import type { ScreenProps } from '../../../core/navigation/screens';
import { Navigator } from '../texts';
import { PageScene } from './PageScene';

export function UserGuideScene({ navigation }: ScreenProps) {
  return (
    <PageScene
      page="userGuide"
      header={Navigator.text('user_guide_screen_header')}
      onBack={() => rootNavigation.goBack({ navigation })}
    />
  );
}

export function FAQScene({ navigation }: ScreenProps) {
  return (
    <PageScene
      page="faq"
      header={Navigator.text('faq_screen_header')}
      onBack={() => rootNavigation.goBack({ navigation })}
    />
  );
}

export function EULAScene({ navigation }: ScreenProps) {
  return (
    <PageScene
      page="eula"
      header={Navigator.text('eula_screen_header')}
      onBack={() => rootNavigation.goBack({ navigation })}
    />
  );
}

/** Signing up shows this page first, so a page that stands alone leads there. */
export function PrivacyPolicyScene({ navigation }: ScreenProps) {
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else rootNavigation.reset({ routes: [{ name: 'auth' }] });
  };
  return (
    <PageScene page="privacyPolicy" header={Navigator.text('privacy_policy_screen_header')} onBack={goBack} />
  );
}
