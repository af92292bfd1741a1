/*
 * Works out which view a touch at a point reaches. The search starts at the open modal or else at
 * the roots, tries siblings from the uppermost down, and looks into a view's children before it
 * considers the view itself. The first view that accepts the touch ends the search. The same touch
 * area serves the hit test here and the check for controls that are too small.
 */
import {
  type Box,
  isAway,
  isModal,
  isScroller,
  type Point,
  type Props,
  type Sides,
  type ViewNode,
} from '../nodes';
import type { Screen } from '../Screen';

const touchHandlers = [
  'onClick',
  'onMoveShouldSetResponder',
  'onResponderRelease',
  'onStartShouldSetResponder',
  'onTouchEnd',
  'onTouchStart',
];

/**
 * Children of such a view can't be seen or touched beyond its edges.
 */
export const clips = (node: ViewNode, { overflow }: Props) =>
  isScroller(node) || overflow === 'hidden' || overflow === 'scroll';

/** React Native makes no real view of one that only lays out its children; such a one takes no touches. */
function isRealView(node: ViewNode, props: Props): boolean {
  if (node.viewName === 'LayoutConformance') return false;
  return Boolean(
    node.viewName !== 'RCTView' ||
    props.accessible ||
    props.collapsable === false ||
    props.nativeID ||
    props.testID ||
    touchHandlers.some((name) => props[name]) ||
    props.backgroundColor ||
    props.borderWidth ||
    props.borderColor ||
    clips(node, props) ||
    (props.opacity ?? 1) !== 1 ||
    props.transform?.length ||
    props.zIndex !== undefined,
  );
}

/** What a finger meets at a point of the screen: the uppermost view there that takes touches. */
export function findTouched(screen: Screen, point: Point): ViewNode | undefined {
  // An open modal takes all touches: a point that misses its content gives undefined or the modal,
  // not what lies behind.
  const modal = screen.modal();
  return findWithin(screen, modal ? [modal] : screen.roots, point);
}

function findWithin(screen: Screen, nodes: readonly ViewNode[], point: Point): ViewNode | undefined {
  for (const node of inDrawingOrder(screen, nodes).reverse()) {
    const found = findIn(screen, node, point);
    if (found) return found;
  }
  return undefined;
}

export function inDrawingOrder(screen: Screen, nodes: readonly ViewNode[]): ViewNode[] {
  const level = (node: ViewNode) => screen.propsOf(node).zIndex ?? 0;
  // The sort is stable, so siblings of the same zIndex keep their order and the later one lies on
  // top. It works on a copy, because the caller's children must stay as they are.
  return [...nodes].sort((one, other) => level(one) - level(other));
}

function findIn(screen: Screen, node: ViewNode, point: Point): ViewNode | undefined {
  const props = screen.propsOf(node);
  const { pointerEvents = 'auto' } = props;
  // With "none" the children are out of reach too, while "box-none" below rules out only the view
  // itself.
  if (isAway(props) || pointerEvents === 'none') return undefined;
  const isHit = isWithin(screen, node, point);
  // Without clipping the search goes on even after a miss, since a child may stick out of its
  // parent.
  if (clips(node, props) && !isHit) return undefined;
  if (node.viewName === 'RCTText') return isHit ? partTouched(screen, node, point) : undefined;
  if (pointerEvents !== 'box-only' && !node.viewName.startsWith('RNSVG')) {
    // A modal is searched from findTouched alone, not as a part of the view that holds it.
    const below = node.children.filter((child) => !isModal(child));
    const found = findWithin(screen, below, point);
    if (found) return found;
  }
  return isHit && pointerEvents !== 'box-none' && isRealView(node, props) ? node : undefined;
}

function isWithin(screen: Screen, node: ViewNode, point: Point): boolean {
  const { x, y, width, height } = touchArea(screen, node);
  // The right and lower edges don't count, so two views side by side never both claim the point
  // between them.
  return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
}

/** Where a view takes touches, which can be more than its own place. */
export function touchArea(screen: Screen, node: ViewNode): Box {
  const { x, y, width, height } = screen.placeOf(node);
  const { hitSlop = 0 } = screen.propsOf(node);
  const usual = typeof hitSlop === 'number' ? hitSlop : 0;
  // Object() lets a number, null or a set of sides be read alike: a number has no sides, so each
  // falls back to the usual value. A hitSlop of 10 turns 60 by 30 into 80 by 50, while { top: 10 }
  // widens only the top.
  const { left = usual, top = usual, right = usual, bottom = usual } = Object(hitSlop) as Sides;
  return { x: x - left, y: y - top, width: width + left + right, height: height + top + bottom };
}

/** A link within a text takes the touch by itself. */
function partTouched(screen: Screen, node: ViewNode, point: Point): ViewNode {
  const { x, y, text } = screen.placeOf(node);
  if (!text) return node;
  // From here on the point is measured from where the text's lines begin, not from the screen's
  // corner.
  const [across, down] = [point.x - x - text.left, point.y - y - text.top];
  const line = text.lines.find(({ top, height }) => down >= top && down < top + height);
  // The last part that starts at or before the point wins, so a touch behind the end of a line
  // goes to its last part. Above, below or left of the words, the whole text takes it.
  return line?.parts.findLast((part) => across >= part.x)?.owner ?? node;
}
