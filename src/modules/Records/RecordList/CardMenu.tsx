import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { pause } from '@/core/pause';
import { Alert, Icon, Menu, toastWhenStored } from '@/shared/components';
import type { DiaryRecord } from '../model';
import { Records } from '../texts';
import { deleteEntry, duplicateEntry, editEntry } from './cardActions';

/** The pop-up menu is gone by then. */
const actionDelay = 500;

interface Props {
  readonly data: DiaryRecord;
  readonly color: string;
  /** Hides the card immediately; the diary is updated a moment later. */
  readonly onDelete: () => void;
}

export function CardMenu({ data, color, onDelete }: Props) {
  const dispatch = useAppDispatch();

  const remove = () => {
    onDelete();
    setTimeout(() => {
      void dispatch(deleteEntry(data));
      void toastWhenStored(Records.text('record_card_delete_record_toast_text'));
    });
  };
  const onDeletePress = () =>
    Alert.alert('', Records.text('record_card_delete_record_alert_title'), [
      { text: Records.text('record_card_delete_record_alert_no_button_text') },
      {
        text: Records.text('record_card_delete_record_alert_yes_button_text'),
        style: 'destructive',
        onPress: remove,
      },
    ]);
  const onActionPress = async (id: string) => {
    await pause(actionDelay);
    if (id === 'EDIT') await dispatch(editEntry(data));
    else if (id === 'COPY') await dispatch(duplicateEntry(data));
    else onDeletePress();
  };

  return (
    <Menu
      items={[
        { id: 'EDIT', icon: 'pencil', text: Records.text('record_card_edit_action') },
        { id: 'COPY', icon: 'content-copy', text: Records.text('record_card_copy_action') },
        { id: 'DELETE', icon: 'delete', text: Records.text('record_card_delete_action') },
      ]}
      onItemPress={(id) => void onActionPress(id)}
    >
      <View style={styles.anchor}>
        <Icon type="Entypo" name="dots-three-vertical" size={20} color={color} />
      </View>
    </Menu>
  );
}

const styles = StyleSheet.create({
  anchor: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
