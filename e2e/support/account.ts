import type { BrowserContext, Page } from 'playwright-core';
import type { Login } from '../../src/testing/server/TestServer';
import { openApp } from './app';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/** The field of that name on the screen that is shown. */
export const field = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last();

export async function chooseInMenu(page: Page, row: string): Promise<void> {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, row).click();
}

/** Fills the form of the log-in or of the sign-up. */
export async function fillIn(page: Page, { email, password }: Login): Promise<void> {
  await field(page, 'Email Address').fill(email);
  await field(page, 'Password').fill(password);
}

/** Waits until a user is signed in, and no sync runs or covers the app. */
export async function syncEnded(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const { auth, sync } = brelvio.store.getState();
    return auth.user && !auth.loading && !sync.sync_in_progress;
  });
}

/** From the log-in screen to the home screen, with the first sync done. */
export async function logIn(page: Page, login: Login): Promise<void> {
  await fillIn(page, login);
  await field(page, 'Password').press('Enter');
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
  await syncEnded(page);
}

/** Opens the app on a new device, and logs in. */
export async function openSignedIn(device: BrowserContext, login: Login): Promise<Page> {
  const page = await openApp(device, '/login');
  await logIn(page, login);
  return page;
}

/** Fills the dialog that stands in for Google or Facebook. */
export async function answerStandIn(page: Page, name: string, email = ''): Promise<void> {
  await field(page, 'Name').fill(name);
  await field(page, 'Email Address').fill(email);
  await field(page, 'Email Address').press('Enter');
}

/** Saves a pain record with a note, from wherever the app is. It loads the page anew. */
export async function noteAPain(page: Page, note: string): Promise<void> {
  await page.goto(`${process.env.APP_ADDRESS}/records/create`);
  await button(page, 'Notes').click();
  await page.getByRole('textbox').fill(note);
  await button(page, 'Save record and close').click();
  await page.getByText('Pain record saved successfully').waitFor();
}
