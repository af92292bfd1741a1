import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { exampleAccount, ibuprofen, serverEntry } from '../src/testing/server/exampleAccount';
import { button, field, logIn, openSignedIn } from './support/account';
import { newDevice } from './support/app';
import { networkOf, server } from './support/server';

const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

async function openSection(page: Page, header: string) {
  await button(page, 'My Profile').click();
  await button(page, header).click();
}

/** Every text in the browser's storages, and the state that the app restores from them: some are encrypted. */
async function storedTexts(page: Page): Promise<string> {
  await page.evaluate(() => brelvio.flush());
  const storages = await page.context().storageState({ indexedDB: true });
  await page.goto(process.env.APP_ADDRESS!);
  await page.getByRole('heading').first().waitFor();
  return JSON.stringify([
    storages,
    await page.evaluate(() => [brelvio.store.getState(), { ...sessionStorage }]),
  ]);
}

/** How many rows each table of the server holds. Gaps in its own count of changes name no account. */
function serverRows(): Record<string, number> {
  const tables = server.db.all<{ name: string }>(
    "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%' AND name <> 'gaps'",
  );
  return Object.fromEntries(tables.map(({ name }) => [name, server.db.all(`SELECT 1 FROM ${name}`).length]));
}

test('a user fills in the profile and deletes the account, of which nothing is left anywhere', async () => {
  const rowsWithoutAccount = serverRows();
  const account = await exampleAccount(server);
  await account.call('syncAddNewSectionFieldsPost', {
    section_fields: [{ type: 'location', value: 'Left earlobe', value_type: 'custom', isShow: 1 }],
  });
  await account.call('syncAddMedicationPost', { ...ibuprofen, common_name: 'Willow bark' });
  await account.call('syncAddConditionPost', { condition: { fid: -1, value: 'Weaver’s knee' } });
  await account.upload(
    serverEntry({ notes: 'Awake since three', location: ['Left earlobe'] }, { created: Date.now() }),
  );
  const device = await newDevice();
  const page = await openSignedIn(device, account);

  await openSection(page, 'About Me');
  await field(page, 'Name').fill('Mira Sandoval');
  await field(page, 'Weight').pressSequentially('70,5');
  await button(page, 'Change photo').click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Select from gallery' }).click();
  const place = 'GPS 52.52 N 13.40 E';
  const icon = await readFile(path.join(__dirname, '../assets/icon.png'));
  const buffer = Buffer.concat([icon, Buffer.from(place)]);
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  await page.waitForFunction(() => brelvio.store.getState().profile.content.avatar?.url);
  await button(page, 'Save profile').click();
  await see(page, 'Profile saved successfully');
  expect(await account.profile()).toMatchObject({ name: 'Mira Sandoval', weight: 70.5 });
  const picture = server.db.one<{ type: string; base64: string }>('SELECT type, base64 FROM pictures');
  expect(picture.type).toBe('image/jpeg');
  expect(Buffer.from(picture.base64, 'base64').includes(place)).toBe(false);

  const token = await page.evaluate(() => brelvio.store.getState().auth.user!.token!);
  const secrets = ['Awake since', 'Left earlobe', 'Willow bark', 'Weaver', 'Sandoval', account.email, token];
  const foundIn = (texts: string) => secrets.filter((secret) => texts.includes(secret));
  expect(foundIn(await storedTexts(page))).toEqual(secrets);

  await openSection(page, 'Account Management');
  await button(page, 'Delete account').click();
  await field(page, 'Type "DELETE" here').fill('delete');
  networkOf(device).loseRequest('coreDeleteUserPost');
  await button(page, 'Delete account').click();
  await see(page, /^No answer from the server/);
  await button(page, 'Delete account').click();
  await see(page, 'Your account is being deleted');
  await see(page, 'Log in to see more options');

  expect(foundIn(await storedTexts(page))).toEqual([]);
  expect(serverRows()).toEqual(rowsWithoutAccount);
});

test('a new password keeps this browser signed in, and sends the other one to the log-in', async () => {
  const account = await server.createAccount();
  const [here, there] = await Promise.all([
    openSignedIn(await newDevice(), account),
    openSignedIn(await newDevice(), account),
  ]);
  const password = 'a kettle sings at dawn';
  await openSection(here, 'Account Management');
  await button(here, 'Edit: Password').click();
  await field(here, 'Old password').fill(account.password);
  await field(here, 'Old password').press('Enter');
  await here.keyboard.type(password);
  await button(here, 'Change password').click();
  await see(here, 'Password changed successfully');

  await button(here, 'Email Subscription preferences').click();
  await here.getByRole('switch', { name: 'Newsletters' }).click();
  const chosen = await here.getByRole('switch', { name: 'Newsletters' }).isChecked();
  await button(here, 'Save preferences').click();
  await see(here, 'Your subscription preferences saved');
  const call = server.caller((await server.logIn({ ...account, password })).token);
  expect((await call('coreGetUserEmailSubscriptionsPost', {})).newsletters?.status).toBe(chosen);

  await there.evaluate(() => brelvio.flush());
  await there.reload();
  await see(there, 'or continue to log out and discard unsaved changes');
  await logIn(there, { ...account, password });
  expect(await there.evaluate(() => brelvio.store.getState().sync.fail_count)).toBe(0);
});
