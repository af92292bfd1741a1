export interface Control {
  readonly name: string;
  readonly kind: 'button' | 'field' | 'frame';
  /** The part of it that lies within the window. */
  readonly box: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
}

/** Runs in a page or a frame: whatever a thumb can reach there now, in the order of the document. */
export function findControls(): Control[] {
  const roles = ['button', 'checkbox', 'link', 'menuitem', 'option', 'radio', 'slider', 'switch', 'tab'];
  const tags = 'a, button, iframe, input, label, select, textarea, [tabindex="0"]';
  const selector = [tags, ...roles.map((role) => `[role="${role}"]`)].join();

  return [...document.querySelectorAll<HTMLElement>(selector)].flatMap((element) => {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    const [x, y] = [Math.max(left, 0), Math.max(top, 0)];
    const [width, height] = [Math.min(right, innerWidth) - x, Math.min(bottom, innerHeight) - y];
    if (width <= 0 || height <= 0) return [];
    if (!element.contains(document.elementFromPoint(x + width / 2, y + height / 2))) return [];
    const name = (element.ariaLabel || element.innerText || element.title || element.localName).slice(0, 40);
    const isField = element.matches(':read-write');
    const kind = element.matches('iframe') ? 'frame' : isField ? 'field' : 'button';
    return { name, kind, box: { x, y, width, height } };
  });
}
