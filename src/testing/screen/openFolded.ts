import { isControl, isShown, nameOf } from './hands/controls';
import type { ViewNode } from './nodes';
import type { Screen } from './Screen';
import type { RunningApp } from './startApp';

const isClosed = (screen: Screen, node: ViewNode) =>
  isControl(screen, node) &&
  screen.propsOf(node).accessibilityState?.expanded === false &&
  isShown(screen, node);

/**
 * Unfolds the sections of the screen that is shown, and opens its menus and pickers one after another. The rows of a
 * list have menus of the same name, of which one will do. `look` is called whenever there is something new.
 */
export async function openFolded({ screen, user }: RunningApp, look: () => void): Promise<void> {
  const opened = new Set<string>();
  const next = () => screen.all().find((node) => isClosed(screen, node) && !opened.has(nameOf(screen, node)));
  let hasUnfolded = false;
  for (let node = next(); node; node = next()) {
    opened.add(nameOf(screen, node));
    await user.press(node);
    if (screen.modal()) {
      look();
      await user.goBack();
    } else hasUnfolded = true;
  }
  if (hasUnfolded) look();
}
