import { painRecord } from '../src/testing/exampleRecords';
import { newDevice, openApp, passOnboarding } from './support/app';

test('what was stored is there after the app was closed', async () => {
  const device = await newDevice();
  const page = await openApp(device);
  const record = { ...painRecord({ note: 'Better after a walk', id: -1 }), createDate: undefined };
  await page.evaluate(async (payload) => {
    brelvio.store.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload, now: Date.now(), shouldFilter: true });
    await brelvio.flush();
  }, record);
  await page.close();

  const nextDay = await openApp(device);
  const list = await nextDay.evaluate(() => brelvio.store.getState().records.list);
  expect(list).toMatchObject([{ note: 'Better after a walk' }]);
});

test('a second tab leaves the diary alone until the first is closed', async () => {
  const device = await newDevice();
  const first = await openApp(device);
  const second = await openApp(device);
  await second.getByText('Brelvio is already open').waitFor();
  expect(await second.evaluate(() => typeof brelvio)).toBe('undefined');
  await first.close();
  await second.waitForFunction(() => typeof brelvio === 'object');
});

test('somebody whose browser blocks site data reads what to allow', async () => {
  const device = await newDevice();
  await device.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    Object.defineProperty(window, 'localStorage', { get: refuse });
    IDBFactory.prototype.open = refuse;
  });
  const page = await device.newPage();
  await page.goto(process.env.APP_ADDRESS!);
  await page.getByText(/allow cookies and site data/).waitFor();
});

test("a user's build has nothing of the developer's", async () => {
  const page = await openApp(await newDevice(), '/', process.env.USER_APP_ADDRESS);
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByText('Contact Us').waitFor();
  expect(await page.getByText(/^V\. \d|Open Components/).count()).toBe(0);
  expect(await page.evaluate(() => typeof brelvio)).toBe('undefined');
});

test('the back button leads from the learn page to the welcome', async () => {
  const page = await openApp(await newDevice());
  const learn = page.getByRole('button', { name: /learn/i });
  await learn.click();
  await learn.waitFor({ state: 'hidden' });
  await page.goBack();
  await learn.waitFor();
});

test('after a reload the back button still leads home, and from there out of the app', async () => {
  const page = await openApp(await newDevice());
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  const language = page.getByRole('button', { name: 'Language' });
  await language.waitFor();
  await page.reload();
  await language.waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});

test('the page is named after the screen', async () => {
  const page = await openApp(await newDevice(), '/user-guide');
  await page.getByRole('heading', { name: 'User Guide' }).waitFor();
  expect(await page.title()).toBe('User Guide | Brelvio');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.waitForFunction(() => document.title === 'Brelvio');
});

test('a restart after a failure leads to the home screen, not back to the one that failed', async () => {
  const page = await openApp(await newDevice());
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Language' }).waitFor();
  await page.evaluate(() => {
    const payload = { id: 1, enabled: false, frequency_info: null } as never;
    brelvio.store.dispatch({ type: 'SETTINGS_EDIT_REMINDER', payload });
  });
  await page.getByRole('button', { name: 'Restart' }).click();
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
});

test('an error and a rejection that nobody catches are reported, without their words', async () => {
  const page = await openApp(await newDevice());
  page.removeAllListeners('pageerror');
  const reported = (kind: string) =>
    page.waitForEvent('console', (line) => line.text().startsWith(`Crash report: Uncaught: ${kind}`));
  const reports = Promise.all([reported('TypeError'), reported('RangeError')]);
  await page.evaluate(() => {
    setTimeout(() => {
      throw new TypeError('My knee');
    });
    void Promise.reject(new RangeError('My knee'));
  });
  for (const report of await reports) expect(report.text()).not.toContain('knee');
});
