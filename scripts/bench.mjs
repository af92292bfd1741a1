// Measures the app's own code in Chromium, on the browser's real storage. Add a section in bench/page.ts.
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { timeCharts } from './bench/charts.mjs';
import { timeHome } from './bench/home.mjs';
import { ensureChromium } from './lib/browser.mjs';
import { buildValuesPlugin } from './lib/buildValues.cjs';
import { startLocalServer } from './lib/localServer.mjs';
import { developerBuild, ensurePackages, root, run } from './lib/run.mjs';
import { serve } from './lib/serve.mjs';

ensurePackages();
// Drops the export's normal output and lets its errors through, which keeps the console for the
// tables.
run('node', ['scripts/export.mjs'], { stdio: ['ignore', 'ignore', 'inherit'] });
const executablePath = ensureChromium();
/**
 * Loaded here because static imports would be resolved before ensurePackages has run.
 */
const { build } = await import('esbuild');
const { chromium } = await import('playwright-core');

const folder = mkdtempSync(path.join(tmpdir(), 'brelvio-bench-'));
// The page loads /page.js, which the build below writes into the same folder.
writeFileSync(path.join(folder, 'index.html'), '<!doctype html><script src="/page.js"></script>');
await build({
  entryPoints: [path.join(root, 'scripts/bench/page.ts')],
  outfile: path.join(folder, 'page.js'),
  bundle: true,
  minify: true,
  plugins: [buildValuesPlugin(developerBuild)],
  alias: {
    'react-native': 'react-native-web',
    'node:async_hooks': path.join(root, 'scripts/bench/emptyModule.cjs'),
  },
  // The store's actions show toasts, and so bring the kit along. Nothing here draws it.
  loader: { '.js': 'jsx', '.ttf': 'empty', '.png': 'empty' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
  define: { 'process.env': '{"NODE_ENV":"production"}', __DEV__: 'false', global: 'window' },
  logLevel: 'error',
});

const server = await serve(folder);
const mails = [];
/**
 * Needs the address of the page's server, which therefore starts first. Mails are collected in a
 * list instead of being sent.
 */
const api = await startLocalServer({ appOrigins: [server.address], sendMail: (mail) => mails.push(mail) });
/**
 * The profile lies in the temporary folder, so what the page stores is removed together with it.
 */
const browser = await chromium.launchPersistentContext(path.join(folder, 'profile'), { executablePath });
const app = await serve(path.join(root, 'dist/web'));
const appBrowser = await chromium.launch({ executablePath });
try {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  // Runs in Node and opens the link of the newest mail. It is registered before the page loads, so
  // that the page's script finds it.
  await page.exposeFunction('openMailedLink', async () => (await fetch(mails.at(-1).link)).ok);
  await page.goto(`${server.address}/?api=${api.address}`);
  // A section holds a function, which can't be passed out of the browser. Just the count and an
  // index cross over, and a finished table of plain values comes back.
  const count = await page.evaluate(() => window.sections.length);
  for (let index = 0; index < count; index++) {
    const table = await page.evaluate(async (at) => {
      const section = window.sections[at];
      return { title: section.title, columns: section.columns, rows: await section.run() };
    }, index);
    print(table);
  }
  // Diaries are made in the bench page and handed on as JSON text, so that page must stay open
  // until both timings are done.
  const diaryOf = (size) => page.evaluate((count) => JSON.stringify(window.diaryOf(count)), size);
  print(await timeHome(appBrowser, app.address, diaryOf));
  print(await timeCharts(appBrowser, app.address, diaryOf));
} finally {
  // The browser closes before its profile folder is deleted below.
  await browser.close();
  await appBrowser.close();
  server.close();
  app.close();
  await api.close();
  rmSync(folder, { recursive: true, force: true });
}

function print({ title, columns, rows }) {
  // The empty cell stands above the row names. Cells must be strings, as their length sets the
  // column's width.
  const lines = [['', ...columns], ...rows];
  const widths = lines[0].map((_, column) => Math.max(...lines.map((line) => line[column].length)));
  console.log(`\n${title}`);
  for (const line of lines) {
    console.log(
      line.map((cell, at) => (at ? cell.padStart(widths[at]) : cell.padEnd(widths[at]))).join('  '),
    );
  }
}
