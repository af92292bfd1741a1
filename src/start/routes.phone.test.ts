import type * as Navigation from '@/core/navigation/rootNavigation';
import type * as Routes from '@/core/navigation/screens';
import { launch, type RunningApp } from '@/testing/phone/launch';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';
import { Phone } from '@/testing/phone/Phone';

/** What the screens that show one thing need to stay open. */
const paramsOf: { readonly [Name in Routes.RouteName]?: object } = {
  addField: { field: 'location' },
  editList: { field: 'location' },
  painGuideContent: { id: '1' },
  painGuideProgram: { program_id: '1' },
  downloadReport: { report_uuid: 'unknown' },
  downloadReportOld: { userId: '1', report_oldid: '1' },
};

/** Opens each route from the home screen, and returns those that never showed or ended in the error boundary. */
async function failingRoutes(
  app: RunningApp,
  stacks: readonly ('tab' | 'common' | 'auth' | 'errors' | 'anytime')[],
) {
  const { rootNavigation, getCurrentScreen } = jest.requireActual<typeof Navigation>(
    '@/core/navigation/rootNavigation',
  );
  const { routesOf } = jest.requireActual<typeof Routes>('@/core/navigation/screens');
  const failing: string[] = [];
  for (const stack of stacks) {
    for (const screen of routesOf(stack)) {
      const params = { screen, params: paramsOf[screen] } as never;
      await app.act(async () =>
        stack === 'tab'
          ? rootNavigation.navigate('home', { screen: 'tab', params })
          : rootNavigation.navigate(stack, params),
      );
      const opened = getCurrentScreen();
      await app.wait(1000);
      // The error boundary takes the navigator with it.
      if (opened !== screen || !rootNavigation.state()) failing.push(`${stack}/${screen}`);
      await app.act(async () => rootNavigation.reset({ routes: [{ name: 'home' }] }));
    }
  }
  return failing;
}

test('every route opens for a user with an account', async () => {
  const { app } = await launchSignedIn();
  expect(await failingRoutes(app, ['tab', 'common', 'errors', 'anytime'])).toEqual([]);
}, 180_000);

test('the routes for getting an account open without one', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  expect(await failingRoutes(app, ['auth'])).toEqual([]);
});
