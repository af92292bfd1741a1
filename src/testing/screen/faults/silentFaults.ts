import type { Props, ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import { labelOf } from './labelOf';

/** Finds what is meant to be told aloud when it changes, and which Android passes over. */
export function silentFaults(screen: Screen): string[] {
  return screen.all().flatMap((node) => {
    const isSilent = isLostRegion(node) || isSilentSlider(node.props);
    return isSilent ? [`its changes are never told: ${labelOf(screen, node)}`] : [];
  });
}

/** React Native may make no view of a region that only lays out, or put its content beside it. */
const isLostRegion = ({ viewName, props }: ViewNode) =>
  viewName === 'RCTView' &&
  ['polite', 'assertive'].includes(String(props.accessibilityLiveRegion)) &&
  props.collapsable !== false;

/** React Native tells a new value only where this older name of the role stands, too. */
const isSilentSlider = ({ role, accessibilityRole, accessibilityState }: Props) =>
  role === 'slider' && accessibilityRole !== 'adjustable' && !accessibilityState?.disabled;
