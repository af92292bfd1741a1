import { widthOf } from '../layout/fonts';
import type { TextRun } from '../layout/textRuns';
import { type Box, isAway, isInput, isSwitch, type ViewNode } from '../nodes';
import type { Screen } from '../Screen';

const pressed = new Set([
  'button',
  'checkbox',
  'combobox',
  'link',
  'menuitem',
  'radio',
  'slider',
  'adjustable',
  'switch',
  'tab',
  'imagebutton',
]);

/** Whether a user can press it or write in it. */
export function isControl(screen: Screen, node: ViewNode): boolean {
  const { role, accessibilityRole } = screen.propsOf(node);
  return pressed.has(String(role ?? accessibilityRole)) || isInput(node) || isSwitch(node);
}

/** Icons are letters of a font of their own, from the part of Unicode that is left to everybody. */
const icons = /\p{Co}/gu;

export function nameOf(screen: Screen, node: ViewNode): string {
  const { accessibilityLabel, placeholder } = screen.propsOf(node);
  return (accessibilityLabel ?? (screen.textOf(node) || placeholder || ''))
    .replace(icons, '')
    .replace(/\s+/g, ' ')
    .trim();
}

/** Neither hidden, nor on a screen that lies below another one. */
export function isShown(screen: Screen, node: ViewNode): boolean {
  return screen.around(node).every((each) => {
    const props = screen.propsOf(each);
    if (isAway(props) || props.opacity === 0) return false;
    const stack = each.viewName === 'RNSScreen' ? screen.parentOf(each) : undefined;
    return stack?.viewName !== 'RNSScreenStack' || stack.children.at(-1)?.tag === each.tag;
  });
}

/** A link within a text has no box of its own: it lies where its first words do. */
export function placeOfControl(screen: Screen, control: ViewNode): Box {
  if (screen.boxOf(control)) return screen.placeOf(control);
  const { x, y, text } = screen.placeOf(
    screen.around(control).find(({ viewName }) => viewName === 'RCTText')!,
  );
  const isOwn = ({ owner }: TextRun) => screen.around(owner).some(({ tag }) => tag === control.tag);
  for (const { parts, top, height } of text!.lines) {
    const first = parts.find(isOwn);
    if (first) {
      const width = widthOf(first.text, first.style);
      return { x: x + text!.left + first.x, y: y + text!.top + top, width, height };
    }
  }
  throw new Error(`A link without a text: ${nameOf(screen, control)}`);
}
