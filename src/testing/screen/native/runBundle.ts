import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import type { Fetch } from '@/core/server/client';
import type { Clock } from './Clock';
import { expoCore } from './expoCore';
import type { Renderer } from './renderer';
import { createScheduler } from './scheduler';

interface Options {
  /** Where the exported app lies. */
  readonly folder: string;
  readonly clock: Clock;
  readonly renderer: Renderer;
  readonly modules: Readonly<Record<string, object | null>>;
  readonly fetch: Fetch;
}

type Callable = Readonly<Record<string, (...values: unknown[]) => void>>;

/** What the bundle replaces with its own, and the local server needs whole. */
const webGlobals = [
  'AbortController',
  'AbortSignal',
  'Blob',
  'Headers',
  'ReadableStream',
  'Request',
  'Response',
  'TextDecoder',
  'TextEncoder',
  'TransformStream',
  'WritableStream',
];

/** The levels at which React Native writes to the phone's log. */
const warning = 2;

/** Runs the app's bundle among the globals that it meets on a phone. */
export function runBundle({ folder, clock, renderer, modules, fetch }: Options) {
  const crashes: string[] = [];
  const log: string[] = [];
  const callable: Record<string, () => Callable> = {};
  const find = (name: string) => modules[name] ?? null;
  const web = Object.fromEntries(webGlobals.map((name) => [name, Reflect.get(globalThis, name)]));

  Object.assign(globalThis, {
    Date: clock.date(),
    setTimeout: clock.setTimeout,
    setInterval: clock.setInterval,
    clearTimeout: clock.clear,
    clearInterval: clock.clear,
    requestAnimationFrame: clock.nextFrame,
    cancelAnimationFrame: clock.clear,
    HermesInternal: { hasPromise: () => true, useEngineQueue: () => true },
    // React Native then makes its own from the next line. By the computer's time, a touch long after a scroll would
    // still seem to stop it.
    performance: undefined,
    nativePerformanceNow: clock.sinceStart,
    nativeRuntimeScheduler: createScheduler(clock),
    nativeFabricUIManager: renderer.fabric,
    nativeLoggingHook(message: string, level: number) {
      if (level >= warning) log.push(message);
    },
    nativeModuleProxy: new Proxy({}, { get: (_modules, name: string) => find(name) }),
    __turboModuleProxy: find,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$isRuntimeReady: () => true,
    RN$registerCallableModule: (name: string, create: () => Callable) => (callable[name] = create),
    RN$registerExceptionListener() {},
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException: (error: Error) => crashes.push(error.stack ?? String(error)),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    expo: {
      ...expoCore,
      modules: new Proxy({}, { get: (_modules, name: string) => find(name) ?? undefined }),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });
  process.on('unhandledRejection', (reason: Error) => crashes.push(reason?.stack ?? String(reason)));

  const { fileMetadata } = JSON.parse(readFileSync(path.join(folder, 'metadata.json'), 'utf8'));
  const bundle = readFileSync(path.join(folder, fileMetadata.android.bundle), 'utf8');
  vm.runInThisContext(bundle, { filename: 'index.android.bundle' });
  Object.assign(globalThis, { ...web, fetch });

  return {
    crashes,
    log,
    /** Calls a function of the app as native code does. */
    call: (module: string, name: string, ...values: unknown[]) => callable[module]!()[name]!(...values),
  };
}
