/*
 * Shows the user's own profile and decides when its edits are saved, dropped or still to be asked
 * about. The drawer edits the profile in the store, and this screen watches for edits there. Going
 * back, the save button and the logout all pass through `useLeaving`, which shares one save among
 * them. While a missing profile is fetched, a loading screen takes the place of the form.
 */
import { useEffect } from 'react';
import { designConstants } from '@/core/designConstants';
import type { ScreenProps } from '@/core/navigation/screens';
import { hasUnclearField } from '@/core/navigation/unclearFields';
import { useLeaving } from '@/core/navigation/useLeaving';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { logout } from '@/modules/Auth/logout';
import { endProfileEdits } from '@/modules/Profile/actions';
import { saveMyProfile } from '@/modules/Profile/serverActions';
import { Profile } from '@/modules/Profile/texts';
import { withTimeout } from '@/platform/withTimeout';
import {
  askToSave,
  Button,
  Container,
  FooterButton,
  Header,
  HeaderButtons,
  HeaderIcon,
  LoadingScreen,
  Text,
} from '@/shared/components';
import { useSave } from '../useSave';
import { MyProfileDrawer } from './MyProfileDrawer';
import { useFirstLoad } from './useFirstLoad';

/**
 * The sync starts only after a successful save and is not awaited, so the outcome on the screen
 * depends on the save alone.
 */
const saveAndSync: AppThunk<Promise<void>> = async (dispatch) => {
  await dispatch(saveMyProfile());
  void dispatch(sync());
};

/** Holds the screen no longer than a user waits. The save goes on then, and the next sync sends what is left. */
const saveWithLimit: AppThunk<Promise<void>> = (dispatch) =>
  withTimeout(WAIT_LIMIT, () => dispatch(saveAndSync));

export function MyProfileScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isTablet = designConstants.useIsTablet();
  const loggedIn = useAppSelector(({ auth }) => Boolean(auth.user));
  const hasEdits = useAppSelector(({ profile }) => Boolean(profile.edits));
  const isLoading = useFirstLoad(navigation);
  const { getState } = useAppStore();
  // Reads the store at the time of the call, because `hasEdits` is as old as the last render and
  // the user may type during a save.
  const isEditedAgain = () => Boolean(getState().profile.edits) || hasUnclearField(route.key);
  const { isSaving, save } = useSave(navigation, isEditedAgain);
  // Only the cleanup does something: the edits end together with the screen.
  useEffect(() => () => void dispatch(endProfileEdits()), [dispatch]);

  const { back, apply, settleChanges } = useLeaving({
    navigation,
    route,
    ask: askToSave,
    hasChanges: hasEdits && loggedIn,
    save: () => save(() => dispatch(saveWithLimit), Profile.text('my_profile_save_success_toast_text')),
  });

  // The edits are settled while the session still exists, since saving needs it. If that yields
  // false, the user stays logged in.
  const logOut = async () => {
    if (await settleChanges()) await dispatch(logout());
  };

  const title = Profile.text('my_profile_screen_header');
  const savingText = Profile.text('my_profile_overlay_saving_profile_text');
  // The form is absent here, so a save that is still running has to be told by this text.
  if (isLoading) {
    const text = isSaving ? savingText : Profile.text('my_profile_overlay_loading_profile_text');
    return <LoadingScreen title={title} text={text} />;
  }

  // One set of props for both places: the header on a tablet, the footer on a phone.
  const saveButton = {
    text: Profile.text('my_profile_save_profile_button_text'),
    tag: 'save_profile_button',
    onPress: apply,
  };
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={back} />
        <Text headerTitle>{title}</Text>
        {loggedIn && isTablet && (
          <HeaderButtons>
            <Button primary {...saveButton} />
          </HeaderButtons>
        )}
      </Header>
      <MyProfileDrawer
        // The two forms share no section, so a tablet's selection starts anew.
        key={String(loggedIn)}
        loggedIn={loggedIn}
        onLogoutPressed={() => void logOut()}
      />
      {loggedIn && !isTablet && <FooterButton {...saveButton} loading={isSaving} loadingText={savingText} />}
    </Container>
  );
}
