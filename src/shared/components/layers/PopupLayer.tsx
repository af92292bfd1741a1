/*
 * Measures the element that opened it and shows a scrolling list beside that element in a modal of
 * its own. The list is first drawn transparent; the measurement gives `placeAt` its numbers, and
 * the resulting style makes the list visible. Only then does it scroll to the current choice and
 * call `focusChoice`. The parent owns the open state: a tap beside the list, the back button or
 * leaving the screen just calls `onClose`, and the parent has to unmount the layer.
 */
import { type PropsWithChildren, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { useScreenLeft } from '@/core/navigation/useScreenLeft';
import { useThemeContext } from '../theme';
import { Backdrop } from './Backdrop';
import { choiceKeys, focusChoice } from './choiceKeys';
import { pauseTouches, TouchShield } from './TouchShield';

const { heights, onePixel } = designConstants;

/**
 * A longer list scrolls inside this height.
 */
const maxHeight = 400;
/**
 * Both the least gap to the sides of the screen and the padding above the first row and below the
 * last.
 */
const edge = 8;

interface Frame {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Under the anchor or, where there is more room, above it; flush with the side of the screen it stands on. */
function placeAt(
  anchor: Frame,
  screen: { top: number; width: number; height: number },
  wanted: number,
): ViewStyle {
  const { x, y, width, height } = anchor;
  const above = y - screen.top - edge;
  const below = screen.height - y - height - edge;
  // Opens upwards only if the list doesn't fit below and there is more room above. On a screen 800
  // high with `top` 24, an anchor at y 600 and 48 high leaves 568 above and 144 below: a list
  // wanting 100 opens down at 648, one wanting 200 opens up with `bottom` 200.
  const opensDown = below >= Math.min(wanted, maxHeight) || below >= above;
  const left = Math.max(x, edge);
  const right = Math.max(screen.width - x - width, edge);
  // The half in which the anchor's centre lies decides the side, and only that side is set. On a
  // screen 400 wide, an anchor at x 340 and 40 wide has its centre at 360, so the list gets
  // `right` 20 and at most 372 of width.
  const side = x + width / 2 <= screen.width / 2 ? { left } : { right };
  const maxWidth = screen.width - (side.left ?? side.right ?? 0) - edge;
  return {
    ...side,
    ...(opensDown ? { top: y + height } : { bottom: screen.height - y }),
    minWidth: Math.min(width, maxWidth),
    maxWidth,
    maxHeight: Math.min(opensDown ? below : above, maxHeight),
  };
}

interface Props extends PropsWithChildren {
  readonly anchor: RefObject<View | null>;
  readonly itemCount: number;
  /** The position of the current choice, which a long list scrolls to. */
  readonly selectedIndex?: number;
  readonly role: 'menu' | 'radiogroup';
  /** What a screen reader calls the list. */
  readonly label?: string;
  readonly backgroundColor: string;
  readonly onClose: () => void;
}

/** A list that pops up beside the element that opened it. */
export function PopupLayer(props: Props) {
  const { anchor, itemCount, selectedIndex = -1, role, label, backgroundColor, onClose, children } = props;
  const { colors } = useThemeContext();
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // Used only as a dependency below, to measure again when the keyboard comes or goes.
  const keyboardIsShown = designConstants.useKeyboardVisible();
  // Undefined until the anchor has been measured; the list stays transparent so that it doesn't
  // flash in the wrong place.
  const [place, setPlace] = useState<ViewStyle>();
  const scroll = useRef<ScrollView>(null);
  const list = useRef<View>(null);

  // The anchor moves when the on-screen keyboard goes or the device is turned.
  useLayoutEffect(() => {
    // The height wanted is an estimate from the least row height, made before the rows are
    // measured. It only helps to choose the direction; taller rows scroll.
    anchor.current?.measureInWindow((x, y, anchorWidth, anchorHeight) =>
      setPlace(
        placeAt(
          { x, y, width: anchorWidth, height: anchorHeight },
          { top, width, height },
          itemCount * heights.touchableMinHeight + 2 * edge,
        ),
      ),
    );
  }, [anchor, itemCount, top, width, height, keyboardIsShown]);

  // The modal lies above the navigator and wouldn't go away by itself when another screen opens.
  useScreenLeft(onClose);
  // Closing uncovers what lay beneath.
  useLayoutEffect(() => pauseTouches, []);

  const isPlaced = place !== undefined;
  useEffect(() => {
    if (!isPlaced || selectedIndex < 0) return;
    // Keeps two rows in view above the choice: index 5 scrolls down by three row heights.
    scroll.current?.scrollTo({ y: (selectedIndex - 2) * heights.touchableMinHeight, animated: false });
    focusChoice(list.current);
  }, [isPlaced, selectedIndex]);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onClose}
    >
      <View
        style={[
          styles.popup,
          { backgroundColor, borderColor: colors.cardLightBorder },
          place ?? styles.unplaced,
        ]}
      >
        <ScrollView ref={scroll} contentContainerStyle={styles.content}>
          <View ref={list} role={role} aria-label={label} {...choiceKeys}>
            {children}
          </View>
        </ScrollView>
      </View>
      <Backdrop onPress={onClose} />
      <TouchShield />
    </Modal>
  );
}

const styles = StyleSheet.create({
  popup: {
    position: 'absolute',
    zIndex: 1,
    borderWidth: onePixel,
    borderRadius: 4,
    boxShadow: '0 3px 12px #00000050',
    overflow: 'hidden',
  },
  unplaced: { opacity: 0 },
  content: { paddingVertical: edge },
});
