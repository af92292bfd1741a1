/*
 * Shows an input with an accept and a cancel button where the row of a value stood. The typed text
 * lives in the parent, and this component compares it with the present name and reports each
 * change. The accept button, the done key and the function given to useTypedText lead to the same
 * rename, which checks for a duplicate before it closes the editor and passes the name on.
 */
import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shared } from '@/core/catalogs/shared';
import { designConstants } from '@/core/designConstants';
import { useBackHandler } from '@/core/navigation/backHandlers';
import { useTypedText } from '@/core/typedTexts';
import { ButtonSurface, FloatingInput, Icon, useThemeContext } from '@/shared/components';
import { getSectionHeader } from '../display';
import type { FieldType } from '../model';
import { nameLimit } from '../ownValues';
import { Fields } from '../texts';

interface Props {
  readonly field: FieldType;
  /** The name as it is now. */
  readonly label: string;
  readonly text: string;
  readonly onChangeText: (text: string) => void;
  readonly onClose: () => void;
  readonly isNameTaken: (name: string) => boolean;
  readonly onEditComplete: (name: string) => Promise<boolean>;
}

/** Renames a value where it stands. */
export function NameEditor(props: Props) {
  const { field, label, text, onChangeText, onClose, onEditComplete } = props;
  const { colors } = useThemeContext();
  const [isDuplicate, setDuplicate] = useState(false);
  const isUnchanged = text === label;
  const isEmpty = !text.trim();

  const isDisabled = isUnchanged || isEmpty;
  const rename = async () => {
    const isTaken = props.isNameTaken(text.trim());
    setDuplicate(isTaken);
    if (isTaken) return false;
    // Closes before the rename has finished, so that the parent can draw its row again and show
    // there that the value is being changed.
    onClose();
    // Passed on as it was typed; only the duplicate check above works on the trimmed name.
    return onEditComplete(text);
  };
  // Registered as typed text only while there is a new name that isn't blank. The result tells
  // whether the name was used, and a duplicate gives false.
  useTypedText(!isDisabled, rename);
  const submit = () => {
    if (isUnchanged) onClose();
    else if (!isEmpty) void rename();
  };
  const cancel = () => {
    // The parent keeps its draft when the editor closes, so it is set back to the present name
    // first. Otherwise the next opening would bring the discarded text back.
    onChangeText(label);
    onClose();
  };

  // With something typed, the screen asks what is to become of it.
  const navigation = useContext(NavigationContext);
  const closeFirst = useCallback(() => {
    // Outside a navigator there is no context, and undefined !== false lets the editor close. On a
    // screen that isn't focused the answer is false, and the editor stays as it is.
    const closes = isUnchanged && navigation?.isFocused() !== false;
    if (closes) onClose();
    return closes;
  }, [isUnchanged, navigation, onClose]);
  useBackHandler(closeFirst);

  const acceptColor = isDisabled ? colors.gray : colors.lightGreen;
  return (
    <View style={styles.row}>
      <FloatingInput
        autoFocus
        grayBackground
        maxLength={nameLimit(label)}
        label={getSectionHeader(field, 'singular')}
        value={text}
        errorText={isDuplicate && Fields.text('add_field_duplicate_error')}
        returnKeyType="done"
        onChangeText={onChangeText}
        onSubmitEditing={submit}
        style={styles.input}
      />
      <ButtonSurface
        tag="edit_list_item_done"
        aria-label={shared('Done', Fields.getLanguage())}
        disabled={isDisabled}
        onPress={submit}
        style={[styles.button, { borderColor: acceptColor }]}
      >
        <Icon type="MaterialIcons" name="done" color={acceptColor} />
      </ButtonSurface>
      <ButtonSurface
        tag="edit_list_item_cancel"
        aria-label={shared('Cancel', Fields.getLanguage())}
        onPress={cancel}
        style={[styles.button, { borderColor: colors.red }]}
      >
        <Icon type="MaterialIcons" name="clear" color={colors.red} />
      </ButtonSurface>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: designConstants.paddings.paddingBetweenElementsMedium },
  input: { flex: 1 },
  button: {
    width: 56,
    height: 58,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
  },
});
