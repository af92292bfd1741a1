/*
 * Offers the actions for a stored entry in a pop-up menu and asks before one is deleted. EntryMenu
 * only reports the chosen action to its owner, after a short delay; askToDelete is a separate
 * thunk that the owner dispatches for a deletion.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { formatReading } from '@/core/dates';
import { pause } from '@/core/pause';
import type { AppThunk } from '@/core/store/types';
import { Alert, Menu, toastWhenStored } from '@/shared/components';
import type { DiaryRecord } from '../model';
import { Records } from '../texts';
import { deleteEntry } from './cardActions';

/**
 * These values double as the ids of the menu items. The cast in onItemPress hides a mismatch from
 * the type checker, so both must be changed together.
 */
export type EntryAction = 'EDIT' | 'COPY' | 'DELETE';

/** The pop-up menu is gone by then. */
const actionDelay = 500;

interface Props extends PropsWithChildren {
  readonly entry: DiaryRecord;
  readonly onAction: (action: EntryAction) => void;
}

/** Tells one entry's menu from another's. */
function nameOf({ type, recordTime, timeOffset }: DiaryRecord): string {
  // The offset is added before formatting, and only pain records get a time of day; any other
  // entry is named by its date alone.
  const time = formatReading(recordTime + timeOffset, 'medium', type === 'PainRecord' ? 'short' : 'none');
  return `${phrase('More')}: ${time}`;
}

/** What can be done with a stored entry, behind an icon. */
export function EntryMenu({ entry, onAction, children }: Props) {
  return (
    <Menu
      label={nameOf(entry)}
      items={[
        { id: 'EDIT', icon: 'pencil', text: Records.text('record_card_edit_action') },
        { id: 'COPY', icon: 'content-copy', text: Records.text('record_card_copy_action') },
        { id: 'DELETE', icon: 'delete', text: Records.text('record_card_delete_action') },
      ]}
      onItemPress={(id) => void pause(actionDelay).then(() => onAction(id as EntryAction))}
    >
      <View style={styles.anchor}>{children}</View>
    </Menu>
  );
}

/** `onConfirmed` is called a moment before the diary changes. */
export function askToDelete(entry: DiaryRecord, onConfirmed?: () => void): AppThunk {
  return (dispatch) => {
    // Runs only from the confirming button; the other one has no handler and leaves the entry
    // alone. The order matters: the callback runs at once and the deletion waits for a timer, so
    // the caller can hide its card before the store changes.
    const remove = () => {
      onConfirmed?.();
      setTimeout(() => {
        void dispatch(deleteEntry(entry));
        void toastWhenStored(Records.text('record_card_delete_record_toast_text'));
      });
    };
    Alert.alert('', Records.text('record_card_delete_record_alert_title'), [
      { text: Records.text('record_card_delete_record_alert_no_button_text') },
      {
        text: Records.text('record_card_delete_record_alert_yes_button_text'),
        style: 'destructive',
        onPress: remove,
      },
    ]);
  };
}

const styles = StyleSheet.create({
  anchor: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
