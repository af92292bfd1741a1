/*
 * Copies the members of a view's props that concern layout onto a Yoga node. A table leads from
 * the name of a member to its setter; the entries for sides are generated, the others are written
 * out. Names that the table lacks, such as colours, are passed over. Words such as "center" become
 * Yoga's enum numbers on the way, and a word that Yoga lacks throws an error.
 */
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { Props } from '../nodes';

type Length = number | `${number}%`;
/**
 * The value is `never` so that setters for lengths, numbers and words fit into one table.
 * `applyStyle` casts to match.
 */
type Setter = (node: Node, value: never) => void;

/** Finds what Yoga calls a choice of the style: "space-between" is its `SpaceBetween`. */
function choice<Value extends number>(
  choices: Readonly<Record<string, string | Value>>,
  name: string,
): Value {
  // Each first letter becomes a capital and the hyphens go: "row-reverse" is looked up as
  // `RowReverse`.
  const found = choices[name.replace(/(?:^|-)(\w)/g, (_, first: string) => first.toUpperCase())];
  // Yoga's enums also lead from numbers back to names, so finding a text doesn't count.
  if (typeof found !== 'number') throw new Error(`Yoga knows no "${name}"`);
  return found;
}

const sides = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};

/**
 * Each side gives four entries: `Left` makes `marginLeft`, `paddingLeft`, `borderLeftWidth` and
 * `left`. The empty side makes `margin`, `padding`, `borderWidth` and `inset`.
 */
const ofSides = Object.entries(sides).flatMap(([side, edge]): [string, Setter][] => [
  [`margin${side}`, (node, value: Length) => node.setMargin(edge, value)],
  [`padding${side}`, (node, value: Length) => node.setPadding(edge, value)],
  [`border${side}Width`, (node, value: number) => node.setBorder(edge, value)],
  [side ? side.toLowerCase() : 'inset', (node, value: Length) => node.setPosition(edge, value)],
]);

/** The members of a style that place a view, each with what it sets in Yoga. */
const setters: Readonly<Record<string, Setter>> = {
  ...Object.fromEntries(ofSides),
  width: (node, value: Length) => node.setWidth(value),
  height: (node, value: Length) => node.setHeight(value),
  minWidth: (node, value: Length) => node.setMinWidth(value),
  minHeight: (node, value: Length) => node.setMinHeight(value),
  maxWidth: (node, value: Length) => node.setMaxWidth(value),
  maxHeight: (node, value: Length) => node.setMaxHeight(value),
  aspectRatio: (node, value: number | string) => node.setAspectRatio(Number(value)),
  gap: (node, value: Length) => node.setGap(Gutter.All, value),
  rowGap: (node, value: Length) => node.setGap(Gutter.Row, value),
  columnGap: (node, value: Length) => node.setGap(Gutter.Column, value),
  flex: (node, value: number) => node.setFlex(value),
  flexGrow: (node, value: number) => node.setFlexGrow(value),
  flexShrink: (node, value: number) => node.setFlexShrink(value),
  flexBasis: (node, value: Length) => node.setFlexBasis(value),
  flexDirection: (node, value: string) => node.setFlexDirection(choice(FlexDirection, value)),
  // "nowrap" has no hyphen, so `choice` would look for `Nowrap` and miss Yoga's `NoWrap`.
  flexWrap: (node, value: string) => node.setFlexWrap(value === 'nowrap' ? Wrap.NoWrap : choice(Wrap, value)),
  justifyContent: (node, value: string) => node.setJustifyContent(choice(Justify, value)),
  alignContent: (node, value: string) => node.setAlignContent(choice(Align, value)),
  alignItems: (node, value: string) => node.setAlignItems(choice(Align, value)),
  alignSelf: (node, value: string) => node.setAlignSelf(choice(Align, value)),
  display: (node, value: string) => node.setDisplay(choice(Display, value)),
  overflow: (node, value: string) => node.setOverflow(choice(Overflow, value)),
  position: (node, value: string) => node.setPositionType(choice(PositionType, value)),
};

/**
 * Expects a new node, because a member that the props lack isn't set back. The order of `margin`
 * and `marginLeft` doesn't matter: Yoga keeps the edges apart and prefers the narrower one.
 */
export function applyStyle(node: Node, props: Props): void {
  for (const [name, value] of Object.entries(props)) {
    // A picture has a `width` of its own, and some native views use such a name for a switch.
    if (value != null && typeof value !== 'boolean') setters[name]?.(node, value as never);
  }
}
