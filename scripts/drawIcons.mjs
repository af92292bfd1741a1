// Draws the launcher and notification pictures from assets/icon.svg. Run it after changing the drawing.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { ensureChromium } from './lib/browser.mjs';
import { root } from './lib/run.mjs';

const drawing = readFileSync(path.join(root, 'assets/icon.svg'), 'utf8');
const withoutBackground = drawing.replace(/<rect[^>]*\/>/, '');
// The status bar shows only a white outline, and needs no margin.
const outline = withoutBackground.replace('0 0 1024 1024', '240 274 544 544').replace('#52C975', '#fff');

const browser = await chromium.launch({ executablePath: ensureChromium() });
const page = await browser.newPage();
for (const [file, svg, size] of [
  ['icon.png', drawing, 1024],
  ['icon-foreground.png', withoutBackground, 1024],
  ['icon-notification.png', outline, 96],
  ['android/drawable-nodpi/notification_large_icon.png', drawing, 192],
]) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`<style>body{margin:0}svg{display:block;width:${size}px}</style>${svg}`);
  await page.screenshot({ path: path.join(root, 'assets', file), omitBackground: true });
}
await browser.close();
