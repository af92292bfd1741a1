/*
 * Shows how the user can log in and leads to the screens that change it. The email and the
 * password flag come from the stored user, and the flag is asked for again when the section
 * appears. It decides between a masked password with an edit icon and a row that requests a mail
 * for setting one. Providers, subscriptions and the deletion of the account have their own
 * components around these rows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { RouteName } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { forgotPassword } from '@/modules/Auth/account';
import { ProviderButtons } from '@/modules/Auth/providers/ProviderButton';
import { useOfferedProviders } from '@/modules/Auth/providers/providers';
import { requestIsPasswordSet } from '@/modules/Auth/userRecord';
import { Profile } from '@/modules/Profile/texts';
import { FloatingInput, showErrorDialog, Spinner, Text, TextButton, Toast } from '@/shared/components';
import { TitledSectionBody } from '../TitledSectionBody';
import { DeleteAccountRow } from './DeleteAccountRow';
import { LinkRow } from './LinkRow';

/**
 * Returns a handler, so calling it while rendering navigates nowhere until the row is pressed.
 */
const open = (screen: RouteName<'common'>) => () => rootNavigation.navigate('common', { screen });

export function AccountInformation() {
  const dispatch = useAppDispatch();
  const email = useAppSelector(({ auth }) => auth.user?.email ?? '');
  // A missing user or flag counts as no password, which shows the row for setting one.
  const hasPassword = useAppSelector(({ auth }) => Boolean(auth.user?.password_set));
  // With no provider on offer the heading goes too, so it never stands over an empty space.
  const hasProviders = useOfferedProviders().length > 0;
  // Runs once after the first render, as dispatch stays the same. allSettled absorbs a failed
  // request, which would otherwise be an unhandled rejection.
  useEffect(() => {
    // Without an answer the row shows what is stored.
    void Promise.allSettled([dispatch(requestIsPasswordSet())]);
  }, [dispatch]);

  return (
    <TitledSectionBody title={Profile.text('account_management')}>
      {hasProviders && (
        <>
          <SubHeader text={Profile.text('account_management_connect_with')} />
          <ProviderButtons style={styles.providers} />
        </>
      )}
      <SubHeader text={Profile.text('account_management_access_and_information')} />
      {hasPassword ? (
        <FloatingInput
          editable={false}
          grayBackground
          editIcon
          label={Profile.text('account_information_password_label')}
          value="********"
          onEditIconPress={open('changePassword')}
        />
      ) : (
        <MissingPassword email={email} />
      )}
      <FloatingInput
        editable={false}
        editIcon
        label={Profile.text('account_information_email_label')}
        value={email}
        onEditIconPress={open('changeEmail')}
      />
      <SubHeader text={Profile.text('account_management_others')} />
      <LinkRow
        title={Profile.text('account_information_email_subscriptions_label')}
        onPress={open('subscriptionSettings')}
      />
      <DeleteAccountRow />
    </TitledSectionBody>
  );
}

/**
 * The heading role lets screen readers find the groups of the section.
 */
function SubHeader({ text }: { readonly text: string }) {
  return (
    <Text medium textSecondary fontWeight="500" role="heading" style={styles.subHeader}>
      {text}
    </Text>
  );
}

/** An account that was made through a provider gets its password from the link in a mail. */
function MissingPassword({ email }: { readonly email: string }) {
  const dispatch = useAppDispatch();
  // Puts a spinner in the place of the button, so a second press can't ask for another mail while
  // the first request is running.
  const [isBusy, setBusy] = useState(false);
  const requestToSetPassword = async () => {
    // Without an address there is nowhere to send the link, and the press does nothing.
    if (!email) return;
    setBusy(true);
    try {
      // Success changes only the toast here; the row itself stays until the stored flag says that
      // a password is set.
      await dispatch(forgotPassword(email));
      Toast.show({ text: Profile.text('account_information_set_password_success_text') });
    } catch (failure) {
      showErrorDialog(null, failure);
    }
    // Reached after a failure too, since the catch doesn't throw again. The button returns either
    // way, and the mail can be requested once more.
    setBusy(false);
  };
  return (
    <FloatingInput
      editable={false}
      grayBackground
      label={Profile.text('account_information_set_password_label')}
      // Keeps the label at the top, clear of the button.
      placeholder=" "
      customInjectedElement={
        <View style={styles.set}>
          {isBusy ? (
            <Spinner size="small" />
          ) : (
            <TextButton
              text={Profile.text('account_information_set_password_button_text')}
              onPress={requestToSetPassword}
            />
          )}
        </View>
      }
    />
  );
}

/**
 * "set" spans the full height of the field at its right edge, which centres the button or the
 * spinner over it.
 */
const styles = StyleSheet.create({
  providers: { marginBottom: 22 },
  subHeader: { marginBottom: 10 },
  set: { position: 'absolute', top: 0, bottom: 0, right: 12, justifyContent: 'center' },
});
