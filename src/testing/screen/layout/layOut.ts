/*
 * Turns trees of views into boxes: it builds a matching tree of Yoga nodes, lets Yoga calculate it
 * and reads the results back by tag. A text takes part through a measure function that asks its
 * block for lines, and the same block gives the final lines once the width of the box is known.
 * Loading Yoga is asynchronous and happens once; the function that comes out of it is synchronous
 * and frees its Yoga nodes after each layout.
 */
import {
  type Config,
  Direction,
  Edge,
  Errata,
  loadYoga,
  type MeasureFunction,
  MeasureMode,
  type Node,
  PositionType,
} from 'yoga-layout/load';
import { type Box, isDrawing, isInput, isModal, isSwitch, type Props, type ViewNode } from '../nodes';
import type { Lines } from './breakLines';
import { type TextBlock, textBlockOf } from './TextBlock';
import type { TextRun } from './textRuns';
import { applyStyle } from './yogaStyle';

export interface Window {
  readonly width: number;
  readonly height: number;
  /** How much larger the user's settings want letters. */
  readonly fontScale: number;
}

export interface PlacedText extends Lines {
  readonly runs: readonly TextRun[];
  /** Where it lies in its box, and how wide it may be. */
  readonly left: number;
  readonly top: number;
  readonly room: number;
}

/** A view's place within its parent. */
export interface LaidOut extends Box {
  readonly text?: PlacedText;
}

interface Options {
  readonly propsOf: (node: ViewNode) => Props;
  readonly window: Window;
  /**
   * Lays everything out as a browser would. React Native asks Yoga to keep its old faults, unless a
   * `LayoutConformance` around a part of the app says otherwise.
   */
  readonly asBrowser?: boolean;
}

export const pixelsPerPoint = 3;
const switchSize = { width: 47, height: 27 };

/** The boxes of all views by their tags. */
export type Layout = ReadonlyMap<number, LaidOut>;
export type LayOut = (roots: readonly ViewNode[], options: Options) => Layout;

/** Loads Yoga, the phone's layout engine. */
export async function loadLayOut(): Promise<LayOut> {
  const yoga = await loadYoga();
  function configWith(errata: Errata): Config {
    const config = yoga.Config.create();
    // Yoga rounds to this grid, so edges fall on thirds of a point.
    config.setPointScaleFactor(pixelsPerPoint);
    config.setErrata(errata);
    return config;
  }
  const strict = configWith(Errata.None);
  const compatible = configWith(Errata.All);

  return (roots, { propsOf, window, asBrowser }) => {
    const built: { node: ViewNode; box: Node; block?: TextBlock }[] = [];

    function build(node: ViewNode, outer: Config): Node {
      const props = propsOf(node);
      const isConformance = node.viewName === 'LayoutConformance' && !asBrowser;
      // The choice passes on to the children until another conformance view within replaces it. A
      // mode other than "compatibility" counts as strict.
      const config = !isConformance ? outer : props.mode === 'compatibility' ? compatible : strict;
      const box = yoga.Node.create(config);
      applyStyle(box, props);
      if (isModal(node)) {
        // This comes after `applyStyle` so that it wins over the modal's own style: the modal is
        // as large as the window and takes no room from its siblings.
        box.setPositionType(PositionType.Absolute);
        box.setWidth(window.width);
        box.setHeight(window.height);
      }
      const block = textBlockOf(node, propsOf, window.fontScale);
      built.push({ node, box, block });
      // Yoga allows a measure function only on a node without children. So the children of a text
      // get no boxes and don't appear in the layout; their letters are in the block's runs.
      if (block) box.setMeasureFunc(measureText(node, block));
      else if (isSwitch(node)) box.setMeasureFunc(() => switchSize);
      else if (!isDrawing(node)) {
        node.children.forEach((child, place) => box.insertChild(build(child, config), place));
      }
      return box;
    }

    const config = asBrowser ? strict : compatible;
    const top = yoga.Node.create(config);
    roots.forEach((node, place) => top.insertChild(build(node, config), place));
    top.calculateLayout(window.width, window.height, Direction.LTR);
    // The results have to be read before the nodes are freed, because they lie in Yoga's memory.
    const layout = new Map(built.map(({ node, box, block }) => [node.tag, read(box, block)]));
    top.freeRecursive();
    return layout;
  };
}

function measureText(node: ViewNode, block: TextBlock): MeasureFunction {
  return (room, mode) => {
    const isBounded = mode !== MeasureMode.Undefined;
    const { width, height } = block.linesIn(isBounded ? room : Infinity);
    // With room for at most 200, a text that needs 80 reports 80, but an input takes the whole
    // 200.
    const isFilled = mode === MeasureMode.Exactly || (isBounded && isInput(node));
    return { width: isFilled ? room : width, height };
  };
}

function read(box: Node, block?: TextBlock): LaidOut {
  const { left: x, top: y, width, height } = box.getComputedLayout();
  if (!block) return { x, y, width, height };
  const inset = (edge: Edge) => box.getComputedPadding(edge) + box.getComputedBorder(edge);
  const [left, top] = [inset(Edge.Left), inset(Edge.Top)];
  // A box 100 wide with a padding of 10 and a border of 1 on either side leaves 78 for the lines.
  const room = width - left - inset(Edge.Right);
  return { x, y, width, height, text: { ...block.linesIn(room), runs: block.runs, left, top, room } };
}
