import { format } from 'node:util';
import type * as Navigation from '@/core/navigation/rootNavigation';
import { navigators } from '@/core/navigation/screens';
import { launch, type RunningApp } from '@/testing/phone/launch';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';
import { Phone } from '@/testing/phone/Phone';
import { type RoutePath, routesWithin, routeTo } from '@/testing/routes';

// Only a developer's build has every route. It asks for the second agreement, so that a user can know the first.
jest.mock('@/core/config/buildValues', () => ({
  ...jest.requireActual('@/core/config/buildValues'),
  environment: { BRV_APPLE_PACKAGE_NAME: 'org.brelvio.diary.dev', BRV_EULA_VERSION: '2' },
}));

/** Each as "navigator/route". */
const visited = new Set<string>();
let faults: string[];
let place: string;

beforeEach(() => {
  faults = [];
  place = 'the start';
  for (const level of ['warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation((...parts) => faults.push(`${place}: ${format(...parts)}`));
  }
});

/** Opens a route from the first screen, then all routes within it. It asks the navigators, so that none is missed. */
async function visit(app: RunningApp, path: RoutePath = []): Promise<void> {
  const { rootNavigation } = jest.requireActual<typeof Navigation>('@/core/navigation/rootNavigation');
  if (path.length > 0) {
    place = path.join('/');
    await app.act(async () => rootNavigation.reset({ routes: [] }));
    const { name, params } = routeTo(path);
    await app.act(async () => rootNavigation.navigate(name, params));
    visited.add(['root', ...path].slice(-2).join('/'));
  }
  const inner = routesWithin(rootNavigation, path);
  if (!inner) faults.push(`${place}: did not open`);
  await app.wait(1000);
  // The error page takes the navigator with it.
  if (!rootNavigation.state()) throw new Error(`${place} shows the error page:\n${faults.join('\n')}`);
  for (const name of inner ?? []) await visit(app, [...path, name]);
}

test('every route opens without a warning, before and after onboarding, with and without an account', async () => {
  const newcomer = await launch(new Phone());
  // Who has accepted an earlier agreement gets one screen more.
  const store = await newcomer.getStore();
  await newcomer.act(async () =>
    store.dispatch({ type: 'APP_UPDATE_SETTINGS', payload: { eulaAccepted: 1 } }),
  );
  await visit(newcomer);

  const withoutAccount = await launch(new Phone());
  await withoutAccount.passOnboarding();
  await visit(withoutAccount);

  const { app } = await launchSignedIn();
  await app.press(/Add pain record/i);
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  await visit(app);

  // The server knows no such reports, and its refusal is reported. The forced log-in leaves who has no account, and
  // a new condition begins with the search.
  const expected =
    /^common\/downloadReport(Old)?: .* code 1021,|^errors: did not open|^common\/addPainCondition: did not open/;
  expect(faults.filter((fault) => !expected.test(fault))).toEqual([]);
  const all = Object.entries(navigators).flatMap(([name, routes]) =>
    routes.map((route) => `${name}/${route}`),
  );
  expect([...all, 'intro/introEula'].filter((route) => !visited.has(route))).toEqual([]);
});
