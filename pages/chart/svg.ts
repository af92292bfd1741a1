/*
 * Creates the charts' SVG elements through d3 and measures text for their layout. addDrawing
 * starts a chart in the page's graph element, which index.ts creates when it loads, and add and
 * addText append to that chart or to shapes within it.
 */
import { select, type Selection } from 'd3-selection';

export type Shape<Tag extends keyof SVGElementTagNameMap = 'g'> = Selection<
  SVGElementTagNameMap[Tag],
  unknown,
  null,
  undefined
>;

type Attributes = Readonly<Record<string, string | number>>;
type Parent = Shape<'svg'> | Shape<'clipPath'> | Shape;

export function add<Tag extends keyof SVGElementTagNameMap>(
  parent: Parent,
  tag: Tag,
  attributes: Attributes = {},
): Shape<Tag> {
  const shape = (parent as Shape).append<SVGElementTagNameMap[Tag]>(tag);
  for (const [name, value] of Object.entries(attributes)) shape.attr(name, value);
  return shape;
}

/** Names are free text, so everything is written as text and nothing as markup. */
export function addText(parent: Parent, text: string | number, attributes: Attributes): Shape<'text'> {
  return add(parent, 'text', attributes).text(text);
}

/**
 * The height is rounded up, and index.ts reads this attribute to tell the app.
 */
export function addDrawing(className: string, width: number, height: number): Shape<'svg'> {
  return select(document.getElementById('graph'))
    .append('svg')
    .attr('class', className)
    .attr('width', width)
    .attr('height', Math.ceil(height));
}

export function moveTo(x: number, y: number): Attributes {
  return { transform: `translate(${x},${y})` };
}

/**
 * Made at the first measurement and kept, so the body's font is read only once.
 */
let ruler: { readonly context: CanvasRenderingContext2D | null; readonly font: string } | undefined;

/** Measured on a canvas, which unlike a drawn text costs no layout. */
export function textWidth(text: string, fontSize: number): number {
  ruler ??= {
    context: document.createElement('canvas').getContext('2d'),
    font: getComputedStyle(document.body).fontFamily,
  };
  // Without a canvas context each letter counts as wide as the font is high: 5 letters at 14 make
  // 70.
  if (!ruler.context) return text.length * fontSize;
  ruler.context.font = `${fontSize}px ${ruler.font}`;
  return ruler.context.measureText(text).width;
}
