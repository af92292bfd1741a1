import { nameOf } from '../hands/controls';
import type { ViewNode } from '../nodes';
import type { Screen } from '../Screen';

/** How a fault names the view that it is about. */
export const labelOf = (screen: Screen, node: ViewNode) => `"${nameOf(screen, node).slice(0, 40)}"`;
