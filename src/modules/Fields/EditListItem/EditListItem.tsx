import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Menu, type MenuItem, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { getHeaderInSentence } from '../display';
import type { FieldType } from '../model';
import { DragHandler, type RowDrag } from '../SortableList/DragHandler';
import { Fields } from '../texts';
import { NameEditor } from './NameEditor';

/** Gives the menu time to close before the row changes. */
const menuDelay = 500;

interface Props {
  readonly field: FieldType;
  readonly label: string;
  readonly icon?: string;
  /** Whether the value is offered where the user chooses from the list. */
  readonly checked: boolean;
  /** The value can be neither renamed nor deleted. */
  readonly disabled: boolean;
  /** Sort mode: a grip takes the place of the menu. */
  readonly draggable: boolean;
  /** The row that stays on top has none. */
  readonly onDrag?: RowDrag;
  readonly deleting: boolean;
  readonly editing: boolean;
  readonly onPress: () => void;
  readonly onDeletePressed: () => void;
  readonly isNameTaken: (name: string) => boolean;
  /** Gets the new name as it was typed. */
  readonly onEditComplete: (name: string) => void;
}

/** One value of a list. */
export function EditListItem(props: Props) {
  const { field, label, checked, draggable, onDrag, deleting, onPress } = props;
  const { colors } = useThemeContext();
  const [isEditorOpen, setEditorOpen] = useState(false);
  // Kept while the editor is closed: a rename that wasn't confirmed can be taken up again.
  const [draft, setDraft] = useState({ label, text: label });

  if (isEditorOpen) {
    return (
      <NameEditor
        field={field}
        label={label}
        text={draft.label === label ? draft.text : label}
        onChangeText={(text) => setDraft({ label, text })}
        onClose={() => setEditorOpen(false)}
        isNameTaken={props.isNameTaken}
        onEditComplete={props.onEditComplete}
      />
    );
  }

  const box = [
    styles.box,
    { backgroundColor: colors.defaultBackground, borderColor: colors.cardLightBorder },
  ];
  if (deleting || props.editing) {
    const text = Fields.text(deleting ? 'edit_list_item_deleting_text' : 'edit_list_item_editing_text');
    return (
      <View style={[box, styles.busy]}>
        <ActivityIndicator size="small" color={colors.buttonBlue} />
        <Text style={styles.busyText}>{Fields.formatString(text, getHeaderInSentence(field))}</Text>
      </View>
    );
  }

  const act = (id: string) => {
    if (id === 'toggle') onPress();
    else if (id === 'edit') setEditorOpen(true);
    else props.onDeletePressed();
  };
  return (
    <View style={box}>
      <TouchableNative role="checkbox" aria-checked={checked} onPress={onPress} style={styles.value}>
        <Icon
          type="BRVIcon"
          name={props.icon}
          label={label}
          size={26}
          color={checked ? colors.buttonBlue : colors.gray}
        />
        <Text fontWeight="500" style={styles.label}>
          {label}
        </Text>
      </TouchableNative>
      {draggable ? (
        onDrag && <DragHandler onDrag={onDrag} />
      ) : (
        <Menu
          items={menuItems(checked, props.disabled)}
          onItemPress={(id) => setTimeout(() => act(id), menuDelay)}
        >
          <View style={styles.menu}>
            <Icon type="Entypo" name="dots-three-vertical" size={16} color={colors.gray} />
          </View>
        </Menu>
      )}
    </View>
  );
}

function menuItems(checked: boolean, disabled: boolean): MenuItem[] {
  const toggle = checked
    ? { id: 'toggle', icon: 'eye-off', text: Fields.text('edit_list_item_hide_action') }
    : { id: 'toggle', icon: 'eye', text: Fields.text('edit_list_item_show_action') };
  if (disabled) return [toggle];
  return [
    toggle,
    { id: 'edit', icon: 'pencil', text: Fields.text('edit_list_item_edit_action') },
    { id: 'delete', icon: 'delete', text: Fields.text('edit_list_item_delete_action') },
  ];
}

const { paddings } = designConstants;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    marginBottom: paddings.paddingBetweenElementsMedium,
    borderWidth: 1,
    borderRadius: 4,
  },
  value: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingLeft: paddings.edgePadding,
  },
  label: { flexShrink: 1, minWidth: 0, marginLeft: paddings.edgePadding },
  menu: { width: 32, height: 48, alignItems: 'center', justifyContent: 'center' },
  busy: { justifyContent: 'center' },
  busyText: { marginLeft: paddings.paddingBetweenElementsMedium },
});
