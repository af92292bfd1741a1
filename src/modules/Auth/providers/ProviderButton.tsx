/*
 * Draws a provider's button and runs what a press on it means at the moment: sign in, link or
 * unlink. The mode is derived from the store and the props, and it picks both the label and the
 * action. Each action runs inside `whileBusy`, which supplies the overlay; unlinking the only way
 * in asks for confirmation first. `ProviderButtons` lists one such button for each offered
 * provider.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { Alert, ButtonSurface, Icon, Text, useThemeContext } from '@/shared/components';
import { resendActivationWithProvider } from '../account';
import { alertActivationRequired } from '../forms/activation';
import { useBusyOverlay } from '../forms/useBusyOverlay';
import { Auth } from '../texts';
import { connectWithProvider, disconnectFromProvider, isLinked, isOnlyWayIn } from './linking';
import { findAccount, type LoginMode, type ProviderSignInInfo } from './providerLogin';
import { type Provider, signInWith, useOfferedProviders } from './providers';
import { useStandInQuestion } from './standIn';

export interface ProviderButtonProps extends LoginMode {
  /**
   * Also the prefix of the button's text keys and the name of its icon, so a new provider needs
   * texts and an icon under its own name.
   */
  readonly provider: Provider;
  /** Gets what the button found out about someone who is not signed in by it. */
  readonly onInfoRetrieved?: (info: ProviderSignInInfo) => void;
  readonly style?: StyleProp<ViewStyle>;
}

const googleBlue = '#4285F4';

/** Begins a sign-in; for a signed-in user it links the provider to the account, or unlinks it. */
export function ProviderButton({
  provider,
  onInfoRetrieved,
  tokenOnly,
  forceRelogin,
  style,
}: ProviderButtonProps) {
  const { colors } = useThemeContext();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { overlay, whileBusy } = useBusyOverlay();
  const isStandInOpen = Boolean(useStandInQuestion());
  // `tokenOnly` and `forceRelogin` come first: with either of them the button signs in even when a
  // user is present and the provider is already linked.
  const mode = useAppSelector((state) => {
    if (tokenOnly || forceRelogin || !state.auth.user) return 'continue';
    return isLinked(state, provider) ? 'disconnect' : 'connect';
  });

  // Without an identity it ends quietly. An account that isn't activated leads to an alert that
  // can send the activation again with the same identity; any other failure is thrown on to
  // `whileBusy`. `onInfoRetrieved` is called only after `findAccount` has succeeded.
  async function signIn() {
    const identity = await signInWith(provider);
    if (!identity) return;
    try {
      const info = await dispatch(findAccount({ ...identity, provider }, { tokenOnly, forceRelogin }));
      onInfoRetrieved?.(info);
    } catch (failure) {
      if (resultCodeOf(failure) !== ResultCode.notActivated) throw failure;
      alertActivationRequired(() =>
        dispatch(resendActivationWithProvider(identity.email, provider, identity.credential)),
      );
    }
  }

  // Nothing is caught here, so a failed linking reaches `whileBusy`.
  async function connect() {
    const identity = await signInWith(provider);
    if (identity) await dispatch(connectWithProvider(provider, identity.credential));
  }

  const disconnect = () =>
    whileBusy(Auth.text(`${provider}_button_disconnecting_loading_overlay`), () =>
      dispatch(disconnectFromProvider(provider)),
    );

  const actions = {
    continue: () => whileBusy(Auth.text(`${provider}_button_logging_in_loading_overlay`), signIn),
    connect: () => whileBusy(Auth.text(`${provider}_button_connecting_loading_overlay`), connect),
    // The state is read at the press, not at the last render, so the check for the only way in
    // uses the current account. The warning is shown outside `whileBusy`: the overlay comes only
    // once the user has confirmed.
    disconnect: () => (isOnlyWayIn(store.getState(), provider) ? warnOfLockOut(disconnect) : disconnect()),
  };
  // For "google" in mode "connect" the key is "google_button_connect_text". Every provider needs
  // such a text for all three modes.
  const label = Auth.text(`${provider}_button_${mode}_text`);
  return (
    <View style={style}>
      <ButtonSurface
        text={label}
        onPress={actions[mode]}
        style={[styles.button, { borderColor: colors.loginButtonBorder }]}
      >
        <Icon name={provider} color={provider === 'google' ? googleBlue : colors.facebookButtonColor} />
        <Text center fontWeight="500" style={styles.label}>
          {label}
        </Text>
      </ButtonSurface>
      {!isStandInOpen && overlay}
    </View>
  );
}

/** The buttons of all providers that can be asked, for the signed-in user's account. */
export function ProviderButtons({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  // No login mode is passed, so each button links or unlinks for a signed-in user and would sign
  // in when there is none.
  return (
    <View style={[styles.buttons, style]}>
      {useOfferedProviders().map((provider) => (
        <ProviderButton key={provider} provider={provider} />
      ))}
    </View>
  );
}

/**
 * Only the destructive button calls `disconnect`. The cancel button has no handler, so the link
 * stays as it is.
 */
function warnOfLockOut(disconnect: () => void): void {
  Alert.alert(
    Auth.text('provider_disconnecting_without_password_popup_header'),
    Auth.text('provider_disconnecting_without_password_popup_text'),
    [
      {
        text: Auth.text('provider_disconnecting_without_password_popup_disconnect_button'),
        style: 'destructive',
        onPress: disconnect,
      },
      { text: Auth.text('provider_disconnecting_without_password_popup_cancel_button') },
    ],
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  button: {
    minHeight: designConstants.heights.touchableMinHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
  },
  label: { flex: 1, marginLeft: 8 },
});
