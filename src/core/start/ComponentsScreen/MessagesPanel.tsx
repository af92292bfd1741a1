/*
 * Lets a developer call up the app's messages by hand, one button for each case. They take three
 * routes: toasts, alerts and error dialogs are opened by a direct call, the loading overlay and
 * the sheet follow local state, and the dark-mode introduction follows a flag in the settings
 * slice, so its button dispatches an action instead.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { DarkModeIntroductionModal } from '../../../modules/Feed/DarkModeIntroduction/DarkModeIntroductionModal';
import { setDarkModeIntroductionShow } from '../../../modules/Settings/actions';
import { Button, LoadingOverlay, ModalWrapper, Text, Toast } from '../../../shared/components';
import { Alert } from '../../../shared/components/Alert';
import { phrase } from '../../../shared/components/phrase';
import { showErrorDialog } from '../../../shared/components/showErrorDialog';
import type { AppDispatch, RootState } from '../../store/types';

export function MessagesPanel() {
  const dispatch = useDispatch<AppDispatch>();
  // The flag belongs to the store, so the introduction also appears here when something other than
  // this panel's button has set it.
  const introducing = useSelector(({ settings }: RootState) => settings.show_dark_mode_introduction);
  const [loading, setLoading] = useState(false);
  const [sheetOpen, setSheetOpen] = useState(false);
  // Builds an alert button that answers with a toast of its own label, which shows that the right
  // handler ran: pressing "Save" toasts "Save".
  const told = (text: string) => ({ text, onPress: () => Toast.show({ text }) });
  const question = phrase('Would you like to save your changes?');
  // Shows the overlay for three seconds in place of real work. It serves two buttons: one runs it
  // directly, the other hands it to the failure dialog as the third argument.
  const load = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 3000);
  };
  return (
    <View style={{ gap: 10 }}>
      <Button outlined text="Toast" onPress={() => Toast.show({ text: phrase('sync_success') })} />
      <Button
        outlined
        text="Long toast"
        onPress={() => showErrorDialog(null, phrase('reset_password_success'))}
      />
      <Button outlined text="Notice" onPress={() => Alert.alert(phrase('Saved'), phrase('sync_success'))} />
      <Button
        outlined
        text="Question"
        onPress={() =>
          Alert.alert(phrase('Delete'), phrase('Pain Record'), [
            told(phrase('Cancel')),
            { ...told(phrase('Delete')), style: 'destructive' },
          ])
        }
      />
      <Button
        outlined
        text="Three ways"
        onPress={() =>
          Alert.alert(null, question, [told(phrase('Cancel')), told(phrase('Discard')), told(phrase('Save'))])
        }
      />
      <Button outlined text="Failure" onPress={() => showErrorDialog(null, phrase('mail_app_error'), load)} />
      <Button outlined text="Loading overlay" onPress={load} />
      <Button outlined text="Sheet" onPress={() => setSheetOpen(true)} />
      <Button
        outlined
        text="Dark-mode introduction"
        onPress={() => dispatch(setDarkModeIntroductionShow(true))}
      />
      {introducing && <DarkModeIntroductionModal />}
      <LoadingOverlay cancelable visible={loading} textContent={phrase('Loading...')} />
      <ModalWrapper isVisible={sheetOpen} closeModal={() => setSheetOpen(false)} label={phrase('Notes')}>
        <View style={{ gap: 20, padding: 20 }}>
          <Text large>{phrase('notes_hint_label')}</Text>
          <Button text={phrase('Done')} onPress={() => setSheetOpen(false)} />
        </View>
      </ModalWrapper>
    </View>
  );
}
