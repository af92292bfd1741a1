/*
 * Draws one bordered row of a list, with its texts, an optional glyph and control, and a menu to
 * edit or delete. The row keeps no state: presses go to the callbacks, and the parent shows that a
 * deletion is running by passing deletingText. The content then turns invisible under an overlay
 * with a spinner.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { Meds } from '@/modules/Meds/texts';
import { Icon, Menu, Text, TouchableNative, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  /** What a screen reader calls the item in the name of its menu. */
  readonly name: string;
  /** Stands left of the texts. */
  readonly glyph?: ReactNode;
  /** Stands left of the menu. */
  readonly control?: ReactNode;
  /** Replaces the content while the item is being deleted. */
  readonly deletingText?: string;
  /**
   * Called both by a press on the texts and by the menu's edit item.
   */
  readonly onEdit: () => void;
  /**
   * Called for any menu item other than edit, so a further item needs its own branch in
   * onItemPress.
   */
  readonly onDelete: () => void;
  /**
   * Comes last in the style list, so it wins over the row's own border and background.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** A medication, a condition or a dosage in its list. A press edits it. */
export function ItemRow({ name, glyph, control, deletingText, onEdit, onDelete, style, children }: Props) {
  const { colors } = useThemeContext();
  // Compared with undefined, so even an empty text counts as deleting.
  const isDeleting = deletingText !== undefined;
  // While deleting, the content stays laid out with opacity 0, so the row keeps its height and the
  // list doesn't jump. It takes no presses and is hidden from screen readers meanwhile. The
  // control and the menu stand beside the touchable, not in it, so that pressing them doesn't also
  // start an edit.
  return (
    <View
      style={[
        styles.box,
        { borderColor: colors.buttonBlue, backgroundColor: colors.defaultBackground },
        style,
      ]}
    >
      <View aria-hidden={isDeleting} style={[styles.content, isDeleting && styles.hidden]}>
        <TouchableNative onPress={onEdit} style={styles.item}>
          {glyph && <View style={styles.glyph}>{glyph}</View>}
          <View style={styles.texts}>{children}</View>
        </TouchableNative>
        {control}
        <Menu
          label={`${phrase('More')}: ${name}`}
          items={[
            { id: 'edit', icon: 'pencil', text: Meds.text('medication_list_edit_button_action_sheet') },
            { id: 'delete', icon: 'delete', text: Meds.text('medication_list_delete_button_action_sheet') },
          ]}
          onItemPress={(id) => (id === 'edit' ? onEdit() : onDelete())}
        >
          <View style={styles.menu}>
            <Icon type="Entypo" name="dots-three-vertical" size={16} color={colors.gray} />
          </View>
        </Menu>
      </View>
      {isDeleting && (
        <View style={[StyleSheet.absoluteFill, styles.overlay]}>
          <ActivityIndicator size="small" color={colors.buttonBlue} />
          <Text>{deletingText}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * These constants may stand below the component, which reads the styles only when it renders.
 */
const { paddings, heights } = designConstants;

/**
 * The item stretches to the full height of the row, so a press above or below the texts counts
 * too. With flex: 1 the texts take the space left over and long ones wrap instead of pushing the
 * menu out.
 */
const styles = StyleSheet.create({
  box: { marginBottom: paddings.paddingBetweenElementsMedium, borderWidth: 1, borderRadius: 4 },
  content: { flexDirection: 'row', alignItems: 'center', minHeight: heights.listItemMinHeightMedium },
  hidden: { opacity: 0, pointerEvents: 'none' },
  item: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingLeft: paddings.textFieldHorizontalPadding,
  },
  glyph: { marginRight: paddings.textFieldHorizontalPadding },
  texts: { flex: 1 },
  menu: { width: 40, height: heights.touchableMinHeight, alignItems: 'center', justifyContent: 'center' },
  overlay: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: paddings.paddingBetweenElementsMedium,
  },
});
