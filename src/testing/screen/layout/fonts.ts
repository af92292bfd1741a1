/*
 * Measures how wide text is by drawing on a canvas. Loading the module registers the font files of
 * one folder, each weight and script under a family name of its own. Measuring then turns a style
 * into a canvas font string that lists these families, and keeps each width it finds. The font
 * paths are relative, so the process has to run where `node_modules` lies.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import type { LetterStyle } from './textRuns';

// The phone's own font lies in one file for each weight and script.
const folder = 'node_modules/@fontsource/roboto/files';
const scripts = new Set<string>();
for (const file of readdirSync(folder)) {
  const [, script, weight] = /^roboto-([a-z-]+)-(300|400|500|700)-normal\.woff2$/.exec(file) ?? [];
  if (!script) continue;
  GlobalFonts.registerFromPath(path.join(folder, file), `Roboto ${weight} ${script}`);
  scripts.add(script);
}

// Stands in for the fonts that a phone takes for other scripts.
GlobalFonts.registerFromPath(
  'node_modules/@fontsource/unifontex/files/unifontex-latin-400-normal.woff2',
  'Unifont',
);

const pen = createCanvas(1, 1).getContext('2d');
const widths = new Map<string, number>();

/** Loads a font that the app brings along. */
export function loadFont(name: string, file: string): void {
  if (!GlobalFonts.registerFromPath(file, name)) throw new Error(`${file} is no font`);
  // Earlier widths may come from a fallback for this family. The strings in `fonts` hold only
  // names, so they stay right.
  widths.clear();
}

function nearestWeight(fontWeight: LetterStyle['fontWeight']): number {
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  // "600" gives 700 and 350 gives 300; "normal" is no number and has become 400 above.
  return weight >= 600 ? 700 : weight >= 500 ? 500 : weight < 400 ? 300 : 400;
}

export const isOwnFont = ({ fontFamily }: LetterStyle) =>
  fontFamily !== undefined && !/^(Roboto|sans-serif)/.test(fontFamily);

const fonts = new WeakMap<LetterStyle, string>();

/** As a canvas wants it. */
export function fontOf(style: LetterStyle): string {
  const font = fonts.get(style) ?? fontFor(style);
  fonts.set(style, font);
  return font;
}

function fontFor(style: LetterStyle): string {
  const weight = nearestWeight(style.fontWeight);
  const families = [...scripts].map((script) => `Roboto ${weight} ${script}`);
  // A canvas takes each letter from the first family that has it, so the app's font goes before
  // the others.
  if (isOwnFont(style)) families.unshift(style.fontFamily!);
  return `${style.fontSize ?? 14}px ${[...families, 'Unifont'].map((name) => `"${name}"`).join(', ')}`;
}

export function widthOf(text: string, style: LetterStyle): number {
  const font = fontOf(style);
  const key = `${font}|${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    pen.font = font;
    width = pen.measureText(text).width;
    widths.set(key, width);
  }
  // Spacing isn't part of the key, so it is added afterwards: "ab" with a spacing of 2 gets 4
  // more.
  return width + (style.letterSpacing ?? 0) * text.length;
}
