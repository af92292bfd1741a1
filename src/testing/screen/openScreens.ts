import { type RoutePath, routesWithin, routeTo } from '../routes';
import { isControl } from './hands/controls';
import type { RunningApp } from './startApp';

const timeToOpen = 1000;

/** Some questions can't be left, only answered. Their last button is the one that does nothing. */
async function closeModals({ screen, user }: RunningApp): Promise<void> {
  for (let tries = 0; screen.modal(); tries++) {
    if (tries === 5) throw new Error(`This doesn't close: ${screen.textOf(screen.modal()!)}`);
    await user.goBack();
    const button = screen.all(screen.modal()).findLast((node) => isControl(screen, node));
    if (screen.modal() && button) await user.press(button);
  }
}

/** Opens a screen, and tells the routes within it, or nothing if it didn't stay open. */
export async function openScreen(app: RunningApp, path: RoutePath): Promise<string[] | undefined> {
  const { hook, wait, log } = app;
  await closeModals(app);
  hook.navigation.reset({ routes: [routeTo(path)] });
  await wait(timeToOpen);
  // The error page takes the navigation with it.
  if (!hook.navigation.state()) throw new Error(`${path.join('/')} shows the error page\n${log.join('\n')}`);
  return routesWithin(hook.navigation, path);
}

/** Opens every screen that its user can open, one after another. It asks the navigators, so that none is missed. */
export async function openAllScreens(
  app: RunningApp,
  look: (path: RoutePath) => unknown,
  path: RoutePath = [],
): Promise<void> {
  // Some leave by themselves: they only do something, or miss what they would show.
  const inner =
    (path.length > 0 ? await openScreen(app, path) : routesWithin(app.hook.navigation, path)) ?? [];
  if (inner.length === 0) await look(path);
  for (const name of inner) await openAllScreens(app, look, [...path, name]);
}
