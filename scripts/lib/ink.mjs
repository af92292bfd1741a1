// Fonts know only filled shapes: here a drawing with lines, layers and holes becomes one shape.
import paper from 'paper';

paper.setup([1, 1]);
const apart = { insert: false };

/** The drawing as it is painted, layer on layer: black adds ink, white takes it away. */
export function inkOf(svg) {
  return paint(new paper.CompoundPath(apart), load(svg));
}

/** The item "body" of a drawing with the named items painted over it. */
export function markedFigure(svg, marks) {
  const drawing = load(svg);
  return ['body', ...marks].reduce((ink, name) => {
    const item = drawing.getItem({ name });
    if (!item) throw new Error(`The figure has no part "${name}"`);
    return paint(ink, item);
  }, new paper.CompoundPath(apart));
}

function load(svg) {
  return paper.project.importSVG(svg, { expandShapes: true, applyMatrix: true, ...apart });
}

function paint(below, item) {
  if (item.clipMask) return below;
  if (!(item instanceof paper.PathItem)) return item.children.reduce(paint, below);
  const { fillColor, strokeColor } = item;
  const filled = fillColor ? lay(below, fillColor, item) : below;
  return strokeColor ? lay(filled, strokeColor, item.outline(apart)) : filled;
}

function lay(below, color, shape) {
  return color.lightness > 0.9 ? below.subtract(shape, apart) : below.unite(shape, apart);
}
