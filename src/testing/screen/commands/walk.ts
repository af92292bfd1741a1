import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { findFaults } from '../faults/findFaults';
import { isShown } from '../hands/controls';
import type { RunningApp } from '../startApp';

const AsyncFunction = (async () => {}).constructor as new (
  ...parts: string[]
) => (...values: unknown[]) => Promise<unknown>;

/**
 * Lets the app be used by hand: each piece of JavaScript that is sent to the printed address does something to the
 * phone, and its result comes back. Only this computer can reach it.
 */
export async function walk(
  app: RunningApp,
  picture: (name: string) => void,
  print: (text: string) => void,
): Promise<void> {
  const { screen, user } = app;
  /** The names that the sent code can use. */
  const scope = {
    app,
    user,
    tap: user.tap.bind(user),
    type: user.keyboard.type.bind(user.keyboard),
    back: user.goBack.bind(user),
    wait: app.wait,
    picture,
    faults: () => findFaults(screen),
    texts: () =>
      screen
        .all()
        .filter((node) => node.viewName === 'RCTText' && isShown(screen, node))
        .map((node) => screen.textOf(node)),
  };
  const server = createServer(async (request, response) => {
    try {
      const run = new AsyncFunction(...Object.keys(scope), await text(request));
      response.end(`${JSON.stringify(await run(...Object.values(scope)), null, 1) ?? 'done'}\n`);
    } catch (error) {
      response.end(`${(error as Error).stack}\n`);
    }
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const { port } = server.address() as AddressInfo;
  print(`curl 127.0.0.1:${port} --data 'await tap(/Menu/); picture("menu"); return texts()'`);
}
