// Draws the launcher pictures from assets/icon.svg. Run it after changing the drawing.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { ensureChromium } from './lib/browser.mjs';
import { root } from './lib/run.mjs';

const drawing = readFileSync(path.join(root, 'assets/icon.svg'), 'utf8');
const withoutBackground = drawing.replace(/<rect[^>]*\/>/, '');

const browser = await chromium.launch({ executablePath: ensureChromium() });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
for (const [file, svg] of [
  ['icon.png', drawing],
  ['icon-foreground.png', withoutBackground],
]) {
  await page.setContent(`<style>body{margin:0}svg{display:block;width:1024px}</style>${svg}`);
  await page.screenshot({ path: path.join(root, 'assets', file), omitBackground: true });
}
await browser.close();
