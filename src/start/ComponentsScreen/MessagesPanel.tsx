/*
 * Offers a column of buttons that bring up the app's messages: toasts, alerts, an error dialog,
 * the loading overlay, a sheet and the dark-mode introduction. Toasts and dialogs are opened by a
 * direct call. The overlay and the sheet stay mounted and follow local flags, whereas the
 * introduction follows a flag in the store.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { DarkModeIntroductionModal } from '@/modules/Feed/DarkModeIntroduction/DarkModeIntroductionModal';
import { setDarkModeIntroductionShow } from '@/modules/Settings/actions';
import {
  Alert,
  Button,
  LoadingOverlay,
  ModalWrapper,
  showErrorDialog,
  Text,
  Toast,
} from '@/shared/components';

export function MessagesPanel() {
  const dispatch = useAppDispatch();
  // The button dispatches this flag instead of setting local state, and the modal is mounted only
  // while it is set. Nothing in this panel clears it.
  const introducing = useAppSelector(({ settings }) => settings.show_dark_mode_introduction);
  const [loading, setLoading] = useState(false);
  // Both the Done button and the wrapper's closeModal set this back to false.
  const [sheetOpen, setSheetOpen] = useState(false);
  // Builds an alert button that shows its own caption as a toast, which tells which answer was
  // pressed. The result is a plain object, so the Delete answer can spread it and add its
  // destructive style.
  const told = (text: string) => ({ text, onPress: () => Toast.show({ text }) });
  const question = phrase('Would you like to save your changes?');
  // Shows the overlay for three seconds. The overlay's own button calls it directly, and the
  // failure dialog gets it as its last argument.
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
