/*
 * Turns strokes into an SVG text or a PNG file without any drawing library. For SVG the browser
 * draws the lines; for PNG each pixel is coloured by its distance from them, and the rows are then
 * compressed and packed into chunks. In both, later strokes cover earlier ones.
 */
import { crc32, deflateSync } from 'node:zlib';
import type { Stroke } from './drawings';

/** For a page, which may load nothing from outside. */
export function toSvg(strokes: readonly Stroke[], className: string): string {
  // The first point is written twice, so that a single point becomes a line of no length, which
  // the round ends show as a dot.
  const lines = strokes.map(
    ([color, radius, x, y, ...rest]) =>
      `<polyline points="${[x, y, x, y, ...rest].join(' ')}" stroke="${color}" stroke-width="${2 * radius}"/>`,
  );
  const look = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';
  return `<svg class="${className}" viewBox="0 0 100 100" aria-hidden="true" ${look}>${lines.join('')}</svg>`;
}

/** In pixels. */
const size = 300;

function distanceToLine(x: number, y: number, coordinates: readonly number[]): number {
  let nearest = Infinity;
  for (let index = 0; index < coordinates.length; index += 2) {
    const [fromX, fromY] = [coordinates[index]!, coordinates[index + 1]!];
    const alongX = (coordinates[index + 2] ?? fromX) - fromX;
    const alongY = (coordinates[index + 3] ?? fromY) - fromY;
    // 0 is the start of the piece and 1 its end. From (0, 0) to (10, 0), the point (14, 3) gives
    // 1.4, cut to 1, hence a distance of 5. A lone or last point has length 0, and `|| 1` avoids
    // dividing by it.
    const share = ((x - fromX) * alongX + (y - fromY) * alongY) / (alongX ** 2 + alongY ** 2 || 1);
    const within = Math.min(1, Math.max(0, share));
    nearest = Math.min(nearest, (x - fromX - within * alongX) ** 2 + (y - fromY - within * alongY) ** 2);
  }
  return nearest ** 0.5;
}

/** Rows of RGBA pixels, each after the byte that names its filter (none). The first stroke is the backdrop. */
function paint(strokes: readonly Stroke[]): Uint8ClampedArray {
  const rowLength = 1 + 4 * size;
  const rows = new Uint8ClampedArray(size * rowLength);
  const scale = size / 100;
  for (const [color, radius, ...coordinates] of strokes) {
    const channels = Buffer.from(color.slice(1), 'hex');
    for (let y = 0; y < size; y++) {
      for (let x = 0; x < size; x++) {
        const depth = (radius - distanceToLine(x / scale, y / scale, coordinates)) * scale;
        if (depth <= 0) continue;
        const at = y * rowLength + 1 + 4 * x;
        const cover = Math.min(1, depth);
        // An empty pixel takes the full colour and leaves the soft edge to its alpha, or black
        // would mix in.
        const share = rows[at + 3] ? cover : 1;
        channels.forEach((value, index) => (rows[at + index]! += (value - rows[at + index]!) * share));
        rows[at + 3] ||= 255 * cover;
      }
    }
  }
  return rows;
}

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

/**
 * The length counts the data alone, while the checksum covers the type too.
 */
function chunk(type: string, ...parts: readonly Buffer[]): Buffer {
  const content = Buffer.concat([Buffer.from(type), ...parts]);
  return Buffer.concat([uint32(content.length - type.length), content, uint32(crc32(content))]);
}

/** For the cards: a phone's image view shows no SVG. */
export function toPng(strokes: readonly Stroke[]) {
  const eightBitRgba = Buffer.from([8, 6, 0, 0, 0]);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', uint32(size), uint32(size), eightBitRgba),
    chunk('IDAT', deflateSync(paint(strokes))),
    chunk('IEND'),
  ]);
}
