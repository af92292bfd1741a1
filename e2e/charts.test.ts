import type { Page } from 'playwright-core';
import type { PainRecord } from '../src/modules/Records/model';
import { newDevice, openApp, passOnboarding, touchable } from './support/app';

const hostileName = '<img src=x onerror="document.body.remove()"> and the rest of a long name';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const chartOf = (page: Page, name: string) => page.frameLocator(`iframe[title="${name}"]`);

/** A record a day from 1 March to 29 May 2024. Heat helped on every other day, and 16 April was the worst. */
async function openThreeMonths(): Promise<Page> {
  const device = await newDevice({ viewport: { width: 320, height: 640 }, hasTouch: true });
  await device.clock.setSystemTime('2024-05-30T12:00:00Z');
  const page = await openApp(device);
  await passOnboarding(page);
  await page.evaluate((fieldName) => {
    const { dispatch, getState } = brelvio.store;
    dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'location', fieldName } });
    const { location, alleviating_factor } = getState().fields;
    const idOf = (list: typeof location, name: string) => list.findIndex((item) => item?.name === name);
    const records = Array.from({ length: 90 }, (_, day) => {
      const time = new Date(2024, 2, 1 + day, 12);
      return {
        type: 'PainRecord',
        createDate: time.getTime(),
        recordTime: time.getTime(),
        timeOffset: -time.getTimezoneOffset() * 60_000,
        severity: Math.max(2, 10 - 2 * Math.abs(day - 46)),
        note: `Note of day ${day}`,
        fields: {
          location: [idOf(location, day % 3 === 0 ? fieldName : 'Head')],
          alleviating_factor: day % 2 === 0 ? [idOf(alleviating_factor, 'Heat')] : [],
        },
        medications: {},
      } as unknown as PainRecord;
    });
    dispatch({ type: 'FILTER_SET_DATE_RANGE', payload: 'alltime' });
    dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records }, shouldFilter: true });
  }, hostileName);
  await page.getByRole('tab', { name: 'Results' }).click();
  return page;
}

/** The labels that leave the drawing or lie on another one. */
function misplacedLabels(page: Page, name: string): Promise<(string | null)[]> {
  return chartOf(page, name)
    .locator('svg')
    .evaluate((svg) => {
      const labels = [...svg.querySelectorAll('text')].map((text) => ({
        text,
        box: text.getBoundingClientRect(),
      }));
      const overlap = (one: DOMRect, other: DOMRect) =>
        one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;
      const frame = svg.getBoundingClientRect();
      return labels
        .filter(
          ({ box }) =>
            box.left < frame.left - 1 ||
            box.right > frame.right + 1 ||
            box.bottom > frame.bottom + 1 ||
            labels.some((other) => other.box !== box && overlap(box, other.box)),
        )
        .map(({ text }) => text.textContent);
    });
}

async function pinchOpen(page: Page, x: number, y: number): Promise<void> {
  await touchable(page);
  const session = await page.context().newCDPSession(page);
  const fingers = (distance: number) => [-1, 1].map((side, id) => ({ id, x: x + side * distance, y }));
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(10) });
  for (const distance of [30, 60, 100]) {
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(distance) });
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('from the most frequent location to the records of the worst day, without a network', async () => {
  const page = await openThreeMonths();
  await page.getByRole('tab', { name: 'Charts' }).waitFor();
  await page.context().setOffline(true);

  await page.getByRole('tab', { name: 'Charts' }).click();
  const bars = chartOf(page, 'Locations');
  await bars.getByText(/^<img src=x/).tap();
  expect(await bars.getByRole('tooltip').innerText()).toContain(hostileName);
  expect((await bars.locator('text').allTextContents()).slice(0, 2)).toEqual(['Head', '67%']);
  expect(await misplacedLabels(page, 'Locations')).toEqual([]);

  await button(page, 'Filter Records').click();
  await button(page, 'Interventions').click();
  await page.getByRole('checkbox', { name: 'Heat', exact: true }).click();
  await page.getByText('45/90 records shown').last().waitFor();
  await button(page, 'Close').click();

  await page.getByRole('tab', { name: 'Timeline' }).click();
  const timeline = chartOf(page, 'Timeline');
  const firstDay = timeline.getByText('Mar 1', { exact: true });
  await firstDay.waitFor();
  expect(await misplacedLabels(page, 'Timeline')).toEqual([]);
  const line = (await timeline.locator('.pathline .line').boundingBox())!;
  const peak = { x: line.x + (line.width * 46) / 88, y: line.y };
  await pinchOpen(page, peak.x, peak.y + 60);
  await firstDay.waitFor({ state: 'detached' });
  await page.touchscreen.tap(peak.x, peak.y + 5);
  expect(await timeline.getByRole('tooltip').innerText()).toMatch(/^04\/16\/2024\s+Daily Average: 10/);
  await page.mouse.dblclick(peak.x, peak.y + 60);
  await firstDay.waitFor();

  await page.getByRole('tab', { name: 'Calendar' }).click();
  const calendar = chartOf(page, 'Calendar');
  const worstDay = calendar.getByRole('button', {
    name: 'Apr 16, Pain Severity 10, Intervention: Heat, Location: Head',
  });
  await button(page, 'May').click();
  await page.getByRole('radio', { name: 'April' }).click();
  await worstDay.waitFor();
  expect(await misplacedLabels(page, 'Calendar')).toEqual([]);
  await worstDay.tap();
  await page.getByText('Note of day 46').waitFor();
  await page.getByText('1/1 record shown').waitFor();
});
