// Keeps labels apart and within the drawing. Measuring is left to the caller.

/** The text, or as much of its beginning as fits with "..." after it. */
export function shorten(text: string, room: number, widthOf: (text: string) => number): string {
  if (widthOf(text) <= room) return text;
  // By code point, so that no emoji is cut in half.
  const letters = [...text];
  const cut = (length: number) => `${letters.slice(0, length).join('').trimEnd()}...`;
  let [fits, tooLong] = [0, letters.length];
  while (tooLong - fits > 1) {
    const length = (fits + tooLong) >> 1;
    if (widthOf(cut(length)) <= room) fits = length;
    else tooLong = length;
  }
  return fits > 0 ? cut(fits) : '';
}

/** Two lines, broken at a blank where one is in the right place. Only what is still too long gets shortened. */
export function inTwoLines(text: string, room: number, widthOf: (text: string) => number): string[] {
  const words = text.split(' ');
  const line = (from: number, to?: number) => words.slice(from, to).join(' ');
  let count = 0;
  while (count < words.length && widthOf(line(0, count + 1)) <= room) count += 1;
  const lines = count > 0 && count < words.length ? [line(0, count), line(count)] : [text];
  return lines.map((part) => shorten(part, room, widthOf));
}

/** A share that rounds to nothing still exists. */
export function percentText(count: number, total: number): string {
  return `${Math.round((count / total) * 100) || '< 1'}%`;
}

/** Places as close to the rising `targets` as they can be, `gap` apart and between `top` and `bottom`. */
export function spreadLabels(targets: readonly number[], top: number, bottom: number, gap: number): number[] {
  let limit = bottom + gap;
  const pushedUp = [...targets].reverse().map((target) => (limit = Math.min(target, limit - gap)));
  limit = top - gap;
  return pushedUp.reverse().map((place) => (limit = Math.max(place, limit + gap)));
}

interface AxisLabel {
  readonly center: number;
  readonly width: number;
}

const AXIS_LABEL_GAP = 6;

/** Of labels from left to right, the two ends and those between them that touch no neighbour. */
export function withoutOverlaps<Label extends AxisLabel>(labels: readonly Label[]): Label[] {
  const areApart = (left: Label, right: Label) =>
    right.center - left.center >= (left.width + right.width) / 2 + AXIS_LABEL_GAP;
  const last = labels[labels.length - 1];
  const kept: Label[] = [];
  for (const label of labels) {
    const before = kept[kept.length - 1];
    if (!before || (areApart(before, label) && (label === last || areApart(label, last!)))) kept.push(label);
  }
  return kept;
}
