import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import type { TestHook } from '../../src/start/testHook';
import { connect } from './server';

declare global {
  /** The app's state, within `page.evaluate`. */
  var brelvio: TestHook;
}

const phone: BrowserContextOptions = { viewport: { width: 390, height: 780 }, hasTouch: true };
const tablet: BrowserContextOptions = { viewport: { width: 1024, height: 768 }, hasTouch: true };
export const devices = { phone, tablet };

let browser: Promise<Browser> | undefined;

afterAll(async () => {
  await (await browser)?.close();
  browser = undefined;
});

/** A new device with empty storage, on which notifications are allowed. Its pages share what they store. */
export async function newDevice(options: BrowserContextOptions = phone): Promise<BrowserContext> {
  // Starting a process for each chart takes seconds on a busy machine. The frames' sandbox holds without.
  const args = ['--disable-site-isolation-trials'];
  browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM,
    args,
    // Playwright switches off the cache for pages that were left. Users have it.
    ignoreDefaultArgs: ['--disable-back-forward-cache'],
  });
  const device = await (
    await browser
  ).newContext({
    locale: 'en-US',
    timezoneId: 'Europe/Berlin',
    permissions: ['notifications'],
    ...options,
  });
  await connect(device);
  return device;
}

/** Opens the developer build at a path and waits for its first screen. Anything it throws fails the test. */
export async function openApp(
  device: BrowserContext,
  path = '/',
  address = process.env.APP_ADDRESS,
): Promise<Page> {
  const page = await device.newPage();
  // Nothing takes this long unless it hangs, not even on a busy machine.
  page.setDefaultTimeout(30_000);
  page.on('pageerror', (error) => {
    throw error;
  });
  // Playwright's own way of waiting for a covered control scrolls the page to and fro.
  await page.addLocatorHandler(shieldOf(page), () => Promise.resolve());
  waitBeforePointing(page);
  await page.goto(`${address}${path}`);
  // An editor that was left open may stand above the home screen again.
  await page.locator('#root [role="heading"]:visible, #root h1:visible').first().waitFor();
  return page;
}

/** Takes an English-speaking new user from the welcome to the home screen, with nothing ticked on the way. */
export async function passOnboarding(page: Page): Promise<void> {
  for (const name of ['Add your first pain record', 'Continue to next question', "Let's get started!"]) {
    // A key doesn't have to wait until the new screen takes touches.
    await page.getByRole('button', { name }).press('Enter');
  }
}

const shieldOf = (page: Page) => page.getByTestId('touch-shield').first();

/** Waits until what has just appeared takes touches. A locator's `click` and `tap` do so by themselves. */
export function touchable(page: Page): Promise<void> {
  return shieldOf(page).waitFor({ state: 'detached' });
}

/** Makes a tap or a click at a point of the screen wait as a locator's does. */
function waitBeforePointing(page: Page): void {
  const waiting =
    <Values extends unknown[]>(act: (...values: Values) => Promise<void>) =>
    async (...values: Values) => {
      await touchable(page);
      await act(...values);
    };
  const { mouse, touchscreen } = page;
  touchscreen.tap = waiting(touchscreen.tap.bind(touchscreen));
  mouse.click = waiting(mouse.click.bind(mouse));
  mouse.down = waiting(mouse.down.bind(mouse));
  mouse.wheel = waiting(mouse.wheel.bind(mouse));
}
