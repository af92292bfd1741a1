import { Animated, type View } from 'react-native';
import type { ContentBody } from '../Content';

const pixelsPerSecond = 1100;

/** How long scrolling a distance takes, in milliseconds: the speed is always the same. */
function calculateAnimationDuration(distance: number): number {
  return (1000 * Math.abs(distance)) / pixelsPerSecond;
}

/** Scrolls the body until the element is at its top. What can't be measured stays where it is. */
export function scrollToTop(body: ContentBody, element: View, onEnd: () => void): void {
  scrollTo(body, element, (top) => top, onEnd);
}

/** Scrolls the body no further than it takes to show the whole element. */
export function scrollIntoView(body: ContentBody, element: View): void {
  const { currentScroll, visibleHeight } = body;
  scrollTo(body, element, (top, bottom) => Math.min(top, Math.max(currentScroll, bottom - visibleHeight)));
}

function scrollTo(
  body: ContentBody,
  element: View,
  target: (top: number, bottom: number) => number,
  onEnd?: () => void,
): void {
  const holder = body.holder.current;
  if (!holder) return onEnd?.();
  element.measureLayout(
    holder,
    (_left, top, _width, height) => {
      const toValue = target(top, top + height);
      const offset = new Animated.Value(body.currentScroll);
      offset.addListener(({ value }) => body.scrollContentTo({ x: 0, y: value, animated: false }));
      Animated.timing(offset, {
        toValue,
        duration: calculateAnimationDuration(toValue - body.currentScroll),
        useNativeDriver: false,
      }).start(onEnd);
    },
    onEnd,
  );
}
