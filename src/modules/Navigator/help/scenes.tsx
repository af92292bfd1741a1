/*
 * Shows the user guide, the FAQ, the licence terms and the privacy policy, each in a frame with a
 * header and a way back. Guide and FAQ share one component, which loads a web page when the build
 * configures a link and falls back to the packaged text when it doesn't. The two legal pages go
 * straight to the packaged text, so no setting can replace them.
 */
import { getConfig } from '@/core/config/getConfig';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { WebPage } from '@/platform/WebPage';
import { WebViewLoadingView } from '@/shared/components';
import { Navigator } from '../texts';
import { PackagedPage } from './PackagedPage';
import { PageFrame } from './PageFrame';

interface HelpPageProps extends ScreenProps {
  readonly page: 'userGuide' | 'faq';
  readonly header: string;
  /** Where the operator's own pages lie, one for each language; without it the packaged page is shown. */
  readonly link: string;
}

function HelpPage({ page, header, link, navigation }: HelpPageProps) {
  const frame = { header, onBack: () => rootNavigation.goBack({ navigation }) };
  // An empty or absent setting ends here, so the address below is never built without a base.
  if (!link) return <PackagedPage page={page} {...frame} />;
  // The language code is lower-cased for the address: zh-rCN gives one that ends in "-zh-rcn".
  const address = `${link}-${Navigator.getLanguage().toLowerCase()}`;
  return (
    <PageFrame {...frame}>
      <WebPage address={address} loading={<WebViewLoadingView />} />
    </PageFrame>
  );
}

export function UserGuideScene(props: ScreenProps) {
  const header = Navigator.text('user_guide_screen_header');
  return <HelpPage page="userGuide" header={header} link={getConfig('BRV_LINK_USER_GUIDE')} {...props} />;
}

export function FAQScene(props: ScreenProps) {
  const header = Navigator.text('faq_screen_header');
  return <HelpPage page="faq" header={header} link={getConfig('BRV_LINK_FAQ')} {...props} />;
}

export function EULAScene({ navigation }: ScreenProps) {
  return (
    <PackagedPage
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
    <PackagedPage
      page="privacyPolicy"
      header={Navigator.text('privacy_policy_screen_header')}
      onBack={goBack}
    />
  );
}
