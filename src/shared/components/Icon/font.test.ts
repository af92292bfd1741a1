/*
 * Reads the font file directly and checks that each name in the glyph map has a code point the
 * font covers. A name without one would show up in the app as a blank or a box, with no error.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import glyphMap from './glyphMap.json';

/** The code points that the font draws, from the table "cmap" in its form for the basic plane. */
function readCodePoints(font: Buffer): Set<number> {
  // The table records follow a header of 12 bytes and take 16 each, so the third starts at 12 + 2
  // * 16 = 44.
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, index) => 12 + index * 16);
  const cmap = font.readUInt32BE(tables.find((at) => font.toString('latin1', at, at + 4) === 'cmap')! + 8);
  const encodings = Array.from({ length: font.readUInt16BE(cmap + 2) }, (_, index) => cmap + 4 + index * 8);
  const segments = encodings
    .map((at) => cmap + font.readUInt32BE(at + 4))
    .find((at) => font.readUInt16BE(at) === 4)!;
  // This is twice the number of segments, which is also the byte length of each array of 16-bit
  // values. The loop can therefore step by 2 and use `offset` in both arrays.
  const doubledCount = font.readUInt16BE(segments + 6);
  const found = new Set<number>();
  for (let offset = 0; offset < doubledCount; offset += 2) {
    const last = font.readUInt16BE(segments + 14 + offset);
    // The segment's end is part of it: one from 65 to 67 adds 65, 66 and 67.
    for (let code = font.readUInt16BE(segments + 16 + doubledCount + offset); code <= last; code++)
      found.add(code);
  }
  return found;
}

test('the font has a glyph for every name', () => {
  const drawn = readCodePoints(readFileSync(path.join(__dirname, '../../../../assets/fonts/brelvio.ttf')));
  // Comparing the leftover entries with an empty list makes a failure print the names that lack a
  // glyph.
  expect(Object.entries(glyphMap).filter(([, codePoint]) => !drawn.has(codePoint))).toEqual([]);
});
