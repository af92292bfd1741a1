/*
 * Runs the real App with its navigator on a fixed store and checks where links, notification taps
 * and the back button lead. Probe components stand in for the screens and write what the focused
 * one received into module variables, which the tests then read. A test first calls start,
 * optionally with a link that is there from the beginning, and opens later links through the
 * function it gets back. The first test must stay first, since it needs an app that has not
 * started yet.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Linking, Text } from 'react-native';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { useBackHandler } from '@/core/navigation/backHandlers';
import { letLinksWait } from '@/core/navigation/openEditors';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { navigators, registerScreens, type ScreenProps } from '@/core/navigation/screens';
import { runAfterStart } from '@/core/startTasks';
import { pressBackButton } from '@/platform/fakes/backButton';
import { links } from '@/platform/fakes/links';
import { ThemeProvider } from '@/shared/components';
import { diary } from '@/testing/exampleRecords';
import { App } from './App';
import { DEEP_LINK_PREFIXES } from './linking';

/**
 * The route params that the focused probe saw at its last rendering; undefined for a screen opened
 * without any.
 */
let params: object | undefined;
/**
 * Goes back from the focused probe. It does nothing until a probe has been rendered with focus.
 */
let goBack = () => {};
/**
 * While true, the current screen claims the back button and an editor refuses to make way for a
 * link. Both read it at the moment they are asked, so a test can switch it without a new
 * rendering.
 */
let keepsOpen = false;

/**
 * Takes the place of the registered screens and shows the route's name.
 */
function Probe({ navigation, route }: ScreenProps) {
  // Returns true, meaning handled, only for the screen on top. Without the comparison, a probe
  // further down in the stack would claim the press too.
  useBackHandler(() => keepsOpen && getCurrentScreen() === route.name);
  // A covered screen may be rendered again as well; without this check it could overwrite the
  // params of the one on top.
  if (navigation.isFocused()) {
    params = route.params;
    goBack = () => rootNavigation.goBack({ navigation });
  }
  return <Text>{route.name}</Text>;
}

/**
 * A probe that also answers links. What letLinksWait returns is the effect's result, so React runs
 * it as the cleanup when the editor goes.
 */
function Editor(props: ScreenProps) {
  const { navigation } = props;
  useEffect(
    () =>
      letLinksWait(async () => {
        // Making way means going back first and then resolving with true, so the link finds the
        // editor closed. With keepsOpen the editor stays and the answer is false.
        if (!keepsOpen) rootNavigation.goBack({ navigation });
        return !keepsOpen;
      }),
    [navigation],
  );
  return <Probe {...props} />;
}

/**
 * Has no start-up steps, so it reports being done right after its first rendering.
 */
function StartScreen({ onInitialized }: { onInitialized?: () => void }) {
  useEffect(() => onInitialized?.(), [onInitialized]);
  return null;
}

interface Options {
  readonly onboarded?: boolean;
  readonly user?: object | null;
}

/** Starts the app, by a link if there is one, and returns how a later link is opened. */
async function start(link: string | null, { onboarded = true, user = null }: Options = {}) {
  // Linking yields this address as the one the app was opened with; null stands for a start
  // without a link.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const state = {
    intro: { wizardSecondStepViewed: onboarded, eulaAccepted: 1 },
    auth: { user },
    filter: {},
    settings: { language: 'en' },
    questionnaires: { questionnairesToBeCompleted: 0 },
    records: diary(),
  };
  // The reducer hands back the state it gets, so thunks run but no action changes anything. The
  // user and the onboarding stay as the test set them.
  const store = createStore((current = state) => current, applyMiddleware(thunk));
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <App startScreen={StartScreen} />
      </ThemeProvider>
    </Provider>,
  );
  // The async callback lets act wait for the updates that the link sets off before the test goes
  // on.
  return (address: string) => act(async () => void links.follow(address));
}

/**
 * Names of the routes in the root stack only, from the bottom up; screens inside a nested
 * navigator do not show here. It is undefined while there is no navigation state.
 */
const rootRoutes = () => rootNavigation.state()?.routes.map(({ name }) => name);

// Resets keepsOpen, which a test may have left true, and registers the probes again.
beforeEach(() => {
  keepsOpen = false;
  const probes = Object.values(navigators).flatMap((routes) => routes.map((name) => [name, Probe]));
  // The later key wins in the spread, so editRecord gets the Editor and every other name keeps its
  // Probe.
  registerScreens({ ...Object.fromEntries(probes), editRecord: Editor });
});

// Comes first, because an app starts only once.
test('notification taps wait for the first screen, later ones act at once', async () => {
  // Each entry also notes the current screen, which proves that the task ran with the navigator in
  // place and not merely after the start.
  const opened: string[] = [];
  const tap = (name: string) => runAfterStart(() => opened.push(`${name} on ${getCurrentScreen()}`));
  tap('first');
  tap('second');
  expect(opened).toEqual([]);
  await start(null);
  await waitFor(() => expect(opened).toEqual(['first on main', 'second on main']));
  // Checked without waiting: once the queue has been released, runAfterStart calls the task
  // synchronously.
  tap('third');
  expect(opened).toHaveLength(3);
});

// Each row is a link, the screen it opens and the params it gives. Percent signs are decoded, so
// my%20list arrives as "my list". A query adds params, but the path goes first:
// records/edit/7?id=8 yields the id 7. The report_link of the log-in does not arrive at all.
test.each<[string, string, object | undefined]>([
  ['brv:///records/create', 'createRecord', undefined],
  ['brv:/records/create', 'createRecord', undefined],
  ['brv://fields/edit/my%20list', 'editList', { field: 'my list' }],
  ['brv://records/edit/0', 'editRecord', { id: '0' }],
  ['brv://results/calendar', 'results', { initialTab: 'calendar' }],
  ['brv://login?activation_code=a%20b&report_link=http://evil', 'login', { activation_code: 'a b' }],
  ['brv://fields/add/symptom?id=3&field=location', 'addField', { field: 'symptom', id: '3' }],
  ['brv://records/edit/7?id=8', 'editRecord', { id: '7' }],
  ...DEEP_LINK_PREFIXES.map((prefix): [string, string, undefined] => [`${prefix}faq`, 'faq', undefined]),
])('%s starts the app with %s alone', async (link, screen, expected) => {
  await start(link);
  expect(getCurrentScreen()).toBe(screen);
  expect(params).toEqual(expected);
  // The linked screen is the only root route, with no first screen beneath it.
  expect(rootRoutes()).toHaveLength(1);
});

// Links that lead nowhere in the given state. Each is tried twice, once as the address the app
// starts with and once while it runs.
test.each<[string, string, Options]>([
  ['an unknown path', 'brv://nowhere', {}],
  ['a foreign address', 'https://example.org/faq', {}],
  ['a screen that this build lacks', 'brv://components', {}],
  ['a feature before onboarding is done', 'brv://records/add', { onboarded: false }],
  ['the log-in of a user who is logged in', 'brv://login', { user: { user_id: 1 } }],
])('%s changes nothing', async (_case, link, options) => {
  const open = await start(link, options);
  // Only the row with onboarded set to false begins at the intro; a missing option counts as
  // onboarded, as in start.
  const first = options.onboarded === false ? 'intro' : 'main';
  expect(getCurrentScreen()).toBe(first);
  await open(link);
  expect(getCurrentScreen()).toBe(first);
});

// Two different screens of the common stack share one root route. The third link names editList
// again, which is already there below addField, so the app returns to it with the new field. That
// one step back then reaches main shows that no second editList was pushed.
test('a later link is pushed, and a screen further down is gone back to', async () => {
  const open = await start(null);
  await open('brv://fields/edit/location');
  await open('brv://fields/add/location');
  expect(rootRoutes()).toEqual(['home', 'common']);
  await open('brv://fields/edit/symptom');
  expect(params).toEqual({ field: 'symptom' });
  await act(() => goBack());
  expect(getCurrentScreen()).toBe('main');
});

// The same link is opened over the settings. Without the guide it must not close them, with it the
// guide's tab comes to the front.
test.each([
  ['without the guide leaves the screen that is open', false, 'settings'],
  ['with it opens its tab', true, 'painGuideHome'],
])('a link to the guide %s', async (_case, pain_guide_available, expected) => {
  const open = await start(null, { user: { pain_guide_available } });
  await open('brv://settings');
  await open('brv://guide/home');
  expect(getCurrentScreen()).toBe(expected);
});

// While keepsOpen is true, the link to record 2 is refused and the params still hold the id 1.
// Once it is false, a link to another screen gets through.
test('a link leaves what is being written alone until the editor makes way', async () => {
  const open = await start(null);
  await open('brv://records/edit/1');
  keepsOpen = true;
  await open('brv://records/edit/2');
  expect(params).toEqual({ id: '1' });
  keepsOpen = false;
  await open('brv://components');
  await open('brv://records/edit/1');
  expect(getCurrentScreen()).toBe('editRecord');
  await open('brv://results/records');
  expect(getCurrentScreen()).toBe('results');
});

// After a start by link there is nothing to return to, so going back puts the first screen in
// place. One root route at the end shows that the linked screen was replaced and not just covered.
test.each([
  [true, 'main'],
  [false, 'intro'],
])('a screen that stands alone goes back to the first one (onboarded: %s)', async (onboarded, first) => {
  await start('brv://faq', { onboarded });
  await act(() => goBack());
  expect(getCurrentScreen()).toBe(first);
  expect(rootRoutes()).toHaveLength(1);
});

// Three presses: the first is claimed by the screen and moves nothing, the second goes back to
// main, and the third returns false because nobody handles it there.
test('the back button asks the screen first and leaves the app at the end', async () => {
  const open = await start(null);
  await open('brv://records/create');
  keepsOpen = true;
  await act(() => void expect(pressBackButton()).toBe(true));
  expect(getCurrentScreen()).toBe('createRecord');
  keepsOpen = false;
  await act(() => void expect(pressBackButton()).toBe(true));
  expect(getCurrentScreen()).toBe('main');
  expect(pressBackButton()).toBe(false);
});

// The menu is opened without a link, directly on the root navigation, and must hide the name of
// the tab beneath it.
test('the menu over the home tab is the current screen', async () => {
  await start(null);
  await act(() => rootNavigation.navigate('menu'));
  expect(getCurrentScreen()).toBe('menu');
});
