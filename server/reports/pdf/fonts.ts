import type { Font } from 'fontkit';
import { nodeRequire } from './nodeRequire';

export type Weight = 400 | 500;

const roboto = (script: string) => (weight: Weight) => `roboto/files/roboto-${script}-${weight}`;

/** Each character is set in the first of these that has it. The last looks like pixels, but has them all. */
const files: readonly ((weight: Weight) => string)[] = [
  ...['latin', 'latin-ext', 'cyrillic'].map(roboto),
  (weight) => `nanum-gothic/files/nanum-gothic-korean-${weight === 400 ? 400 : 700}`,
  (weight) => `noto-sans-sc/files/noto-sans-sc-chinese-simplified-${weight}`,
  () => 'unifontex/files/unifontex-latin-400',
];

const opened = new Map<string, { readonly path: string; readonly font: Font }>();

function open(file: string) {
  if (!opened.has(file)) {
    const path = nodeRequire.resolve(`@fontsource/${file}-normal.woff`);
    opened.set(file, { path, font: nodeRequire('fontkit').openSync(path) });
  }
  return opened.get(file)!;
}

/** The path of the font for a character. */
export function fontFor(character: string, weight: Weight): string {
  const code = character.codePointAt(0) ?? 0;
  const file = files.find((each) => open(each(weight)).font.hasGlyphForCodePoint(code)) ?? files[0]!;
  return open(file(weight)).path;
}
