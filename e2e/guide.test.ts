import type { BrowserContext, Page } from 'playwright-core';
import { button, openSignedIn } from './support/account';
import { newDevice } from './support/app';
import { networkOf, server } from './support/server';

const shows = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last().waitFor();
const guideTab = (page: Page) => page.getByRole('tab', { name: 'Vuvi Rovaz' });
const frameOf = (page: Page) => page.locator('iframe:visible').contentFrame();
const inFrame = (page: Page, name: string) => frameOf(page).getByRole('button', { name, exact: true });

async function openGuide(device: BrowserContext): Promise<Page> {
  const page = await openSignedIn(device, await server.createAccount());
  await guideTab(page).click();
  return page;
}

test('articles are read, bookmarked and rated, and only what the server took counts', async () => {
  // High enough for the whole article: right after a scroll, the browser may still send a click to its frame.
  const device = await newDevice({ viewport: { width: 390, height: 1400 }, hasTouch: true });
  const page = await openGuide(device);
  await button(page, 'Learn About Pain').click();
  await button(page, 'Your own scale').click();
  await frameOf(page).getByRole('heading', { name: 'Your own scale' }).waitFor();
  const article = page.frames().at(-1)!;
  expect(await article.evaluate(() => self.origin)).toBe('null');
  await expect(article.evaluate(() => localStorage.length)).rejects.toThrow();

  await button(page, 'Bookmark content').click();
  await button(page, 'Remove bookmark').waitFor();
  await button(page, /^No$/).click();
  await page.getByRole('textbox', { name: 'Additional feedback' }).fill('Too short');
  await button(page, 'Send feedback').click();
  await button(page, 'Update feedback').waitFor();

  await frameOf(page).getByRole('link', { name: 'Words for pain' }).click();
  await frameOf(page).getByRole('heading', { name: 'Words for pain' }).waitFor();
  await button(page, /^Yes$/).click({ trial: true });
  networkOf(device).isOffline = true;
  await button(page, 'Bookmark content').click();
  await shows(page, 'Data connection cannot be established');
  await button(page, 'Bookmark content').waitFor();
  networkOf(device).isOffline = false;

  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await shows(page, 'Bookmarked content');

  await page.getByRole('tab', { name: 'Home' }).click();
  await device.setOffline(true);
  await guideTab(page).click();
  await shows(page, 'Internet connection cannot be established');
  expect(await guideTab(page).getAttribute('aria-selected')).toBe('false');
});

test('a module goes on after a restart, and hands its answer to the one it unlocks', async () => {
  const device = await newDevice();
  const page = await openGuide(device);
  await button(page, 'Sample 1').click();
  await button(page, 'Continue now').click();
  await inFrame(page, 'Next').click();
  await frameOf(page).getByRole('textbox').fill('Sunday </script>');
  await inFrame(page, 'Next').click();
  await button(page, 'Close').click();
  await shows(page, '67%');
  await page.evaluate(() => brelvio.flush());

  networkOf(device).isOffline = true;
  await page.reload();
  await button(page, 'Sample 1').click();
  await shows(page, 'Failed to retrieve program');
  networkOf(device).isOffline = false;
  await button(page, 'Retry').click();
  await frameOf(page).getByText('Sunday </script>').waitFor();
  await inFrame(page, 'Next').click();
  await inFrame(page, 'Next module').click();

  await button(page, 'Continue now').click();
  await inFrame(page, 'Next').click();
  await inFrame(page, 'Next').click();
  await frameOf(page).getByText('Sunday </script>').waitFor();
  await button(page, 'Close').click();
  await button(page, /Sample 2.*67%/).waitFor();
});
