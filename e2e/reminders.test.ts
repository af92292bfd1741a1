import type { Page } from 'playwright-core';
import { serverEntry } from '../src/testing/server/exampleAccount';
import { field, fillIn } from './support/account';
import { devices, newDevice, openApp, passOnboarding } from './support/app';
import { server } from './support/server';

declare global {
  /** The notifications that the page has shown, within `page.evaluate`. */
  var shownNotifications: Notification[];
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** A test can't reach the desktop's notifications, so it keeps hold of them in the page. */
function keepNotifications() {
  globalThis.shownNotifications = [];
  globalThis.Notification = class extends Notification {
    constructor(title: string, options?: NotificationOptions) {
      super(title, options);
      shownNotifications.push(this);
    }
  };
}

async function setTime(page: Page, time: string) {
  await button(page, /^Time of day/i).click();
  await page.locator('input[type="time"]').fill(time);
  await page.keyboard.press('Enter');
}

/** Moves the clock on, taps the reminder that comes and tells its title. */
async function tapReminderAt(page: Page, time: string): Promise<string> {
  await page.clock.setSystemTime(`2024-05-15T${time}+02:00`);
  await page.waitForFunction(() => shownNotifications.length > 0);
  return page.evaluate(() => {
    const notification = shownNotifications.shift()!;
    notification.dispatchEvent(new Event('click'));
    return notification.title;
  });
}

test('reminders come at the chosen times, lead to the right editor and follow the diary', async () => {
  const device = await newDevice();
  await device.clock.install({ time: '2024-05-15T12:00+02:00' });
  await device.addInitScript(keepNotifications);
  const page = await openApp(device, '/', process.env.USER_APP_ADDRESS);
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Settings').click();

  await button(page, /Edit: Daily at 8:00/).click();
  await setTime(page, '19:00');
  await button(page, 'Apply changes').click();
  await button(page, 'Add reminder').click();
  await setTime(page, '21:00');
  await page.getByText('Next Reminder: Today at 9:00 PM').waitFor();
  await button(page, 'Add reminder').click();
  await page.getByText('Daily at 9:00 PM').waitFor();

  expect(await tapReminderAt(page, '19:00')).toBe('How was your day?');
  await page.getByRole('heading', { name: 'Add Daily Reflection' }).waitFor();
  await button(page, 'Save record and close').click();
  await page.getByRole('heading', { name: 'Add Pain Record' }).waitFor();
  await button(page, 'Back').click();
  await page.getByRole('heading', { name: 'Settings' }).waitFor();

  expect(await tapReminderAt(page, '21:00')).toBe('How is your pain?');
  await page.getByRole('heading', { name: 'Add Pain Record' }).waitFor();
  await button(page, 'Back').click();

  await button(page, 'Language').click();
  await page.getByRole('radio', { name: 'Deutsch' }).click();
  await page.getByRole('heading', { name: 'Einstellungen' }).waitFor();
  await button(page, 'Zurück').click();
  await page.getByRole('tab', { name: 'Ergebnisse' }).waitFor();
});

test('a diary that comes by sync leads to the question about reminders', async () => {
  const account = await server.createAccount();
  await account.call('syncCreateRecordsPost', { params: [serverEntry({ severity: 4, timing: Date.now() })] });
  const page = await openApp(await newDevice({ ...devices.phone, permissions: [] }), '/login');
  await fillIn(page, account);
  await field(page, 'Password').press('Enter');

  await button(page, 'Skip').click();
  await button(page, /^Yes$/i).click();
  await page.getByText('Recent Records').waitFor();
  expect(await page.evaluate(() => brelvio.store.getState().intro.notificationsViewed)).toBe(true);
});

test('a browser without notifications is neither asked for them nor said to block them', async () => {
  const device = await newDevice({ ...devices.phone, permissions: [] });
  // In the evening, saving a pain record leads on to the day's reflection.
  await device.clock.install({ time: '2024-05-15T12:00+02:00' });
  await device.addInitScript(() => Reflect.deleteProperty(window, 'Notification'));
  const page = await openApp(device);
  await passOnboarding(page);
  await button(page, 'Add pain record').click();
  await button(page, 'Save record and close').click();
  await page.getByText('Recent Records').waitFor();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Settings').click();
  await button(page, 'Allow').click();
  await page.getByText(/can’t show notifications in this browser/).waitFor();
});
