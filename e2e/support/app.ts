import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import type { TestHook } from '../../src/start/testHook';

declare global {
  /** The app's state, within `page.evaluate`. */
  var brelvio: TestHook;
}

const phone: BrowserContextOptions = { viewport: { width: 390, height: 780 }, hasTouch: true };
const tablet: BrowserContextOptions = { viewport: { width: 1024, height: 768 }, hasTouch: true };
export const devices = { phone, tablet };

let browser: Browser | undefined;

afterAll(async () => {
  await browser?.close();
  browser = undefined;
});

/** A new device with empty storage. Its pages share what they store. */
export async function newDevice(options: BrowserContextOptions = phone): Promise<BrowserContext> {
  browser ??= await chromium.launch({ executablePath: process.env.CHROMIUM });
  return browser.newContext({ locale: 'en-US', timezoneId: 'Europe/Berlin', ...options });
}

/** Opens the app at a path and waits for its first screen. Anything it throws fails the test. */
export async function openApp(device: BrowserContext, path = '/'): Promise<Page> {
  const page = await device.newPage();
  page.setDefaultTimeout(10_000);
  page.on('pageerror', (error) => {
    throw error;
  });
  await page.goto(`${process.env.APP_ADDRESS}${path}`);
  await page.locator('#root [role="heading"], #root h1').first().waitFor();
  return page;
}
