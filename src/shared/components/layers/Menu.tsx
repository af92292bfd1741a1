/*
 * Makes its children a button that opens a list of actions beside it. `isOpen` decides whether the
 * `PopupLayer` is mounted at all, so each opening measures the anchor anew. A press on an item
 * goes through `choose`, which closes the list and passes on the id; leaving the list without a
 * choice only closes it.
 */
import { type PropsWithChildren, useRef, useState } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { useTouchArea } from '../buttons/touchArea';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { PopupLayer } from './PopupLayer';

export interface MenuItem {
  /**
   * Serves as the React key and as the value given to `onItemPress`, so it must be unique within a
   * menu.
   */
  readonly id: string;
  readonly text: string;
  /**
   * Without it the text starts at the row's edge padding; no space is kept free.
   */
  readonly icon?: string;
  /** The icon's family. */
  readonly iconType?: string;
}

interface Props extends PropsWithChildren {
  /**
   * With no items the button still opens an empty list.
   */
  readonly items?: readonly MenuItem[];
  readonly onItemPress?: (id: string) => void;
  /** What a screen reader calls the element that opens the menu, which is mostly an icon. */
  readonly label?: string;
}

/** Opens a pop-up menu when its child is pressed. */
export function Menu({ items = [], onItemPress, label = phrase('More'), children }: Props) {
  // The pop-up measures this view to find its place, so the ref has to stay on the element that
  // the user presses.
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const { colors } = useThemeContext();
  // Spread before `onPress` and `style`, so those two can't be replaced by it.
  const touchArea = useTouchArea();

  // The closing is queued before the caller's code runs, so the menu goes away even if
  // `onItemPress` throws.
  const choose = (id: string) => {
    setOpen(false);
    onItemPress?.(id);
  };
  return (
    <>
      <Pressable
        ref={anchor}
        role="button"
        aria-label={label}
        aria-expanded={isOpen}
        {...touchArea}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.anchor, pressed && styles.dimmed]}
      >
        {children}
      </Pressable>
      {isOpen && (
        <PopupLayer
          anchor={anchor}
          itemCount={items.length}
          role="menu"
          label={label}
          backgroundColor={colors.menuPopupBackground}
          onClose={() => setOpen(false)}
        >
          {items.map(({ id, text, icon, iconType }) => (
            <TouchableNative key={id} role="menuitem" onPress={() => choose(id)} innerStyle={styles.item}>
              {icon && <Icon type={iconType} name={icon} color={colors.gray} style={styles.icon} />}
              <Text medium style={styles.text}>
                {text}
              </Text>
            </TouchableNative>
          ))}
        </PopupLayer>
      )}
    </>
  );
}

const { heights, paddings, activeOpacity } = designConstants;

/**
 * `box-only` gives touches to the anchor itself, so a touchable child can't take the press that
 * should open the menu.
 */
const styles = StyleSheet.create({
  anchor: { pointerEvents: 'box-only' },
  dimmed: { opacity: activeOpacity },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: heights.touchableMinHeight,
    paddingVertical: paddings.paddingBetweenElementsSmall,
    paddingHorizontal: paddings.edgePadding,
  },
  icon: { marginRight: paddings.edgePadding },
  text: { flexShrink: 1 },
});
