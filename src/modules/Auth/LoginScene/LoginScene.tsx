/*
 * Shows the login form with its links, or, once a provider has returned `info`, the pane that
 * completes that sign-in. Both end in `onLoggedIn`, which picks the next screen. Under the forced
 * route there is a second way out: when the user disappears from the state, by logging out or by
 * keeping the diary without an account, the effect on `hasLeft` navigates away.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { hasOpenEditor } from '@/core/navigation/openEditors';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { crashReporter } from '@/core/reporting/crashReporter';
import { trackRelogin } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { eulaAccepted, loginFromIntro } from '@/modules/IntroState/actions';
import { Collapsible, Text, toastWhenStored, useTouchPause } from '@/shared/components';
import { AuthPagesWrapper } from '../forms/AuthPagesWrapper';
import { useWithoutActivationCode } from '../forms/useWithoutActivationCode';
import { hasOwnerlessDiary } from '../hasUnsentData';
import { keepDiary } from '../keepDiary';
import type { ProviderSignInInfo } from '../providers/providerLogin';
import { WelcomeContainer } from '../providers/WelcomeContainer';
import { Auth } from '../texts';
import { LoginContainer } from './LoginContainer';
import { LoginLinks } from './LoginLinks';

/** The log-in; under the route "login143" the one that the server forces on a user whom it has logged out. */
export function LoginScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const username = useAppSelector(({ auth }) => auth.user?.username);
  const [info, setInfo] = useState<ProviderSignInInfo>();
  const forceRelogin = route.name === 'login143';
  // Stays false on the ordinary route, where having no user is the normal case and must not send
  // anyone away.
  const hasLeft = useAppSelector(({ auth }) => forceRelogin && !auth.user);
  // A ref, because only the effect reads it and a change needs no redraw.
  const isDiaryKept = useRef(false);
  useEffect(() => {
    if (!hasLeft) return;
    // An entry that the server interrupted goes on, if it still has its diary.
    if (isDiaryKept.current) leaveScreen(navigation);
    else rootNavigation.reset({ routes: [{ name: 'home' }] });
  }, [hasLeft, navigation]);
  // A forced login implies an account; otherwise the diary has one as soon as `owner_id` is set.
  // Without an owner, the link for keeping the diary is not offered.
  const hasOwner = useAppSelector(({ sync }) => forceRelogin || sync.owner_id !== undefined);
  const movesDiary = useAppSelector(hasOwnerlessDiary);
  // The forced login's notice takes precedence over the one about moving the diary; when neither
  // applies this is false, and nothing is drawn.
  const notice = forceRelogin ? 'login_logged_out_warning_text' : movesDiary && 'login_diary_moves_text';
  const isTyping = designConstants.useKeyboardVisible();
  const closePane = () => setInfo(undefined);

  // Closes the provider's pane first, so stepping back from there is not recorded as declining the
  // forced login. Only a second step back leaves the screen.
  function goBack() {
    if (info) return closePane();
    if (forceRelogin) {
      trackRelogin('error143_cancelled');
      crashReporter.notify('User declined login screen on error 143');
    }
    rootNavigation.goBack({ navigation });
  }

  // The intro comes first: while its second step hasn't been viewed, `loginFromIntro` decides how
  // to go on, even after a forced login. After that, a forced login or an open editor returns to
  // what lies behind, and a plain login goes home.
  function onLoggedIn() {
    if (forceRelogin) trackRelogin('error143_success_login');
    void dispatch(eulaAccepted());
    if (!store.getState().intro.wizardSecondStepViewed) dispatch(loginFromIntro());
    // Going home would drop what the server interrupted, or an entry that was begun during the first sync.
    else if (forceRelogin || hasOpenEditor()) leaveScreen(navigation);
    else rootNavigation.navigate('home');
  }

  function goOnWithoutAccount() {
    // Must precede the dispatch: once the user is gone from the state, the effect above reads
    // this, and would otherwise reset to the home screen and drop the interrupted entry.
    isDiaryKept.current = true;
    dispatch(keepDiary());
    if (forceRelogin) trackRelogin('error143_keep_diary');
    void toastWhenStored(Auth.text('login_keep_diary_toast'));
  }

  // Gives the screen's other ways back the same handler as the header's button, so the pane and
  // the tracking are treated alike.
  useScreenBack(navigation, goBack);
  useWithoutActivationCode({ navigation, route });
  useTouchPause(info);
  return (
    <AuthPagesWrapper title={Auth.text('login_screen_header')} wide={Boolean(info)} onBackPressed={goBack}>
      {info ? (
        <WelcomeContainer info={info} onLoggedIn={onLoggedIn} onClose={closePane} />
      ) : (
        <>
          {notice && (
            <Collapsible collapsed={isTyping}>
              <Text center style={styles.notice}>
                {Auth.text(notice)}
              </Text>
            </Collapsible>
          )}
          <LoginContainer
            username={username}
            forceRelogin={forceRelogin}
            onLoggedIn={onLoggedIn}
            onInfoRetrieved={setInfo}
          />
          <LoginLinks forceRelogin={forceRelogin} onKeepDiary={hasOwner ? goOnWithoutAccount : undefined} />
        </>
      )}
    </AuthPagesWrapper>
  );
}

const styles = StyleSheet.create({
  notice: { paddingBottom: designConstants.paddings.paddingBetweenElementsLarge },
});
