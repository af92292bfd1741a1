import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { pdfText } from '../src/testing/pdfText';
import { serverEntry } from '../src/testing/server/exampleAccount';
import { button, field, fillIn, openSignedIn, syncEnded } from './support/account';
import { newDevice } from './support/app';
import { networkOf, server } from './support/server';

/** The text of the file that the page downloads on that action. */
async function downloadedBy(page: Page, action: () => Promise<unknown>): Promise<string> {
  const [download] = await Promise.all([page.waitForEvent('download', { timeout: 30_000 }), action()]);
  expect(download.suggestedFilename()).toMatch(/\.pdf$/);
  return pdfText(readFileSync(await download.path()));
}

const signedInUser = (page: Page) => page.evaluate(() => brelvio.store.getState().auth.user);

test("a report is asked for, announced and downloaded, and another account needs its owner's log-in", async () => {
  const owner = await server.createAccount();
  const params = ['Worse after the long drive', 'Спина болит с утра'].map((notes, days) => {
    const timing = Date.now() - days * 86_400_000;
    return serverEntry({ notes, timing, time_offset: 0, severity: 6 }, { created: timing });
  });
  await owner.call('syncCreateRecordsPost', { params });

  const ownDevice = await newDevice();
  const page = await openSignedIn(ownDevice, owner);
  await page.getByRole('tab', { name: 'Reports' }).click();
  await button(page, 'Generate your first report').click();
  await page.getByRole('checkbox', { name: 'Record Details' }).click();
  await button(page, 'Generate report').click();
  await page.getByText('Report request received').waitFor();
  await page.getByText('Your report is ready').waitFor({ timeout: 20_000 });
  const text = await downloadedBy(page, () => button(page, 'Open Report').click());
  expect(text).toMatch(/Worse after the long drive.*Спина болит с утра/s);

  await page.getByRole('tab', { name: 'Reports' }).click();
  await button(page, /Generated on/).click();
  expect(await downloadedBy(page, () => button(page, 'Download this report').click())).toBe(text);

  // The stored list shows while the server takes its time.
  await page.evaluate(() => brelvio.flush());
  networkOf(ownDevice).hold('coreListUserReportsPost');
  await page.reload();
  await page.getByRole('tab', { name: 'Reports' }).click();
  await button(page, /Generated on/).waitFor();

  const device = await newDevice();
  const other = await openSignedIn(device, await server.createAccount());
  const user = await signedInUser(other);
  await other.evaluate(() => brelvio.flush());
  await other.goto(server.linkTo(owner.email).replace('brv:/', process.env.APP_ADDRESS!));
  const logInAsOwner = async () => {
    await fillIn(other, owner);
    await field(other, 'Password').press('Enter');
  };
  await other.getByText('You are not authorized to download this report').first().waitFor();

  // The end of the owner's token is no reason to renew the log-in of the one who is signed in.
  networkOf(device).refuse('coreDownloadUserReportPost', 145);
  await Promise.all([other.waitForResponse(/downloadUserReport/), logInAsOwner()]);
  await other.getByText('Downloading in progress').waitFor({ state: 'hidden' });
  expect(await downloadedBy(other, logInAsOwner)).toBe(text);

  await other.getByRole('tab', { name: 'Reports' }).click();
  await other.getByText('No pain records available.').waitFor();
  await syncEnded(other);
  expect(await signedInUser(other)).toEqual(user);
});
