/*
 * Builds the table of native modules that React Native's JavaScript finds by name. Most entries
 * come from `native`, which lays a few real answers over a proxy, so a function that nobody wrote
 * still exists and resolves to nothing. Modules with real work pass it on: animations to
 * `animations`, measuring to the renderer and idle callbacks to the clock. `dimensions` is also
 * used apart from the table, to tell a running app the new sizes after a resize.
 */
import { pixelsPerPoint, type Window } from '../layout/layOut';
import type { createAnimations } from './animations';
import type { Clock } from './Clock';
import type { Renderer } from './renderer';

interface Options {
  readonly clock: Clock;
  readonly renderer: Renderer;
  readonly animations: ReturnType<typeof createAnimations>;
  readonly window: Window;
  readonly isDark: boolean;
}

/** Both sizes in real pixels, as the system tells them. */
export function dimensions({ width, height, fontScale }: Window) {
  // Window and screen share this one object, so the app sees no difference between them. The width
  // and height of `Window` are in points and become pixels here, and 160 is Android's density at
  // one pixel per point.
  const size = {
    width: width * pixelsPerPoint,
    height: height * pixelsPerPoint,
    scale: pixelsPerPoint,
    fontScale,
    densityDpi: 160 * pixelsPerPoint,
  };
  return { windowPhysicalPixels: size, screenPhysicalPixels: size };
}

/** These have to be there, and nothing here needs their work: each call of theirs answers with nothing. */
const idle = [
  'DeviceEventManager',
  'ExceptionsManager',
  'FileReaderModule',
  'HeadlessJsTaskSupport',
  'ImageLoader',
  'KeyboardObserver',
  'Networking',
  'RNSModule',
  'ShareModule',
  'SoundManager',
  'WebSocketModule',
];

/** A native module whose other functions do nothing. */
function native(own: object = {}): object {
  // `own` comes last, so that a module can replace these defaults, as `withConstants` does with
  // `getConstants`.
  const known = { getConstants: () => ({}), addListener() {}, removeListeners() {}, ...own };
  // A name that isn't in `known` gives a new async function at each access, so two reads of it
  // aren't equal. Symbols give undefined.
  return new Proxy(known, {
    // Without a `then`, so that nobody takes the module for a promise.
    get: (functions, name) =>
      Reflect.get(functions, name) ??
      (typeof name === 'symbol' || name === 'then' ? undefined : async () => undefined),
  });
}
const withConstants = (constants: object) => native({ getConstants: () => constants });

/** React Native's own native modules. */
export function reactModules({ clock, renderer, animations, window, isDark }: Options) {
  // These questions are answered through a callback, not a promise, so the default async function
  // would leave the asker waiting for ever.
  const no = (tell: (answer: boolean) => void) => tell(false);
  return {
    ...Object.fromEntries(idle.map((name) => [name, native()])),
    AccessibilityInfo: native({
      isReduceMotionEnabled: no,
      isTouchExplorationEnabled: no,
      isAccessibilityServiceEnabled: no,
      isHighTextContrastEnabled: no,
      isInvertColorsEnabled: no,
      isGrayscaleEnabled: no,
    }),
    Appearance: native({ getColorScheme: () => (isDark ? 'dark' : 'light') }),
    AppState: native({
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    }),
    BlobModule: withConstants({ BLOB_URI_SCHEME: 'content' }),
    DeviceInfo: withConstants({ isEdgeToEdge: true, Dimensions: dimensions(window) }),
    I18nManager: withConstants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
    IntentAndroid: native({ getInitialURL: async () => null, canOpenURL: async () => true }),
    NativeAnimatedModule: {
      // This is a plain object without the proxy of `native`, so a function has to stand here or
      // in `animations` to exist. `animations` is spread last and wins over an empty function of
      // the same name.
      startOperationBatch() {},
      finishOperationBatch() {},
      addListener() {},
      removeListeners() {},
      restoreDefaultValues() {},
      addAnimatedEventToView() {},
      removeAnimatedEventFromView() {},
      flattenAnimatedNodeOffset() {},
      extractAnimatedNodeOffset() {},
      startListeningToAnimatedNodeValue() {},
      stopListeningToAnimatedNodeValue() {},
      connectAnimatedNodeToShadowNodeFamily() {},
      ...animations,
    },
    NativeDOMCxx: { ...renderer.measuring, isConnected: () => true, linkRootNode: () => null },
    NativeIdleCallbacksCxx: {
      // Returns what the clock's timer returns, which is what `cancelIdleCallback` hands to
      // `clock.clear`. Each run is told that 10 milliseconds are left.
      requestIdleCallback: (run: (deadline: object) => void) =>
        clock.setTimeout(() => run({ didTimeout: false, timeRemaining: () => 10 })),
      cancelIdleCallback: clock.clear,
    },
    NativeMicrotasksCxx: { queueMicrotask },
    // Every flag has its usual value.
    NativeReactNativeFeatureFlagsCxx: {},
    PlatformConstants: withConstants({
      isTesting: false,
      Version: 36,
      Release: '16',
      Brand: 'Maker',
      Model: 'Model',
      uiMode: 'normal',
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    }),
    SourceCode: withConstants({ scriptURL: 'file:///android_asset/index.android.bundle' }),
    StatusBarManager: withConstants({ HEIGHT: 28 }),
  };
}
