/*
 * Lets the user choose mailing lists. The lists are loaded when the screen opens, changed only in
 * its own state and sent together by the save button. One status steers the display: an overlay
 * while something runs, the panel when it is ready, and a screen with a retry after a failed load.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import type { EmailSubscription } from '@/core/server/operations/accounts';
import { useAppDispatch } from '@/core/store/hooks';
import { openContactEmail } from '@/modules/Profile/openContactEmail';
import { Settings } from '@/modules/Settings/texts';
import {
  Button,
  Container,
  Content,
  Header,
  HeaderIcon,
  LoadingOverlay,
  ProblemFoundContainer,
  showErrorDialog,
  Text,
  Toast,
  useThemeContext,
} from '@/shared/components';
import { loadSubscriptionSettings, updateEmailSubscriptions } from './actions';
import { SubscriptionPanel } from './SubscriptionPanel';

/** The server's mailing lists. Nothing of them is kept on the device. */
export function SubscriptionSettingsScene({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Starts as busy because the first load begins right after the first render.
  const [status, setStatus] = useState<'busy' | 'ready' | 'failed'>('busy');
  const [lists, setLists] = useState<EmailSubscription[]>([]);

  // Leaves the status to its callers, since the first load finds it busy already and a retry sets
  // it. Its identity changes only with `dispatch`, which keeps the effect below from loading again
  // after each render and overwriting the user's choices.
  const load = useCallback(() => {
    dispatch(loadSubscriptionSettings()).then(
      (loaded) => {
        setLists(loaded);
        setStatus('ready');
      },
      (failure: unknown) => {
        showErrorDialog(null, failure);
        setStatus('failed');
      },
    );
  }, [dispatch]);
  useEffect(load, [load]);

  // Busy comes first, so the failure screen gives way to the overlay at once.
  const retry = () => {
    setStatus('busy');
    load();
  };
  // Finds the list by identity, so `pressed` has to come from the current `lists`. With the first
  // of two lists pressed, that one is replaced by a copy with the opposite status and the second
  // stays the same object.
  const toggle = (pressed: EmailSubscription) =>
    setLists(lists.map((list) => (list === pressed ? { ...list, status: !list.status } : list)));
  const save = async () => {
    setStatus('busy');
    try {
      // Sends all lists, also those the user has not touched.
      await dispatch(updateEmailSubscriptions(lists));
      Toast.show({ text: Settings.text('subscriptions_scene_save_success_toast') });
      leaveScreen(navigation);
    } catch {
      // A failed save keeps the screen and the choices, so the user can press the button again.
      // The status becomes ready and not failed, which would hide the panel.
      Toast.show({ text: Settings.text('subscriptions_scene_save_failed_toast') });
    }
    setStatus('ready');
  };

  if (status === 'failed') return <LoadFailed onRetry={retry} />;
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={() => rootNavigation.goBack({ navigation })} />
        <Text headerTitle>{Settings.text('subscriptions_scene_header')}</Text>
      </Header>
      <Content contentContainerStyle={styles.content}>
        <SubscriptionPanel lists={lists} onToggle={toggle} />
        <Button
          primary
          text={Settings.text('subscriptions_scene_save_preferences_button')}
          onPress={save}
          style={styles.save}
        />
      </Content>
      <LoadingOverlay visible={status === 'busy'} />
    </Container>
  );
}

/**
 * Replaces the whole screen after a failed load and offers another attempt or a mail to the
 * support.
 */
function LoadFailed({ onRetry }: { readonly onRetry: () => void }) {
  const { colors } = useThemeContext();
  return (
    <ProblemFoundContainer
      showBackButton
      header={Settings.text('subscriptions_scene_header')}
      text={Settings.text('subscriptions_scene_failed_to_load')}
    >
      <View style={styles.waysOut}>
        <Button text={Settings.text('subscriptions_scene_error_try_again_button')} onPress={onRetry} />
        <Button
          outlined
          textColor={colors.textLinkOnWindow}
          text={Settings.text('subscriptions_scene_error_contact_support_button')}
          onPress={() => void openContactEmail()}
        />
      </View>
    </ProblemFoundContainer>
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 900, alignSelf: 'center', padding: edgePadding },
  save: { alignSelf: 'flex-end', minHeight: 44, marginTop: edgePadding },
  waysOut: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: edgePadding },
});
