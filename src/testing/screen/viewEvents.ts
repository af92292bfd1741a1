import type { Device } from './hands/Device';

/** What the status bar and the gesture bar cover. */
const insets = { top: 28, bottom: 24, left: 0, right: 0 };

/** What native views tell the app by themselves when they appear. */
const atFirst: Readonly<Record<string, string>> = {
  RNSScreen: 'topAppear',
  RCTModalHostView: 'topShow',
  RCTImageView: 'topLoadEnd',
};

/** After each new layout, this tells the app about the views whose place is new. */
export function createViewEvents({ screen, send }: Device) {
  const told = new Map<number, string>();
  return () => {
    const boxes = screen.all().map((node) => [node, screen.boxOf(node)] as const);
    for (const [node, box] of boxes) {
      if (!box) continue;
      const { x, y, width, height } = box;
      const isNew = !told.has(node.tag);
      const place = [x, y, width, height].join();
      const isMoved = told.get(node.tag) !== place;
      told.set(node.tag, place);
      if (isMoved && node.props.onLayout) send(node, 'topLayout', { layout: { x, y, width, height } });
      if (isMoved && node.viewName === 'RNCSafeAreaProvider') {
        send(node, 'topInsetsChange', { insets, frame: { x, y, width, height } });
      }
      const first = atFirst[node.viewName];
      if (isNew && first) send(node, first);
    }
  };
}
