/*
 * Shows the text of the selected item, or the children given instead, as an anchor that opens a
 * popup with one radio row for each item. Only whether the popup is open is kept here; the
 * selection belongs to the owner, which hears of a press through `onItemPress` and has to answer
 * with a new `selectedId`.
 */
import { type PropsWithChildren, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { Icon } from '../Icon';
import { PopupLayer } from '../layers/PopupLayer';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

type ItemId = string | number;

export interface SelectItem<Id extends ItemId = ItemId> {
  readonly id: Id;
  readonly text: string | number;
}

interface Props<Id extends ItemId> extends PropsWithChildren {
  readonly items?: readonly SelectItem<Id>[];
  /**
   * Null and undefined mean no choice, while 0 is an id like others. The type is wider than `Id`
   * because a stored '3' has to find the item with the id 3.
   */
  readonly selectedId?: ItemId | null;
  readonly onItemPress?: (id: Id) => void;
  /** What a screen reader calls the choice. */
  readonly label?: string;
}

/** A drop-down list. It shows the choice that its owner hands it; without children that is its anchor, too. */
export function Select<Id extends ItemId>({
  items = [],
  selectedId,
  onItemPress,
  label,
  children,
}: Props<Id>) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const { colors } = useThemeContext();
  // Stored ids may have been converted to strings.
  const isSelected = ({ id }: SelectItem) => selectedId != null && String(id) === String(selectedId);

  // Hands over the id as it stands in `items`, so an owner that passed '3' as the selection gets
  // the number 3 back. Pressing the item that is already selected closes the popup and is
  // reported, too.
  const choose = (id: Id) => {
    setOpen(false);
    onItemPress?.(id);
  };
  // `collapsable={false}` keeps the frame a native view on Android, where a view that only does
  // layout may be flattened away, leaving the popup's `anchor` nothing to refer to. Without a
  // selected item the anchor has no text and `selectedIndex` is -1.
  return (
    <>
      <View ref={anchor} collapsable={false} style={styles.frame}>
        <TouchableNative aria-expanded={isOpen} onPress={() => setOpen(true)}>
          {children ?? (
            <View style={styles.anchor}>
              <Text style={styles.anchorText}>{items.find(isSelected)?.text}</Text>
              <Icon name="menu-down" size={20} color={colors.textPrimary} />
            </View>
          )}
        </TouchableNative>
      </View>
      {isOpen && (
        <PopupLayer
          anchor={anchor}
          itemCount={items.length}
          selectedIndex={items.findIndex(isSelected)}
          role="radiogroup"
          label={label}
          backgroundColor={colors.defaultWindowBg}
          onClose={() => setOpen(false)}
        >
          {items.map((item) => (
            <TouchableNative
              key={`key_${item.id}`}
              role="radio"
              aria-checked={isSelected(item)}
              onPress={() => choose(item.id)}
              innerStyle={styles.item}
            >
              <Text textSecondary style={isSelected(item) && { color: colors.textLinkOnWindow }}>
                {item.text}
              </Text>
            </TouchableNative>
          ))}
        </PopupLayer>
      )}
    </>
  );
}

const { heights, paddings } = designConstants;

/**
 * Frame and text may both shrink, so in a narrow row a long choice gives way and the arrow stays
 * beside it.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  anchor: { flexDirection: 'row', alignItems: 'center' },
  anchorText: { flexShrink: 1 },
  item: {
    minHeight: heights.touchableMinHeight,
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingHorizontal: paddings.edgePadding,
    paddingVertical: paddings.textFieldVerticalPadding,
  },
});
