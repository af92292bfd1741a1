// Takes the README's pictures in the built app. Run it after changing what they show.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { ensureChromium } from './lib/browser.mjs';
import { passOnboarding } from './lib/passOnboarding.mjs';
import { ensurePackages, root, run } from './lib/run.mjs';
import { serve } from './lib/serve.mjs';

/**
 * An ES module has no require of its own. This one loads the bundled diary, which is CommonJS, and
 * finds the font files inside their package.
 */
const require = createRequire(import.meta.url);
const built = path.join(root, 'dist/pictures');

/**
 * The name becomes the file name in docs/pictures, and show takes a freshly opened app to the
 * view. An entry without a colorScheme gets the browser's default.
 */
const pictures = [
  { name: 'home', show: (page) => setSeverity(page, 4) },
  { name: 'record', colorScheme: 'dark', show: beginRecord },
  { name: 'timeline', show: (page) => openResults(page, 'Timeline') },
  { name: 'calendar', show: (page) => openResults(page, 'Calendar') },
];

ensurePackages();
// This stage opens the test hook, without the version text of the developer build.
run('expo', ['export', '--platform', 'web', '--output-dir', built], {
  env: { BRV_BUGSNAG_STAGE: 'dev' },
  stdio: ['ignore', 'ignore', 'inherit'],
});
/**
 * openApp reads diary, now, app and browser from the module, so all four must be set before the
 * loop calls it.
 */
const { diary, now } = await loadDiary();
const { chromium } = await import('playwright-core');

const app = await serve(built);
const browser = await chromium.launch({ executablePath: ensureChromium(), args: ['--disable-lcd-text'] });
try {
  for (const { name, colorScheme, show } of pictures) {
    // A new page has storage of its own, so no picture sees what an earlier one pressed, and each
    // passes the onboarding again.
    const page = await openApp(colorScheme);
    await show(page);
    await page.mouse.wheel(0, -1000); // presses may have scrolled the page
    await page.waitForTimeout(1500); // the animations end
    await page.screenshot({ path: path.join(root, `docs/pictures/${name}.png`) });
    await page.close();
  }
} finally {
  // An open server would keep Node running after the last picture.
  await browser.close();
  app.close();
}

/**
 * Bundles the TypeScript diary and its imports into one CommonJS file, which Node can load without
 * knowing the project's path aliases.
 */
async function loadDiary() {
  const { build } = await import('esbuild');
  const outfile = path.join(root, 'build/pictureDiary.cjs');
  await build({
    entryPoints: [path.join(root, 'scripts/pictures/diary.ts')],
    outfile,
    bundle: true,
    platform: 'node',
  });
  return require(outfile);
}

async function openApp(colorScheme) {
  const page = await browser.newPage({
    viewport: { width: 448, height: 880 },
    locale: 'en-US',
    timezoneId: 'UTC',
    permissions: ['notifications'],
    colorScheme,
  });
  // The clock and the font must be in place before goto, because init scripts reach only pages
  // loaded after them. The page's time starts where the diary ends, whatever today's date is.
  await page.clock.install({ time: now });
  await lendRoboto(page);
  await page.goto(app.address);
  await passOnboarding(page);
  // This function runs in the browser and can't see the script's variables, so the diary goes in
  // as an argument. The store is reachable only through the test hook.
  await page.evaluate((records) => {
    const { dispatch } = window.brelvio.store;
    dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records }, shouldFilter: true });
    for (const name of ['Heat', 'Massage'])
      dispatch({ type: 'CHECK_OVERLAY', payload: { field: 'alleviating_factor', name } });
  }, diary);
  return page;
}

/** A phone has this font, a computer may not. As bytes it also reaches the charts' frames, which load nothing. */
async function lendRoboto(page) {
  for (const weight of ['400', '500', '700']) {
    const file = require.resolve(`@fontsource/roboto/files/roboto-latin-${weight}-normal.woff2`);
    await page.addInitScript(
      ({ weight, bytes }) => document.fonts.add(new FontFace('Roboto', new Uint8Array(bytes), { weight })),
      { weight, bytes: [...readFileSync(file)] },
    );
  }
}

/**
 * Presses at so many tenths of the slider's width: severity 4 on a slider 300 pixels wide lands at
 * 120.
 */
async function setSeverity(page, severity) {
  const slider = page.getByRole('slider');
  const { width, height } = await slider.boundingBox();
  await slider.click({ position: { x: (width * severity) / 10, y: height / 2 } });
}

async function beginRecord(page) {
  await setSeverity(page, 7);
  await page.getByRole('button', { name: 'Add pain record' }).first().click();
  await page.getByRole('button', { name: 'Where does it hurt?' }).click();
  for (const name of ['Back', 'Neck']) await page.getByRole('checkbox', { name }).click();
}

/**
 * The chart is drawn in a frame. Without waiting for its svg, the picture could show the frame
 * empty.
 */
async function openResults(page, name) {
  await page.getByRole('tab', { name: 'Results' }).click();
  await page.getByRole('tab', { name }).click();
  await page.frameLocator('iframe').locator('svg').first().waitFor();
}
