import { Animated, type View } from 'react-native';
import type { ContentBody } from '../Content';

const pixelsPerSecond = 1100;

/** How long scrolling a distance takes, in milliseconds: the speed is always the same. */
function calculateAnimationDuration(distance: number): number {
  return (1000 * Math.abs(distance)) / pixelsPerSecond;
}

/** Scrolls the body until the element is at its top. What can't be measured stays where it is. */
export function scrollToTop(body: ContentBody, element: View, onEnd: () => void): void {
  const holder = body.holder.current;
  if (!holder) return onEnd();
  element.measureLayout(
    holder,
    (_left, top) => {
      const offset = new Animated.Value(body.currentScroll);
      offset.addListener(({ value }) => body.scrollContentTo({ x: 0, y: value, animated: false }));
      Animated.timing(offset, {
        toValue: top,
        duration: calculateAnimationDuration(top - body.currentScroll),
        useNativeDriver: false,
      }).start(onEnd);
    },
    onEnd,
  );
}
