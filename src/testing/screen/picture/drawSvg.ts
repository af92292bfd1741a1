/*
 * Draws the shapes of one SVG view with the pen that `draw` uses for all else. The view's box and
 * view box set position and scale once, then `drawShape` walks down the tree. Each shape merges
 * its own props with the brushes from above, paints its outline and hands the merged brushes on.
 */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import type { Props, ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import { black, cssColor } from './colors';

/** What a shape hands down to those within it. */
interface Brushes {
  readonly fill?: unknown;
  readonly stroke?: unknown;
  readonly strokeWidth?: unknown;
}

/** A brush of `react-native-svg`: a colour, or "as the letters around". Gradients aren't drawn. */
function colorOf(brush: unknown, current: number): string | undefined {
  // A missing brush has no type and so gives undefined, which means that nothing is painted.
  const { type, payload } = (brush ?? {}) as { type?: number; payload?: number };
  return type === 0 ? cssColor(payload!) : type === 2 ? cssColor(current) : undefined;
}

function outlineOf({ viewName }: ViewNode, props: Props): Path2D {
  // A number that isn't given counts as 0. A view name other than the three below gives an empty
  // path, so a group paints nothing itself but still passes its brushes on.
  const [x, y, width, height, cx, cy, r] = ['x', 'y', 'width', 'height', 'cx', 'cy', 'r'].map(
    (name) => Number(props[name]) || 0,
  ) as [number, number, number, number, number, number, number];
  const path = viewName === 'RNSVGPath' ? new Path2D(String(props.d)) : new Path2D();
  if (viewName === 'RNSVGCircle') path.arc(cx, cy, r, 0, 2 * Math.PI);
  if (viewName === 'RNSVGRect') path.rect(x, y, width, height);
  return path;
}

export function drawSvg(pen: SKRSContext2D, screen: Screen, svg: ViewNode): void {
  const { x, y, width, height } = screen.placeOf(svg);
  const { vbWidth, vbHeight, align, color = black } = screen.propsOf(svg);
  // A view box of 24 by 24 in a place of 48 by 96 gives 2 and 4. With `align` "none" the drawing
  // is stretched by both, otherwise it keeps its shape at 2.
  const [across, down] = vbWidth ? [width / Number(vbWidth), height / Number(vbHeight)] : [1, 1];
  const even = Math.min(across, down);
  // Move and scale aren't undone here: `drawNode` saves the pen before the call and restores it
  // after.
  pen.translate(x, y);
  if (align === 'none') pen.scale(across, down);
  else pen.scale(even, even);

  function drawShape(shape: ViewNode, outer: Brushes): void {
    const own = screen.propsOf(shape);
    // What the shape sets itself counts, even if it is "none". All else that it names is only a default.
    const set = Array.isArray(own.propList) ? own.propList : [];
    // An inherited brush replaces the shape's own value unless `propList` names it. The outermost
    // shapes get an empty object and keep all of their own.
    const inherited = Object.entries(outer).filter(
      ([name, brush]) => brush !== undefined && !set.includes(name),
    );
    const props: Props = { ...own, ...Object.fromEntries(inherited) };
    const path = outlineOf(shape, props);
    const [fill, stroke] = [colorOf(props.fill, color), colorOf(props.stroke, color)];
    if (fill) {
      pen.fillStyle = fill;
      pen.fill(path);
    }
    if (stroke) {
      pen.strokeStyle = stroke;
      pen.lineWidth = Number(props.strokeWidth ?? 1);
      pen.stroke(path);
    }
    const { fill: innerFill, stroke: innerStroke, strokeWidth } = props;
    for (const child of shape.children)
      drawShape(child, { fill: innerFill, stroke: innerStroke, strokeWidth });
  }
  for (const shape of svg.children) drawShape(shape, {});
}
