/*
 * Offers an input and a button that add a value while the list stays open. The button and the done
 * key run add, which shows a busy button and ends with a toast. The function given to useTypedText
 * adds the same text without either and answers whether it was accepted. Both ways go through
 * isRefused first, which also empties the input.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTypedText } from '@/core/typedTexts';
import {
  BusyButton,
  Button,
  FloatingInput,
  type FloatingInputHandle,
  toastWhenStored,
} from '@/shared/components';
import { addField } from '../actions';
import { getHeaderInSentence, getSectionHeader } from '../display';
import type { FieldType } from '../model';
import { isNameTaken, nameLimit } from '../ownValues';
import { Fields } from '../texts';

interface Props {
  readonly field: FieldType;
  /**
   * Comes from the parent, which focuses the input from its floating button.
   */
  readonly inputRef: Ref<FloatingInputHandle>;
  readonly goToTop: () => void;
}

/** Adds a value of the user's own from within the list. */
export function AddFieldComponent({ field, inputRef, goToTop }: Props) {
  const isWide = designConstants.useIsWide();
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.fields[field]);
  const [text, setText] = useState('');
  const [isDuplicate, setDuplicate] = useState(false);
  const [isAdding, setAdding] = useState(false);
  const name = text.trim();

  // Empties the input in either case. The name belongs to the present render, so it outlives
  // setText and can still be dispatched afterwards.
  const isRefused = () => {
    const isTaken = isNameTaken(stored, name);
    setText('');
    setDuplicate(isTaken);
    return isTaken;
  };
  useTypedText(Boolean(name) && !isAdding, async () => {
    if (isRefused()) {
      // The input is part of the list's header and may be scrolled away, so the list goes up to
      // where the error stands.
      goToTop();
      return false;
    }
    await dispatch(addField(field, name));
    return true;
  });
  const add = async () => {
    // The order matters, because isRefused empties the input. Asked last, it leaves alone what is
    // typed while another value is still being added.
    if (!name || isAdding || isRefused()) return;
    setAdding(true);
    await dispatch(addField(field, name));
    // The busy button stays for 300 ms at least, however fast the value is added.
    await pause(300);
    goToTop();
    setAdding(false);
    const added = Fields.text('add_field_successfully_added');
    await toastWhenStored(Fields.formatString(added, getSectionHeader(field, 'singular')));
  };

  // On a wide screen the button takes 19% beside the input's 79%, which leaves a gap of 2%.
  const buttonStyle = isWide ? styles.buttonBeside : styles.buttonBelow;
  return (
    <View style={isWide && styles.row}>
      <FloatingInput
        ref={inputRef}
        grayBackground
        maxLength={nameLimit()}
        label={Fields.text('add_field_header')}
        value={text}
        errorText={isDuplicate && Fields.text('add_field_duplicate_error')}
        returnKeyType="done"
        onChangeText={setText}
        onSubmitEditing={() => void add()}
        style={isWide && styles.inputBeside}
      />
      {isAdding ? (
        <BusyButton
          text={Fields.formatString(Fields.text('edit_list_item_adding_text'), getHeaderInSentence(field))}
          style={buttonStyle}
        />
      ) : (
        <Button
          text={Fields.text('add_field_done_button')}
          tag={`add_field_${field}`}
          disabled={!name}
          onPress={() => void add()}
          style={buttonStyle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  inputBeside: { width: '79%' },
  buttonBeside: { width: '19%', height: 56 },
  buttonBelow: { minHeight: 36, marginTop: 4 },
});
