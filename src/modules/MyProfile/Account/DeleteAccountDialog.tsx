/*
 * Asks for a typed confirmation before an account is deleted. The dialog keeps just the typed
 * text; whether it is visible or busy is the caller's to decide, and both buttons only report
 * back. During the deletion a spinner replaces them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Profile } from '@/modules/Profile/texts';
import { Button, FloatingInput, ModalWrapper, Spinner, Text, useThemeContext } from '@/shared/components';
import { confirmsDeletion } from './confirmsDeletion';

interface Props {
  readonly modalVisible: boolean;
  /**
   * While this is set the dialog can't be closed: closeModal does nothing, and the cancel button
   * is gone.
   */
  readonly deleting: boolean;
  readonly onCancel: () => void;
  readonly onDelete: () => void;
}

export function DeleteAccountDialog({ modalVisible, deleting, onCancel, onDelete }: Props) {
  const { colors } = useThemeContext();
  // Kept when the caller returns from a failed deletion to asking, so the user can try again
  // without typing the word once more.
  const [typed, setTyped] = useState('');
  // Worked out anew from the text at each render, so the button is disabled again if the word is
  // changed afterwards.
  const isConfirmed = confirmsDeletion(typed);
  const title = Profile.text('delete_account_delete_button');
  return (
    <ModalWrapper isVisible={modalVisible} closeModal={() => deleting || onCancel()} label={title}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={styles.warning}>{Profile.text('delete_account_warning_text')}</Text>
        <FloatingInput
          grayBackground
          label={Profile.text('delete_account_delete_field')}
          value={typed}
          onChangeText={setTyped}
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
        />
        <View style={styles.buttons}>
          {deleting ? (
            <Spinner />
          ) : (
            <>
              <Button
                text={title}
                disabled={!isConfirmed}
                onPress={onDelete}
                style={[styles.button, isConfirmed && { backgroundColor: colors.redDanger }]}
              />
              <Button
                primary
                text={Profile.text('delete_account_cancel_button')}
                onPress={onCancel}
                style={styles.button}
              />
            </>
          )}
        </View>
      </ScrollView>
    </ModalWrapper>
  );
}

/**
 * Two buttons and the gap between them make 100, which the container keeps as its least height, so
 * the dialog doesn't shrink when the spinner takes their place.
 */
const buttonHeight = 44;
const rowGap = 12;

const styles = StyleSheet.create({
  content: { padding: 20 },
  warning: { marginBottom: 20 },
  buttons: { minHeight: 2 * buttonHeight + rowGap, rowGap },
  button: { minHeight: buttonHeight },
});
