// Times the tabs of the results screen in the built app, where the charts are drawn in frames of their own.
import { passOnboarding } from '../lib/passOnboarding.mjs';
import { compareSizes, medianOf, sizes } from './sizes.mjs';

const tabs = ['Insights', 'Timeline', 'Charts', 'Calendar'];
const RUNS = 9;

async function openResults(browser, address, diary) {
  const page = await browser.newPage({ viewport: { width: 390, height: 780 }, locale: 'en-US' });
  await page.goto(address);
  await passOnboarding(page);
  await page.getByRole('tab', { name: 'Results' }).click();
  await page.evaluate(async (text) => {
    const { store, flush } = window.brelvio;
    store.dispatch({ type: 'FILTER_SET_DATE_RANGE', payload: 'alltime' });
    store.dispatch({ type: 'FILTER_SET_DATE_MODE', payload: 'all' });
    store.dispatch({
      type: 'SYNC_RECORDS_SUCCESS',
      payload: { records: JSON.parse(text) },
      shouldFilter: true,
    });
    await flush();
  }, diary);
  return page;
}

/** From the press until every chart of the tab has told that it is drawn, and the next frame is shown. */
async function timeTab(page, name) {
  await page.getByRole('tab', { name: 'Records' }).click();
  await page.locator('iframe').first().waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  return page.getByRole('tab', { name }).evaluate(async (tab) => {
    const start = performance.now();
    tab.click();
    do await new Promise(requestAnimationFrame);
    while (!document.querySelector('iframe') || document.querySelector('[role="progressbar"]'));
    await new Promise(requestAnimationFrame);
    return performance.now() - start;
  });
}

/** One step in each frame, in and out again: the work of a step, and the time from frame to frame. */
async function timeZoom(page) {
  await timeTab(page, 'Timeline');
  const drawing = page.frameLocator('iframe').locator('svg');
  const steps = await drawing.evaluate(async (svg) => {
    const times = [];
    for (let step = 0; step < 60; step++) {
      const start = performance.now();
      svg.dispatchEvent(
        new WheelEvent('wheel', { deltaY: step < 30 ? -30 : 30, clientX: 150, clientY: 100 }),
      );
      svg.getBoundingClientRect();
      const work = performance.now() - start;
      await new Promise(requestAnimationFrame);
      times.push({ work, frame: performance.now() - start });
    }
    return times;
  });
  return [medianOf(steps.map(({ work }) => work)), medianOf(steps.map(({ frame }) => frame))];
}

async function measure(browser, address, diary) {
  const page = await openResults(browser, address, diary);
  const column = [];
  for (const tab of tabs) {
    const times = [];
    for (let run = 0; run < RUNS; run++) times.push(await timeTab(page, tab));
    column.push(medianOf(times));
  }
  column.push(...(await timeZoom(page)));
  await page.close();
  return column;
}

/** `diaryOf` gives a diary of a size as JSON. */
export async function timeCharts(browser, address, diaryOf) {
  const columns = [];
  for (const size of sizes) columns.push(await measure(browser, address, await diaryOf(size)));
  return compareSizes(
    'Results for all time, from the press on a tab to its drawn charts',
    [...tabs, 'a zoom step', 'from frame to frame while zooming'],
    columns,
  );
}
