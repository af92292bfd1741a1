/*
 * Runs the deletion or renaming of one list item from the question to the closing toast. Uses are
 * counted first; an unused item is changed at once, a used one only after the user agrees. While a
 * change runs, `running` names the item and the kind of change, and it is cleared before the
 * toast.
 */
import { useState } from 'react';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { Alert, toastWhenStored } from '@/shared/components';
import { deleteField, renameField } from '../actions';
import { confirmRename } from '../confirmRename';
import { countUses } from '../countUses';
import { getSectionHeader } from '../display';
import type { FieldItem } from '../model';
import { Fields } from '../texts';

/** A longer name would fill the screen. */
const longestInToast = 60;

interface RunningChange {
  readonly id: number;
  readonly kind: 'deleting' | 'editing';
}

/**
 * Deletes or renames an item, asking first if diary entries use it. Both finish almost instantly, so a
 * pause keeps the progress message on screen long enough to read.
 */
export function useValueChanges() {
  const dispatch = useAppDispatch();
  // The state is read when a change is requested, so new records cause no render here and the
  // count is current.
  const { getState } = useAppStore();
  const [running, setRunning] = useState<RunningChange | null>(null);

  const usesOf = ({ type, id }: FieldItem) => countUses(getState().records.list, type, id);

  const remove = async ({ type, id }: FieldItem) => {
    setRunning({ id, kind: 'deleting' });
    // The pause comes before the deletion, so the item is still in the list while the message
    // shows.
    await pause(300);
    await dispatch(deleteField(type, id));
    setRunning(null);
    await toastWhenStored(Fields.text('edit_list_delete_successful_toast_message'));
  };

  const confirmDeletion = (item: FieldItem) => {
    const uses = usesOf(item);
    if (uses === 0) {
      void remove(item);
      return;
    }
    const listName = getSectionHeader(item.type, 'singular');
    Alert.alert('', Fields.plurals.edit_list_delete_confirmation(uses, uses, listName, item.name), [
      { text: Fields.text('edit_list_delete_confirmation_no_button_text') },
      {
        text: Fields.text('edit_list_delete_confirmation_yes_button_text'),
        onPress: () => void remove(item),
      },
    ]);
  };

  const rename = async (item: FieldItem, newName: string, called: string) => {
    setRunning({ id: item.id, kind: 'editing' });
    await dispatch(renameField(item, newName));
    // Here the pause follows the change: the new name is already stored while the message shows.
    await pause(2000);
    setRunning(null);
    await toastWhenStored(Fields.formatString(Fields.text('add_field_successfully_edited'), called));
  };

  /** Tells false when the user keeps the old name. */
  const confirmNewName = async (item: FieldItem, typed: string) => {
    const newName = typed.trim();
    const uses = usesOf(item);
    // A name of 60 characters is still quoted, one of 61 is replaced by the name of its list, and
    // so is the name of an unused value.
    const namesValue = uses > 0 && newName.length <= longestInToast;
    const called = namesValue ? newName : getSectionHeader(item.type, 'singular');
    const isConfirmed = await confirmRename({ uses, oldName: item.name, newName });
    // Not awaited, so the caller gets its answer before the pause and the toast.
    if (isConfirmed) void rename(item, newName, called);
    return isConfirmed;
  };

  return { running, deleteValue: confirmDeletion, renameValue: confirmNewName };
}
