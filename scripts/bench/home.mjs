// Times the home screen in the built app. The app's own pauses, at the start and on saving, count too.
import { passOnboarding } from '../lib/passOnboarding.mjs';
import { compareSizes, medianOf, sizes } from './sizes.mjs';

const RUNS = 7;

/** Runs before the app does: notes when the state is restored, and offers to wait for the feed. */
function watchPage() {
  let hook;
  Object.defineProperty(window, 'brelvio', {
    get: () => hook,
    set(value) {
      hook = value;
      window.restoredAt = performance.now();
    },
  });
  /** The time of the first frame after the one in which a button of the records card fits `isWanted`. */
  window.feedStands = async (isWanted) => {
    const stands = () =>
      [...document.querySelectorAll('[role="button"]')].some(
        (button) => isWanted(button.textContent) && button.checkVisibility(),
      );
    do await new Promise(requestAnimationFrame);
    while (!stands());
    await new Promise(requestAnimationFrame);
    return performance.now();
  };
  window.started = window.feedStands((text) => /^View all \d+ records$/.test(text));
}

async function timeStart(page) {
  await page.reload();
  return page.evaluate(async () => {
    const whole = await window.started;
    return { whole, feed: whole - window.restoredAt };
  });
}

/** From the press on "Save" until the feed counts the new record. */
async function timeSave(page) {
  await page.getByRole('button', { name: 'Add pain record' }).first().click();
  const save = page.getByRole('button', { name: 'Save record and close' });
  await save.waitFor();
  await page.waitForTimeout(500);
  return save.evaluate(async (button) => {
    const wanted = `View all ${window.brelvio.store.getState().records.list.length + 1} records`;
    const start = performance.now();
    button.click();
    return (await window.feedStands((text) => text === wanted && !button.isConnected)) - start;
  });
}

async function openHome(browser, address, diary) {
  const page = await browser.newPage({ viewport: { width: 390, height: 780 }, locale: 'en-US' });
  await page.addInitScript(watchPage);
  await page.goto(address);
  await passOnboarding(page);
  await page.evaluate(async (text) => {
    const { store, flush } = window.brelvio;
    store.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: JSON.parse(text) } });
    await flush();
  }, diary);
  return page;
}

/** Takes the pages in turns, so that a busy moment of the machine slows them alike. Gives each one's times. */
async function inTurns(pages, time) {
  const times = pages.map(() => []);
  for (let run = 0; run < RUNS; run++) {
    for (const [at, page] of pages.entries()) times[at].push(await time(page));
  }
  return times;
}

/** `diaryOf` gives a diary of a size as JSON. */
export async function timeHome(browser, address, diaryOf) {
  const pages = [];
  for (const size of sizes) pages.push(await openHome(browser, address, await diaryOf(size)));
  const starts = await inTurns(pages, timeStart);
  const saves = await inTurns(pages, timeSave);
  await Promise.all(pages.map((page) => page.close()));
  return compareSizes(
    'The home screen, until its feed stands',
    ['from the restored state', 'from the press on "Save"', 'the whole start'],
    starts.map((runs, at) =>
      [runs.map(({ feed }) => feed), saves[at], runs.map(({ whole }) => whole)].map(medianOf),
    ),
  );
}
