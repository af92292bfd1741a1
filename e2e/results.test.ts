import type { Page } from 'playwright-core';
import type { PainRecord } from '../src/modules/Records/model';
import { newDevice, openApp, passOnboarding, touchable } from './support/app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const shows = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();

/** Days ago, severity, minutes, locations, what helped. */
type Entry = [number, number, number, string[], string[]];

/** The last two lie in the 30 days before those shown. */
const diary: Entry[] = [
  [1, 8, 90, ['Head', 'Neck'], []],
  [1, 6, 30, ['Head'], ['Heat']],
  [5, 2, 1, ['Head'], ['Heat']],
  [9, 3, 0, ['Neck'], []],
  [12, 4, 0, [], []],
  [40, 5, 0, ['Head'], []],
  [45, 5, 0, ['Head'], []],
];

const write = (page: Page, written: Entry[]) =>
  page.evaluate((entries) => {
    const { location, alleviating_factor } = brelvio.store.getState().fields;
    const ids = (list: typeof location, names: string[]) =>
      names.map((name) => list.findIndex((item) => item?.name === name));
    for (const [days, severity, minutes, places, helped] of entries) {
      const time = new Date();
      time.setDate(time.getDate() - days);
      time.setHours(12);
      const payload = {
        id: -1,
        type: 'PainRecord',
        recordTime: time.getTime(),
        timeOffset: -time.getTimezoneOffset() * 60_000,
        severity,
        lengthOfPainValue: minutes * 60,
        fields: { location: ids(location, places), alleviating_factor: ids(alleviating_factor, helped) },
        medications: {},
      } as unknown as PainRecord;
      brelvio.store.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload, shouldFilter: true });
    }
  }, written);

async function openInsights(): Promise<Page> {
  const page = await openApp(await newDevice());
  await passOnboarding(page);
  await write(page, diary);
  await page.getByRole('tab', { name: 'Results' }).click();
  return page;
}

async function rowsOf(page: Page, card: string): Promise<string[]> {
  const rows = await page.getByRole('list', { name: card }).getByRole('listitem').allInnerTexts();
  return rows.map((row) => row.replace(/[^\w%]+/g, ' '));
}

test('the cards count what the filter lets through', async () => {
  const page = await openInsights();
  await shows(page, 'Pain Records: 5');
  // The mean of the days' means 7, 2, 3 and 4; before it was 5.
  await shows(page, 'Average: 4.0');
  await page.getByRole('img', { name: '−1, better', exact: true }).waitFor();
  expect(await rowsOf(page, 'Locations')).toEqual(['Head 25% 75%', 'Neck NEW 50%']);
  await page.getByRole('img', { name: '−25%, better' }).waitFor();
  const explanation = 'Based on 80% of 5 Pain Records that contain information about Locations';
  await button(page, explanation).click();
  await shows(page, explanation);

  await button(page, '5/5 records shown').click();
  await button(page, 'Interventions').click();
  await checkbox(page, 'Heat').click();
  await shows(page, '2/5 records shown');
  await button(page, 'Close').click();
  await shows(page, 'Pain Records: 2');
  expect(await rowsOf(page, 'Locations')).toEqual(['Head NEW 100%']);

  await button(page, 'Filter Records').click();
  await button(page, 'Reset filters').click();
  await button(page, 'Timing').click();
  await button(page, /^All/).first().click();
  await page.getByRole('radio', { name: 'Greater Than' }).click();
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await duration.pressSequentially('1.25');
  expect(await duration.inputValue()).toBe('1.25');
  await shows(page, '2/5 records shown');

  expect(await page.getByRole('tab', { name: 'Home' }).count()).toBe(0);
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Records' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  await write(page, [[0, 5, 90, ['Back', 'Chest', 'Head', 'Pelvis'], []]]);
  await shows(page, 'Chest');
  expect(await page.getByText('Pelvis').count()).toBe(0);
  await button(page, 'Details').first().click();
  await shows(page, 'Pelvis');
});

test('leaving the overlay picker with the back button marks the calendar anew', async () => {
  const page = await openInsights();
  const markedDays = (count: number) =>
    page.waitForFunction((expected) => {
      const { calendarsData = [] } = brelvio.store.getState().filter.parsedRecords.processedData ?? {};
      return (
        calendarsData.flatMap(({ events }) => events).filter(({ overlay0 }) => overlay0).length === expected
      );
    }, count);
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await button(page, 'Change overlays').click();
  await button(page, 'Locations').click();
  await checkbox(page, 'Head').click();
  await shows(page, '1/6 overlays selected');
  // Still the days of "Heat", the first of the most used values.
  await markedDays(2);

  await page.keyboard.press('Escape');
  await page.getByRole('heading', { name: 'Overlays', exact: true }).waitFor({ state: 'detached' });
  await markedDays(4);
  await page.frameLocator('iframe[title="Calendar"]').getByText('Location: Head').waitFor();
});

/** What the Tab key stops at on its way through the page, although something else lies over it. */
async function coveredStops(page: Page): Promise<string[]> {
  const covered: string[] = [];
  const seen = await page.evaluateHandle(() => new Set<Element>());
  await touchable(page);
  for (;;) {
    await page.keyboard.press('Tab');
    const stop = await page.evaluate((known) => {
      const focused = document.activeElement!;
      if (known.has(focused)) return undefined;
      known.add(focused);
      focused.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
      const { x, y, width, height } = focused.getBoundingClientRect();
      const found = document.elementFromPoint(x + width / 2, y + height / 2);
      const isCovered = !found || !(focused.contains(found) || found.contains(focused));
      return { isCovered, name: focused.ariaLabel ?? focused.textContent };
    }, seen);
    if (!stop) return covered;
    if (stop.isCovered) covered.push(stop.name);
  }
}

test('keys reach nothing that is covered, and each tab comes back as it was left', async () => {
  const page = await openInsights();
  const openHome = () =>
    page.evaluate(() =>
      brelvio.navigation.navigate('home', { screen: 'tab', params: { screen: 'main' } } as never),
    );
  expect(await coveredStops(page)).toEqual([]);
  await page.getByRole('tab', { name: 'Calendar' }).press('Enter');
  const chart = page.frameLocator('iframe[title="Calendar"]');
  await chart.getByText('Location: Head').waitFor();
  await chart.locator('body').evaluate((body) => body.setAttribute('title', 'The same page'));
  await chart.getByRole('button').first().focus();
  await openHome();
  await page.waitForFunction(() => document.activeElement === document.body);

  await page.getByRole('tab', { name: 'Results' }).press('Enter');
  await button(page, 'Filter Records').press('Enter');
  await button(page, 'Timing').press('Enter');
  await button(page, /^All/).first().press('Enter');
  await page.getByRole('radio', { name: 'Greater Than' }).press('Enter');
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await duration.pressSequentially('1.25');
  expect(await coveredStops(page)).toEqual([]);

  await openHome();
  expect(await coveredStops(page)).toEqual([]);
  await page.getByRole('tab', { name: 'Results' }).press('Enter');
  expect(await duration.inputValue()).toBe('1.25');
  expect(await chart.locator('body').getAttribute('title')).toBe('The same page');
});
