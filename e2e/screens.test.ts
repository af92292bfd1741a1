import type { Page } from 'playwright-core';
import { lightPalette } from '../src/shared/components/theme/palettes';
import { routeTo } from '../src/testing/routes';
import { ibuprofen, serverEntry } from '../src/testing/server/exampleAccount';
import { seriousFindings, withoutAccepted } from './support/accessibility';
import { syncEnded } from './support/account';
import { newDevice, openApp, touchable } from './support/app';
import { server } from './support/server';

type Stack = 'auth' | 'tab' | 'common' | 'anytime';

/** The gallery has its own tests, two routes only raise an alert, and the menu is opened over a screen. */
const leftOut = ['components', 'contactUs', 'logout', 'menu', 'menuTab'];

async function open(page: Page, stack: Stack, screen: string): Promise<void> {
  const path = stack === 'tab' ? ['home', stack, screen] : [stack, screen];
  await page.evaluate((route) => brelvio.navigation.reset({ routes: [route] }), routeTo(path));
  await touchable(page);
}

/** The routes of the innermost navigator that is shown. */
function routesShown(): string[] {
  let state = brelvio.navigation.state()!;
  while (state.routes[state.index]?.state) state = state.routes[state.index]!.state as typeof state;
  return state.routeNames;
}

/** The texts that reach beyond the window's sides, unless they lie in a row that scrolls. */
function textsBeyondTheSides(): string[] {
  const scrolls = (element: Element | null): boolean =>
    element !== null && (getComputedStyle(element).overflowX === 'auto' || scrolls(element.parentElement));
  return [...document.querySelectorAll('#root [dir="auto"]')]
    .filter((text) => {
      const { left, right } = text.getBoundingClientRect();
      return (left < -1 || right > innerWidth + 1) && !scrolls(text);
    })
    .map((text) => `beyond the side: ${text.textContent}`);
}

const seen = new Set(leftOut);

async function faultsOfShown(page: Page, screen: string): Promise<string[]> {
  const findings = withoutAccepted(await seriousFindings(page), lightPalette);
  const faults = new Set([...findings, ...(await page.evaluate(textsBeyondTheSides))]);
  return [...faults].map((fault) => `${screen}: ${fault}`);
}

async function faultsIn(page: Page, stack: Stack, first: string): Promise<string[]> {
  await open(page, stack, first);
  const routes = await page.evaluate(routesShown);
  expect(routes).toContain(first);
  const faults: string[] = [];
  for (const screen of routes.filter((route) => !seen.has(route))) {
    seen.add(screen);
    await open(page, stack, screen);
    faults.push(...(await faultsOfShown(page, screen)));
  }
  return faults;
}

test('the screens fit a narrow phone in Russian, and shut nobody out', async () => {
  const account = await server.createAccount('patient@clinic.example');
  await account.call('syncAddMedicationPost', ibuprofen);
  const timing = Date.now() - 2 * 86_400_000;
  const entry = { timing, time_offset: 0, severity: 10, location: ['Shoulder (Right)'] };
  await account.call('syncCreateRecordsPost', { params: [serverEntry(entry, { created: timing })] });

  const page = await openApp(await newDevice({ viewport: { width: 320, height: 1000 }, locale: 'ru-RU' }));
  // The check keeps the page busy, and on a busy machine for long.
  page.setDefaultTimeout(30_000);
  const faults: string[] = [];
  for (const name of ['Сделать первую запись', 'К следующему вопросу', 'Начнём!']) {
    const next = page.getByRole('button', { name });
    await next.waitFor();
    await touchable(page);
    faults.push(...(await faultsOfShown(page, name)));
    await next.press('Enter');
  }
  await page.getByRole('tablist').waitFor();
  faults.push(...(await faultsIn(page, 'auth', 'login')));

  await page.evaluate(
    (user) => brelvio.store.dispatch({ type: 'LOGIN_SUCCESS', payload: user, isNewUser: false }),
    await server.logIn(account),
  );
  await open(page, 'tab', 'main');
  await page.waitForFunction(() => brelvio.store.getState().records.list.length > 0);
  await syncEnded(page);
  await page.evaluate(() => brelvio.store.dispatch({ type: 'PAIN_GUIDE_INTRODUCED' }));
  faults.push(...(await faultsIn(page, 'tab', 'main')));
  await page.getByRole('tab', { name: 'Меню' }).click();
  await touchable(page);
  faults.push(...(await faultsOfShown(page, 'menu')));
  faults.push(...(await faultsIn(page, 'common', 'settings')));
  faults.push(...(await faultsIn(page, 'anytime', 'faq')));
  expect(faults).toEqual([]);
}, 240_000);
