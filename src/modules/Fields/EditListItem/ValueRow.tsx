/*
 * Draws one row: an icon and a name that act as a checkbox, followed by a menu or, in sort mode, a
 * grip. A busy text replaces all of this with a spinner. The row keeps no state of its own; the
 * parent says whether it is checked, sorted or busy. What is chosen in the menu comes back as an
 * id, which is turned into one of the three callbacks after a delay.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import {
  DragHandler,
  Icon,
  Menu,
  type MenuItem,
  type RowDrag,
  Text,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import { Fields } from '../texts';

/** Gives the menu time to close before the row changes. */
const menuDelay = 500;

export interface ValueRowProps {
  readonly label: string;
  readonly icon?: string;
  /** Whether the value is offered where the user chooses from the list. */
  readonly checked: boolean;
  /** The value can be neither renamed nor deleted. */
  readonly disabled?: boolean;
  /** Sort mode: a grip takes the place of the menu. */
  readonly draggable: boolean;
  /** The row that stays on top has none. */
  readonly onDrag?: RowDrag;
  /** Stands in place of the row while the value is being changed. */
  readonly busyText?: string;
  /**
   * Called by a press on the name as well as by the menu's entry to show or hide.
   */
  readonly onPress: () => void;
  readonly onEditPressed: () => void;
  readonly onDeletePressed: () => void;
}

/** A value or a medication in the editor of its list. */
export function ValueRow(props: ValueRowProps) {
  const { label, checked, draggable, onDrag, onPress } = props;
  const { colors } = useThemeContext();

  const box = [
    styles.box,
    { backgroundColor: colors.defaultBackground, borderColor: colors.cardLightBorder },
  ];
  // Compared with undefined, so even an empty text counts as busy. A busy row has nothing to
  // press, and no second change can start from it.
  if (props.busyText !== undefined) {
    return (
      <View style={[box, styles.busy]}>
        <ActivityIndicator size="small" color={colors.buttonBlue} />
        <Text style={styles.busyText}>{props.busyText}</Text>
      </View>
    );
  }

  // Whatever is neither "toggle" nor "edit" deletes, which fits the three ids of menuItems. A
  // further entry there needs its own branch here, or choosing it would call onDeletePressed.
  const act = (id: string) => {
    if (id === 'toggle') onPress();
    else if (id === 'edit') props.onEditPressed();
    else props.onDeletePressed();
  };
  // In sort mode a row without onDrag ends with its name: it gets neither the grip nor the menu.
  return (
    <View style={box}>
      <TouchableNative
        role="checkbox"
        aria-checked={checked}
        aria-label={label}
        onPress={onPress}
        style={styles.value}
      >
        <Icon
          type="BRVIcon"
          name={props.icon}
          label={label}
          size={26}
          color={checked ? colors.buttonBlue : colors.gray}
        />
        <Text fontWeight="500" android_hyphenationFrequency="normal" style={styles.label}>
          {label}
        </Text>
        {!checked && <Icon name="eye-off" size={20} color={colors.textSecondary} style={styles.hidden} />}
      </TouchableNative>
      {draggable ? (
        onDrag && <DragHandler onDrag={onDrag} label={label} />
      ) : (
        <Menu
          label={`${phrase('More')}: ${label}`}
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

function menuItems(checked: boolean, disabled = false): MenuItem[] {
  // The entry names what the press will do, not how things are: a checked value offers to hide it.
  // Both forms share one id, since onPress is the same for them.
  const toggle = checked
    ? { id: 'toggle', icon: 'eye-off', text: Fields.text('edit_list_item_hide_action') }
    : { id: 'toggle', icon: 'eye', text: Fields.text('edit_list_item_show_action') };
  // A disabled value can still be shown or hidden, so this entry stays.
  if (disabled) return [toggle];
  return [
    toggle,
    { id: 'edit', icon: 'pencil', text: Fields.text('edit_list_item_edit_action') },
    { id: 'delete', icon: 'delete', text: Fields.text('edit_list_item_delete_action') },
  ];
}

const { paddings } = designConstants;

/**
 * The label may shrink, so a long name wraps instead of pushing the eye icon out, and the
 * automatic margin moves that icon to the far end.
 */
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
    paddingLeft: paddings.paddingBetweenElementsMedium,
  },
  label: { flexShrink: 1, minWidth: 0, marginLeft: 8 },
  hidden: { marginLeft: 'auto' },
  menu: { width: 32, height: 48, alignItems: 'center', justifyContent: 'center' },
  busy: { justifyContent: 'center' },
  busyText: { marginLeft: paddings.paddingBetweenElementsMedium },
});
