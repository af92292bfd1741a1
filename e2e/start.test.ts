import type { Page } from 'playwright-core';
import { painRecord } from '../src/testing/exampleRecords';
import { newDevice, openApp, passOnboarding } from './support/app';

function addRecord(page: Page, note: string): Promise<void> {
  const record = { ...painRecord({ note, id: -1 }), createDate: undefined };
  return page.evaluate(async (payload) => {
    brelvio.store.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload, now: Date.now(), shouldFilter: true });
    await brelvio.flush();
  }, record);
}

test('what was stored is there after the app was closed, even if the browser took its databases away twice', async () => {
  const device = await newDevice();
  const page = await openApp(device);
  await addRecord(page, 'Better after a walk');
  for (const note of ['Worse again', 'Better after a nap']) {
    // As Safari does it: the page and its frames lose them for good, and a new frame has them.
    for (const frame of page.frames()) {
      await frame.evaluate(() => {
        IDBDatabase.prototype.transaction = () => {
          throw new DOMException('closed', 'InvalidStateError');
        };
        IDBFactory.prototype.open = () => {
          throw new DOMException('lost', 'UnknownError');
        };
      });
    }
    await addRecord(page, note);
  }
  await page.close();

  const nextDay = await openApp(device);
  const list = await nextDay.evaluate(() => brelvio.store.getState().records.list);
  expect(list.map((record) => record?.note)).toEqual([
    'Better after a walk',
    'Worse again',
    'Better after a nap',
  ]);
});

test('a page that is shown again after it was left writes and asks nothing, and loads the diary anew', async () => {
  const page = await openApp(await newDevice());
  await passOnboarding(page);
  await page.getByRole('button', { name: 'Add pain record' }).click();
  await page.getByRole('button', { name: 'Notes' }).click();
  await page.getByRole('textbox').fill('Half a sent');
  await page.route('**/records/create', async (route) => {
    await page.waitForTimeout(500);
    await route.continue();
  });
  const questions: string[] = [];
  page.on('dialog', async (dialog) => {
    questions.push(dialog.type());
    await dialog.accept();
  });
  const loaded = page.waitForEvent('load');
  await page.evaluate(() => {
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    brelvio.store.dispatch({ type: 'SETTINGS_SWITCH_REPORT_USAGE' });
    void brelvio.flush();
  });
  await loaded;
  expect(questions).toEqual([]);
  await page.getByRole('button', { name: 'Notes' }).waitFor();
  expect(await page.evaluate(() => brelvio.store.getState().settings.report_usage)).toBe(true);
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

test('the only tab never says that the diary is open elsewhere, however busy the device is', async () => {
  const device = await newDevice();
  await device.addInitScript(() => {
    let isAnswered = false;
    const keepBusy = () => {
      if (document.body.textContent.includes('already open')) Object.assign(window, { wasRefused: true });
      const end = performance.now() + 700;
      while (performance.now() < end);
      if (!isAnswered) setTimeout(keepBusy);
    };
    const request = navigator.locks.request.bind(navigator.locks);
    Object.assign(navigator.locks, {
      request(name: string, options: LockOptions, callback: () => Promise<never>) {
        setTimeout(keepBusy);
        return request(name, options, () => {
          isAnswered = true;
          return callback();
        });
      },
    });
  });
  const page = await openApp(device);
  expect(await page.evaluate(() => 'wasRefused' in window)).toBe(false);
});

test('pages that were left for another site keep nobody from the diary', async () => {
  const device = await newDevice();
  const [first, second] = [await openApp(device), await openApp(device)];
  await second.getByText('Brelvio is already open').waitFor();
  const elsewhere = process.env.USER_APP_ADDRESS!;
  await first.goto(elsewhere);
  await second.waitForFunction(() => typeof brelvio === 'object');

  const third = await openApp(device);
  await third.getByText('Brelvio is already open').waitFor();
  for (const page of [second, third]) await page.goto(elsewhere);
  await (await openApp(device)).waitForFunction(() => typeof brelvio === 'object');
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
