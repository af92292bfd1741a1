import { isInput, type Props, type ViewNode } from '../nodes';
import { breakLines, type Lines } from './breakLines';
import { letterStyle, type TextRun, textRuns } from './textRuns';

/** The text that a view shows. It keeps how it breaks into lines, because each layout asks again. */
export class TextBlock {
  private readonly broken = new Map<number, Lines>();

  constructor(
    readonly runs: readonly TextRun[],
    private readonly mostLines?: number,
    /** An input for one line moves its text sideways instead of breaking it. */
    private readonly breaks = true,
  ) {}

  linesIn(room: number): Lines {
    const width = this.breaks ? room : Infinity;
    const lines = this.broken.get(width) ?? breakLines(this.runs, width, this.mostLines);
    this.broken.set(width, lines);
    return lines;
  }
}

const known = new WeakMap<ViewNode, TextBlock>();

export function textBlockOf(
  node: ViewNode,
  propsOf: (node: ViewNode) => Props,
  fontScale: number,
): TextBlock | undefined {
  const props = propsOf(node);
  if (isInput(node)) {
    const text = String(props.text || props.placeholder || ' ');
    const run = { text, style: letterStyle(props, fontScale), owner: node };
    return new TextBlock([run], undefined, Boolean(props.multiline));
  }
  if (node.viewName !== 'RCTText') return undefined;
  // React makes a new node for each change. What an animation has set past it can be anything.
  const usual = props === node.props ? known.get(node) : undefined;
  const block = usual ?? new TextBlock(textRuns(node, propsOf, fontScale), props.numberOfLines);
  known.set(node, block);
  return block;
}
