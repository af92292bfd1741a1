import type { ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import { labelOf } from './labelOf';

const tolerance = 1;

/**
 * Finds what the phone draws higher or lower than a browser would. React Native keeps old faults of its layout engine
 * for apps that rely on them: a child that grows, in a parent without a height of its own, takes all the room there is.
 */
export function oldLayoutFaults(screen: Screen): string[] {
  const expected = screen.layOut({ asBrowser: true });
  const heightsOf = (node: ViewNode) =>
    [expected.get(node.tag)?.height ?? 0, screen.placeOf(node).height] as const;
  const differs = (node: ViewNode) => {
    const [browser, phone] = heightsOf(node);
    return Math.abs(browser - phone) > tolerance;
  };
  return screen
    .all()
    .filter((node) => differs(node) && !node.children.some(differs))
    .map((node) => {
      const [browser, phone] = heightsOf(node).map(Math.round);
      return `${phone} high instead of ${browser}: ${labelOf(screen, node)}`;
    });
}
