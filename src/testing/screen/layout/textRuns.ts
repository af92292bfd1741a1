import type { Props, ViewNode } from '../nodes';
import { enlarge } from './enlarge';

/** The members of a style that a text hands down to the texts within it. */
const inherited = [
  'allowFontScaling',
  'color',
  'fontFamily',
  'fontSize',
  'fontWeight',
  'letterSpacing',
  'lineHeight',
  'maxFontSizeMultiplier',
  'textTransform',
] as const;

export interface LetterStyle {
  readonly allowFontScaling?: boolean;
  readonly color?: number;
  readonly fontFamily?: string;
  readonly fontSize?: number;
  readonly fontWeight?: string | number;
  readonly letterSpacing?: number;
  readonly lineHeight?: number;
  readonly maxFontSizeMultiplier?: number;
  readonly textTransform?: string;
}

/** A piece of text in one style. */
export interface TextRun {
  readonly text: string;
  readonly style: LetterStyle;
  /** The innermost `Text` around it, which may be a link. */
  readonly owner: ViewNode;
}

/** The style for a text's own letters, in the size that the phone's settings ask for. */
export function letterStyle(props: Props, fontScale: number, outer: LetterStyle = {}): LetterStyle {
  const own = inherited.flatMap((key) => (props[key] === undefined ? [] : [[key, props[key]]]));
  const style: LetterStyle = { ...outer, ...Object.fromEntries(own) };
  if (style.allowFontScaling === false) return style;
  const most = style.maxFontSizeMultiplier || Infinity;
  const scaled = (['fontSize', 'lineHeight'] as const).flatMap((key) => {
    const size = props[key];
    return typeof size === 'number' ? [[key, Math.min(enlarge(size, fontScale), size * most)]] : [];
  });
  return { ...style, ...Object.fromEntries(scaled) };
}

/** The pieces of a text and of the texts within it. */
export function textRuns(
  node: ViewNode,
  propsOf: (node: ViewNode) => Props,
  fontScale: number,
  outer: LetterStyle = {},
  owner = node,
): TextRun[] {
  const props = propsOf(node);
  if (node.viewName === 'RCTRawText') {
    const text = String(props.text ?? '');
    return [{ text: outer.textTransform === 'uppercase' ? text.toUpperCase() : text, style: outer, owner }];
  }
  const style = letterStyle(props, fontScale, outer);
  return node.children.flatMap((child) => textRuns(child, propsOf, fontScale, style, node));
}
