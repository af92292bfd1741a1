/*
 * Edits the note of a pain record or of a reflection in one field of several lines. The mode
 * selects both the note that is read and the action that writes it, and each change of the text is
 * dispatched at once.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { deviceFacts } from '@/platform/deviceFacts';
import {
  FloatingInput,
  type FloatingInputHandle,
  SectionBody,
  type SectionBodyProps,
} from '@/shared/components';
import { setCurrentNote, setReflectionNote } from '../editing';
import { Records } from '../texts';
import { type NotesMode, selectNote } from './selectEdited';

const { maker, systemVersion } = deviceFacts;
/** The suggestions of this keyboard get in the way of what is being typed. */
const plainKeyboard =
  maker.toLowerCase() === 'samsung' && systemVersion === '13'
    ? ({ autoCorrect: false, returnKeyType: 'none' } as const)
    : undefined;

interface Props extends SectionBodyProps {
  readonly mode: NotesMode;
}

export function NotesSectionContent({ mode, expanded }: Props) {
  const dispatch = useAppDispatch();
  const note = useAppSelector((state) => selectNote(state, mode));
  const input = useRef<FloatingInputHandle>(null);
  // Must agree with the mode given to `selectNote`, or typing would change another note than the
  // one shown.
  const setNote = mode === 'painrecord' ? setCurrentNote : setReflectionNote;

  useEffect(() => {
    // Runs on mount and when `expanded` changes, so opening the section lets the user type
    // straight away, while further renders don't take the focus back.
    if (expanded) input.current?.focus();
  }, [expanded]);
  return (
    <SectionBody expanded={expanded}>
      <FloatingInput
        ref={input}
        multiline
        numberOfLines={5}
        label={Records.text('notes_section_hint_label')}
        value={note}
        inputStyle={styles.lines}
        {...plainKeyboard}
        onChangeText={(text) => dispatch(setNote(text))}
      />
    </SectionBody>
  );
}

const styles = StyleSheet.create({ lines: { minHeight: 120, textAlignVertical: 'top' } });
