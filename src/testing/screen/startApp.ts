import type { TestHook } from '@/start/testHook';
import { Phone } from '../phone/Phone';
import { TestServer } from '../server/TestServer';
import type { Device } from './hands/Device';
import { scrollTo } from './hands/scrolling';
import { User } from './hands/User';
import { loadLayOut } from './layout/layOut';
import { createAnimations } from './native/animations';
import { Clock } from './native/Clock';
import { expoModules } from './native/expoModules';
import { dimensions, reactModules } from './native/reactModules';
import { createRenderer } from './native/renderer';
import { runBundle } from './native/runBundle';
import { Screen } from './Screen';
import { createViewEvents } from './viewEvents';

export interface PhoneOptions {
  readonly width: number;
  readonly height: number;
  readonly fontScale: number;
  readonly locale: string;
  readonly isDark: boolean;
}

/** Where `scripts/lib/phone.mjs` puts the exported app. */
const folder = 'dist/phone/app';

/** Tablets begin at this width of their shorter side. */
const tabletWidth = 600;
const timeToStart = 3000;
const timeToTurn = 1000;

/**
 * Starts the exported Android app, with React Native's own JavaScript. Only what lies below is made up: the native
 * modules, and the screen, which is laid out with the phone's own layout engine. The app reaches a local server in
 * the same process. It takes over the globals, so each phone needs a process of its own.
 */
export async function startApp({ width, height, fontScale, locale, isDark }: PhoneOptions) {
  const clock = new Clock();
  const screen = new Screen({ width, height, fontScale }, await loadLayOut());
  const server = new TestServer();

  let isDrawing = false;
  function drawSoon(): void {
    if (isDrawing) return;
    isDrawing = true;
    clock.nextFrame(() => {
      isDrawing = false;
      user.keyboard.hideWithoutInput();
      tellViews();
    });
  }
  const renderer = createRenderer({
    screen,
    clock,
    onChange: drawSoon,
    commands: {
      focus: (node) => user.keyboard.focus(node),
      blur: (node) => user.keyboard.blur(node),
      scrollTo: (node, [x, y]: [number, number]) => scrollTo(device, node, { x, y }),
      scrollToEnd: (node) => scrollTo(device, node, { x: Infinity, y: Infinity }),
      setTextAndSelection: (node, [, text]: [number, string | null]) => {
        if (text !== null) renderer.change(node, { text });
      },
    },
  });
  const device: Device = {
    screen,
    clock,
    send: renderer.send,
    change: renderer.change,
    emit: (event, details) => app.call('RCTDeviceEventEmitter', 'emit', event, details),
  };
  const user = new User(device);
  const tellViews = createViewEvents(device);

  const app = runBundle({
    folder,
    clock,
    renderer,
    fetch: (url, init) => clock.hold(server.network.fetch(url, init)),
    modules: {
      ...reactModules({
        clock,
        renderer,
        animations: createAnimations(clock, (tag, props) => renderer.change({ tag }, props)),
        window: screen.window,
        isDark,
      }),
      ...(await expoModules({
        phone: new Phone(),
        folder,
        locale,
        isTablet: Math.min(width, height) >= tabletWidth,
      })),
    },
  });
  app.call('AppRegistry', 'runApplication', 'Brelvio', { rootTag: 1, initialProps: {} });
  await clock.wait(timeToStart);

  return {
    screen,
    user,
    server,
    /** What the app threw and didn't catch. */
    crashes: app.crashes,
    /** The warnings and errors that it wrote. */
    log: app.log,
    /** Its state and its navigation. */
    hook: (globalThis as unknown as { brelvio: TestHook }).brelvio,
    wait: (milliseconds: number) => clock.wait(milliseconds),
    /** Gives the window another size, as after a turn or in a split screen. */
    async resize(newWidth: number, newHeight: number) {
      screen.resize(newWidth, newHeight);
      device.emit('didUpdateDimensions', dimensions(screen.window));
      drawSoon();
      await clock.wait(timeToTurn);
    },
  };
}

export type RunningApp = Awaited<ReturnType<typeof startApp>>;
