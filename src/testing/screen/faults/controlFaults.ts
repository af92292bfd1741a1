import { touchableMinHeight } from '@/core/touchableMinHeight';
import { isControl, isShown, placeOfControl } from '../hands/controls';
import { findTouched, touchArea } from '../hands/findTouched';
import { whileRevealed } from '../hands/scrolling';
import type { ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import { labelOf } from './labelOf';

/** Finds the controls that a thumb can't reach, or hits only with care. */
export function controlFaults(screen: Screen): string[] {
  return screen
    .all(screen.modal())
    .filter((node) => isControl(screen, node) && isShown(screen, node))
    .flatMap((node) => {
      const look = () => faultOf(screen, node);
      return (look() && whileRevealed(screen, node, look)) ?? [];
    });
}

function faultOf(screen: Screen, control: ViewNode): string | undefined {
  const name = labelOf(screen, control);
  // A view around it may take the touches for it.
  const target = screen.around(control).findLast((node) => screen.propsOf(node).pointerEvents === 'box-only');
  const { x, y, width, height } = target ? screen.placeOf(target) : placeOfControl(screen, control);
  const middle = { x: x + width / 2, y: y + height / 2 };
  const { window } = screen;
  if (middle.x < 0 || middle.x > window.width || middle.y < 0 || middle.y > window.height) {
    return `outside the screen: ${name}`;
  }
  const touched = findTouched(screen, middle);
  if (!screen.around(touched).some(({ tag }) => tag === (target ?? control).tag)) {
    return `covered: ${name}${touched ? ` by ${labelOf(screen, touched)}` : ''}`;
  }
  // A link among words can't be larger than they are.
  if (!screen.boxOf(control) || isDisabled(screen, control)) return undefined;
  const area = touchArea(screen, target ?? control);
  const [across, down] = [Math.round(area.width), Math.round(area.height)];
  // Borders and rounding take a point or so.
  return Math.min(across, down) < touchableMinHeight - 1
    ? `too small for a thumb, with ${across} by ${down}: ${name}`
    : undefined;
}

function isDisabled(screen: Screen, control: ViewNode): boolean {
  const { accessibilityState, disabled, editable } = screen.propsOf(control);
  return Boolean(accessibilityState?.disabled || disabled || editable === false);
}
