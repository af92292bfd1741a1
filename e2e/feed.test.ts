import type { Page } from 'playwright-core';
import { newDevice, openApp, passOnboarding } from './support/app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const text = (page: Page, shown: string) => page.getByText(shown, { exact: true });

function cardTitles(page: Page) {
  return page.getByText(/^(Recent Records|Pain Conditions|Medications)$/).allTextContents();
}

test('a user comes back after some days, fills in a reflection, and arranges the home screen', async () => {
  const device = await newDevice();
  await device.clock.install({ time: '2025-03-10T09:00+01:00' });
  const first = await openApp(device);
  await passOnboarding(first);
  await button(first, 'Add pain record').click();
  await button(first, 'Save record and close').click();
  await text(first, 'Pain record saved successfully').waitFor();
  await first.close();

  await device.clock.setSystemTime('2025-03-13T09:00+01:00');
  const page = await openApp(device);
  await text(page, '3 days since your last record').waitFor();
  await text(page, 'Mar 11 - Today').waitFor();

  await button(page, 'No daily reflection').click();
  await button(page, /^Save/).click();
  // Without a recent pain record, the app offers one next.
  await text(page, 'Add Pain Record').waitFor();
  await button(page, 'Back').click();
  await button(page, /^Daily reflection/).waitFor();
  await text(page, '3 days since your last record').waitFor();

  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await text(page, 'Record deleted successfully').waitFor();
  await text(page, 'No pain record').waitFor();

  await button(page, 'Customize home screen').click();
  const grips = page.getByRole('slider', { name: /^Move / });
  await grips.last().hover();
  await page.mouse.down();
  const top = (await grips.first().boundingBox())!;
  await page.mouse.move(top.x + 25, top.y + 5, { steps: 8 });
  await page.mouse.up();
  await button(page, 'Save').click();
  await text(page, 'Saved').waitFor();

  await page.reload();
  await text(page, 'Recent Records').waitFor();
  expect(await cardTitles(page)).toEqual(['Medications', 'Recent Records', 'Pain Conditions']);

  await button(page, /^Mar 10/).click();
  await page.getByText('1/1 record shown').waitFor();
});
