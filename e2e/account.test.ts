import type { Page } from 'playwright-core';
import {
  answerStandIn,
  button,
  chooseInMenu,
  field,
  fillIn,
  logIn,
  noteAPain,
  openSignedIn,
  syncEnded,
} from './support/account';
import { newDevice, openApp, passOnboarding } from './support/app';
import { networkOf, server } from './support/server';

const storedNotes = (page: Page) =>
  page.evaluate(() => brelvio.store.getState().records.list.map(({ note }) => note));

async function startDiary(page: Page) {
  await passOnboarding(page);
  await button(page, 'Add pain record').waitFor();
  await page.evaluate(() => brelvio.flush());
}

async function consent(page: Page) {
  await page.getByRole('checkbox', { name: /I consent/ }).click();
  await button(page, 'Submit and continue').click();
}

test('a diary kept without an account comes along to it, and to a second browser', async () => {
  const ann = { email: 'ann@example.org', password: 'velvet otter lantern' };
  const page = await openApp(await newDevice());
  await startDiary(page);
  await noteAPain(page, 'From before the account');

  await chooseInMenu(page, 'Log In');
  await button(page, 'Register for free').click();
  await page.getByRole('heading', { name: 'Register' }).waitFor();
  await fillIn(page, { ...ann, password: 'password1' });
  await page.getByText('Strength: Poor').waitFor();
  expect(await button(page, /^Register$/).isDisabled()).toBe(true);
  await fillIn(page, ann);
  await button(page, /^Register$/).click();

  await button(page, 'Submit and continue').click();
  await page.getByText('Your consent is needed').waitFor();
  expect(server.outbox.map(({ to }) => to)).not.toContain(ann.email);
  // The back button belongs to the screen on top, and what was typed stays.
  await page.getByRole('link', { name: 'Privacy Policy' }).click();
  await page.getByRole('heading', { name: 'Privacy Policy' }).waitFor();
  await page.goBack();
  await consent(page);
  await page.getByRole('heading', { name: 'Registration Successful' }).waitFor();
  await button(page, /^Log in$/).click();

  await fillIn(page, ann);
  await button(page, /^Log in$/).click();
  await button(page, 'Request New Link').click();
  await page.getByText('Link sent').waitFor();
  await server.fetch(server.linkTo(ann.email));
  await logIn(page, ann);

  const second = await openSignedIn(await newDevice(), ann);
  await second.getByRole('tab', { name: 'Results' }).click();
  await second.getByRole('tab', { name: 'Records' }).click();
  await second.getByText('From before the account').waitFor();
});

test('while a log-in runs, keys reach nothing beneath its cover', async () => {
  const account = await server.createAccount();
  const device = await newDevice();
  const page = await openApp(device, '/login');
  await fillIn(page, account);
  const call = networkOf(device).hold('coreLoginUserPost');
  await field(page, 'Password').press('Enter');
  await call.reached;
  await page.getByRole('dialog', { name: 'Logging in' }).waitFor();
  for (const key of ['x', 'Tab', 'x', 'Tab', 'Enter']) await page.keyboard.press(key);
  expect(await field(page, 'Password').inputValue()).toBe(account.password);
  call.release();
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
  await syncEnded(page);
});

test('a logout with unsent data and no network loses nothing unasked', async () => {
  const account = await server.createAccount();
  const device = await newDevice();
  const page = await openSignedIn(device, account);
  networkOf(device).isOffline = true;
  await noteAPain(page, 'Written offline');

  // A link logs nobody out by itself.
  await page.goto(`${process.env.APP_ADDRESS}/logout`);
  await button(page, 'Cancel').click();
  await chooseInMenu(page, 'Log Out');
  await button(page, /^Log out$/).click();
  await page.getByRole('heading', { name: 'Sync failed during logout' }).waitFor();
  expect(await storedNotes(page)).toEqual(['Written offline']);

  networkOf(device).mend();
  await button(page, 'Retry sync').click();
  await page.waitForFunction(() => brelvio.store.getState().auth.user === null);
  expect(await storedNotes(page)).toEqual([]);
  const onServer = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(JSON.stringify(onServer)).toContain('Written offline');
});

test('who signed up with Google and was logged out by the server comes back only as themselves', async () => {
  const page = await openApp(await newDevice(), '/register');
  await button(page, 'Sign in with Google').click();
  await answerStandIn(page, 'Gil', 'gil@example.org');
  await consent(page);
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
  await syncEnded(page);

  server.revokeToken(await page.evaluate(() => brelvio.store.getState().auth.user!.token!));
  await page.evaluate(() => brelvio.flush());
  await page.reload();
  await button(page, 'Sign in with Google').click();
  await answerStandIn(page, 'Someone else');
  await page.getByText('using a different account').waitFor();

  await button(page, 'Sign in with Google').click();
  await answerStandIn(page, 'Gil');
  await page.getByText('Welcome Gil').waitFor();
  await button(page, /^Continue$/).click();
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
});
