// Builds the app's icon font from assets/glyphs. Run it after changing a drawing, and look at the result.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import paper from 'paper';
import svg2ttf from 'svg2ttf';
import { inkOf, markedFigure } from './lib/ink.mjs';
import { root } from './lib/run.mjs';

const read = (file) => readFileSync(path.join(root, file), 'utf8');
const codePoints = JSON.parse(read('src/shared/components/Icon/glyphMap.json'));
const sources = JSON.parse(read('assets/glyphs/sources.json'));

const packages = {
  mdi: 'node_modules/@mdi/svg/svg',
  healthicons: 'node_modules/healthicons/public/icons/svg/filled',
};

/** Drawings lie on a grid of 24 with a margin of 1, which the font leaves out. */
const grid = 24;
const unitsPerEm = 1100;
const unit = unitsPerEm / (grid - 2);
const ascent = 950;

/**
 * A glyph's own drawing, or what `sources.json` names: "<package>:<picture>", "same:<glyph>",
 * "mirrored:<glyph>" or "<figure>:<marks>".
 */
function drawingOf(name) {
  const own = `assets/glyphs/${name}.svg`;
  if (existsSync(path.join(root, own))) return inkOf(read(own));
  const [from, picture] = (sources[name] ?? '').split(':');
  if (!picture) throw new Error(`No drawing for "${name}"`);
  if (from === 'same') return drawingOf(picture);
  if (from === 'mirrored') return drawingOf(picture).scale(-1, 1, [grid / 2, grid / 2]);
  if (packages[from]) return fillGrid(inkOf(read(`${packages[from]}/${picture}.svg`)));
  return markedFigure(read(`assets/glyphs/figures/${from}.svg`), picture.split(' '));
}

/** The packages leave margins of different widths. */
function fillGrid(ink) {
  const { width, height } = ink.bounds;
  ink.scale((grid - 2.5) / Math.max(width, height));
  ink.position = [grid / 2, grid / 2];
  return ink;
}

function glyph([codePoint, name]) {
  const ink = drawingOf(name);
  // TrueType fills by the direction of the contours and counts upwards from the baseline.
  ink.reorient(false, true);
  ink.transform(new paper.Matrix(unit, 0, 0, -unit, -unit, ascent + unit));
  return `<glyph glyph-name="${name}" unicode="&#${codePoint};" d="${ink.pathData}"/>`;
}

// Two names share a code point: the first one names the glyph.
const names = new Map(
  Object.entries(codePoints)
    .reverse()
    .map(([name, codePoint]) => [codePoint, name]),
);
const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="brelvio" horiz-adv-x="${unitsPerEm}">
<font-face font-family="brelvio" units-per-em="${unitsPerEm}" ascent="${ascent}" descent="${ascent - unitsPerEm}"/>
<missing-glyph/>${[...names].map(glyph).join('\n')}</font></defs></svg>`;

const options = { ts: 0, description: 'Icons of Brelvio', url: '' };
writeFileSync(path.join(root, 'assets/fonts/brelvio.ttf'), svg2ttf(font, options).buffer);
console.log(`assets/fonts/brelvio.ttf holds ${names.size} glyphs.`);
