import { readdirSync } from 'node:fs';
import path from 'node:path';
import type * as Testing from '@testing-library/react-native/pure';
import type * as React from 'react';
import type * as ReactNative from 'react-native';
import type * as Stores from '@/core/store/getStore';
import type { KotlinFake, Phone } from './Phone';

const folder = path.join(__dirname, 'kotlin');
const fakes = readdirSync(folder).map(
  (file) => jest.requireActual<{ fake: KotlinFake }>(path.join(folder, file)).fake,
);

/** In the test's own time, which passes only while it waits. */
const patience = { timeout: 10_000 };

type Lookup = Record<string, (name: string) => unknown>;

/** Puts our modules before those of the preset, for Expo and for React Native alike. */
function install(modules: ReturnType<KotlinFake>): void {
  const lookups: [Lookup, string[]][] = [
    [jest.requireMock('expo-modules-core'), ['requireNativeModule', 'requireOptionalNativeModule']],
    [jest.requireActual('react-native/Libraries/TurboModule/TurboModuleRegistry'), ['get', 'getEnforcing']],
  ];
  for (const [lookup, functions] of lookups) {
    for (const name of functions) {
      const usual = lookup[name]!;
      lookup[name] = (module) => (module in modules ? modules[module] : usual(module));
    }
  }
  // Without these commands, pressing anything with a ripple throws.
  const view = jest.requireMock('react-native/Libraries/Components/View/ViewNativeComponent');
  view.Commands ??= { hotspotUpdate() {}, setPressed() {} };
}

let kill = async () => {};

afterEach(() => kill());

/**
 * Kills the app if it runs, and starts it as a new process: every module anew, only the phone stays. For a background
 * task Android starts it without a screen.
 */
export async function launch(phone: Phone, { hasScreen = true } = {}) {
  // The phone's clock goes on; clearing the timers and loading the testing library would each put it back.
  const now = Date.now();
  await kill();
  jest.resetModules();
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  install(Object.assign({}, ...fakes.map((fake) => fake(phone))));

  /* eslint-disable @typescript-eslint/no-require-imports -- each launch needs the modules of its own process */
  const { createElement, Fragment }: typeof React = require('react');
  const {
    AppRegistry,
    AppState,
    BackHandler,
    DeviceEventEmitter,
  }: typeof ReactNative = require('react-native');
  const { act, fireEvent, render }: typeof Testing = require('@testing-library/react-native/pure');
  jest.setSystemTime(now);
  const register = jest.spyOn(AppRegistry, 'registerComponent').mockImplementation((name) => name);
  jest.spyOn(BackHandler, 'exitApp').mockImplementation(phone.noting('exitApp'));
  // The preset's app state never changes.
  DeviceEventEmitter.addListener('appStateDidChange', ({ app_state }) => (AppState.currentState = app_state));
  jest
    .spyOn(AppState, 'addEventListener')
    .mockImplementation((_type, listener) =>
      DeviceEventEmitter.addListener('appStateDidChange', ({ app_state }) => listener(app_state)),
    );
  require('../../../index');
  const { getStore }: typeof Stores = require('@/core/store/getStore');
  /* eslint-enable @typescript-eslint/no-require-imports */

  const [, root] = register.mock.calls.find(([name]) => name === 'Brelvio')!;
  if (!hasScreen) AppState.currentState = 'background';
  const screen = await render(createElement(hasScreen ? root() : Fragment));
  kill = async () => {
    kill = async () => {};
    await screen.unmount();
    jest.clearAllTimers();
  };

  const emit = (event: string, details?: object) => act(async () => DeviceEventEmitter.emit(event, details));
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  /** Presses the topmost control of that name, once there is one. */
  const press = async (name: string | RegExp, role = 'button') => {
    const controls = await screen.findAllByRole(role, { name }, patience);
    await fireEvent.press(controls.at(-1)!);
  };
  // Each step of the start waits for the one before it to be drawn.
  const start = async () => {
    for (let step = 0; step < 12; step++) await wait(100);
  };
  await start();
  return {
    screen,
    act,
    fireEvent,
    wait,
    getStore,
    /** Sends an event of the system, such as "keyboardDidShow". */
    emit,
    /** Android closes the activity and opens a new one. The process lives on, and gets events meanwhile. */
    async reopen(meanwhile: () => Promise<unknown>) {
      await screen.rerender(createElement(Fragment));
      await meanwhile();
      await screen.rerender(createElement(root()));
      await start();
    },
    pressBack: () => emit('hardwareBackPress'),
    /** Waits for a text to show. */
    see: (text: string | RegExp) => screen.findAllByText(text, {}, patience),
    press,
    /** Leads from the welcome to the home screen, with nothing ticked on the way. */
    async passOnboarding() {
      await press(/Add your first pain record/i);
      await press(/Continue to next question/);
      await press(/Let's get started/);
    },
  };
}

export type RunningApp = Awaited<ReturnType<typeof launch>>;
