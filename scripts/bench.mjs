// Measures the app's own code in Chromium, on the browser's real storage. Add a section in bench/page.ts.
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { ensureChromium } from './lib/browser.mjs';
import { developerBuild, ensurePackages, root, run } from './lib/run.mjs';
import { serve } from './lib/serve.mjs';

ensurePackages();
run('node', ['scripts/writeBuildValues.cjs'], { env: developerBuild });
const executablePath = ensureChromium();
const { build } = await import('esbuild');
const { chromium } = await import('playwright-core');

const folder = mkdtempSync(path.join(tmpdir(), 'brelvio-bench-'));
writeFileSync(path.join(folder, 'index.html'), '<!doctype html><script src="/page.js"></script>');
await build({
  entryPoints: [path.join(root, 'scripts/bench/page.ts')],
  outfile: path.join(folder, 'page.js'),
  bundle: true,
  minify: true,
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
  define: { 'process.env': '{"NODE_ENV":"production"}', __DEV__: 'false', global: 'window' },
  logLevel: 'error',
});

const server = await serve(folder);
const browser = await chromium.launchPersistentContext(path.join(folder, 'profile'), { executablePath });
try {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.goto(server.address);
  const count = await page.evaluate(() => window.sections.length);
  for (let index = 0; index < count; index++) {
    const { title, columns, rows } = await page.evaluate(async (at) => {
      const section = window.sections[at];
      return { title: section.title, columns: section.columns, rows: await section.run() };
    }, index);
    const lines = [['', ...columns], ...rows];
    const widths = lines[0].map((_, column) => Math.max(...lines.map((line) => line[column].length)));
    const print = (line) =>
      console.log(
        line.map((cell, at) => (at ? cell.padStart(widths[at]) : cell.padEnd(widths[at]))).join('  '),
      );
    console.log(`\n${title}`);
    lines.forEach(print);
  }
} finally {
  await browser.close();
  server.close();
  rmSync(folder, { recursive: true, force: true });
}
