import { isRealView } from '../hands/findTouched';
import type { Props, ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import { labelOf } from './labelOf';

/** Finds what is meant to be told aloud when it changes, and which Android passes over. */
export function silentFaults(screen: Screen): string[] {
  return screen.all().flatMap((node) => {
    const props = screen.propsOf(node);
    const isSilent = isLostRegion(node, props) || isSilentSlider(props);
    return isSilent ? [`its changes are never told: ${labelOf(screen, node)}`] : [];
  });
}

const isLostRegion = (node: ViewNode, props: Props) =>
  ['polite', 'assertive'].includes(String(props.accessibilityLiveRegion)) && !isRealView(node, props);

/** React Native tells a new value only where this older name of the role stands, too. */
const isSilentSlider = ({ role, accessibilityRole, accessibilityState }: Props) =>
  role === 'slider' && accessibilityRole !== 'adjustable' && !accessibilityState?.disabled;
