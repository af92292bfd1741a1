import { isScroller, type Point, type ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import type { Device } from './Device';

/** Scrolls a view and tells the app, as a finger would. */
export function scrollTo({ screen, send }: Device, node: ViewNode, to: Point): void {
  if (!screen.scroll(node, to)) return;
  const sizeOf = (each: ViewNode) => {
    const { width, height } = screen.placeOf(each);
    return { width, height };
  };
  const event = {
    contentOffset: screen.offsetOf(node),
    contentSize: sizeOf(node.children[0] ?? node),
    layoutMeasurement: sizeOf(node),
    contentInset: { top: 0, left: 0, right: 0, bottom: 0 },
    zoomScale: 1,
  };
  for (const type of ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag', 'topMomentumScrollEnd']) {
    send(node, type, event);
  }
}

/** Scrolls what lies around a view until it shows, in the middle if there is content enough. */
export function reveal(
  screen: Screen,
  node: ViewNode,
  scroll: (scroller: ViewNode, to: Point) => unknown = (scroller, to) => screen.scroll(scroller, to),
): void {
  for (const scroller of screen.around(node).slice(1).filter(isScroller)) {
    const [inner, outer] = [screen.placeOf(node), screen.placeOf(scroller)];
    const { x, y } = screen.offsetOf(scroller);
    scroll(scroller, {
      x: x + inner.x + inner.width / 2 - outer.x - outer.width / 2,
      y: y + inner.y + inner.height / 2 - outer.y - outer.height / 2,
    });
  }
}

/** Looks at a view as if the user had scrolled to it. The app isn't told. */
export function whileRevealed<Result>(screen: Screen, node: ViewNode, look: () => Result): Result {
  const offsets = screen
    .around(node)
    .filter(isScroller)
    .map((scroller) => [scroller, screen.offsetOf(scroller)] as const);
  reveal(screen, node);
  const result = look();
  for (const [scroller, offset] of offsets) screen.scroll(scroller, offset);
  return result;
}
