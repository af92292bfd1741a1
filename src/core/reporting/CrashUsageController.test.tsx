import { act, render } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { getAnalytics } from './analytics';
import { crashReporter } from './crashReporter';
import { CrashUsageController } from './CrashUsageController';
import { performanceMonitor } from './performanceMonitor';
import { trackSyncPress } from './tracking';

/**
 * `getAnalytics` returns the same object every time, so this spy also sees the calls made inside
 * the tracking module.
 */
const logEvent = jest.spyOn(getAnalytics(), 'logEvent').mockImplementation();
const start = jest.spyOn(crashReporter, 'start');
const setUser = jest.spyOn(crashReporter, 'setUser');
const startMonitor = jest.spyOn(performanceMonitor, 'start').mockImplementation();

beforeEach(() => jest.clearAllMocks());

interface State {
  settings: { report_usage?: boolean; report_crash?: boolean };
  auth: { user: { user_id: number } | null };
}

async function startApp(initial: State) {
  // An action that carries a state replaces everything; Redux's own first action carries none, so
  // the store begins with `initial`.
  const store = createStore(
    (state: State = initial, action: { type: string; state?: State }) => action.state ?? state,
  );
  // A layout effect runs once the whole tree has been constructed, so this event comes after the
  // controller's constructor although the component stands before it. Were the settings applied on
  // mounting, this sibling's effect would run first and its event would be dropped.
  const StartUpSteps = () => {
    useLayoutEffect(trackSyncPress, []);
    return null;
  };
  await render(
    <Provider store={store}>
      <StartUpSteps />
      <CrashUsageController />
    </Provider>,
  );
  return (state: State) => act(async () => void store.dispatch({ type: 'CHANGE', state }));
}

// Absent settings count as allowed. Events need both permissions, the monitor only `report_usage`:
// with usage allowed and crashes refused, no event is logged but the monitor starts once.
test.each([
  [{}, 1, 'production', 1],
  [{ report_usage: true, report_crash: false }, 0, 'off', 1],
  [{ report_usage: false, report_crash: true }, 0, 'production', 0],
])('the start-up steps already follow %j', async (settings, events, releaseStage, monitors) => {
  await startApp({ settings, auth: { user: null } });
  expect(logEvent).toHaveBeenCalledTimes(events);
  expect(start).toHaveBeenLastCalledWith(expect.objectContaining({ releaseStage }));
  expect(startMonitor).toHaveBeenCalledTimes(monitors);
});

test('reports carry the id of the signed-in user and nobody after the logout', async () => {
  const change = await startApp({ settings: {}, auth: { user: { user_id: 7 } } });
  expect(setUser).toHaveBeenLastCalledWith({ id: '7', name: 'someusername', email: 'someemail' });
  await change({ settings: {}, auth: { user: null } });
  expect(setUser).toHaveBeenLastCalledWith(null);
});

test('a setting changed later applies at once', async () => {
  const change = await startApp({ settings: {}, auth: { user: null } });
  await change({ settings: { report_usage: false }, auth: { user: null } });
  // Starting the app has already logged one event, which must not count here.
  logEvent.mockClear();
  trackSyncPress();
  expect(logEvent).not.toHaveBeenCalled();
});
