/*
 * Lays out and draws the score axis and the time axis of a chart. The area within them is computed
 * first, from the drawing's size and the time span, and both axes are then drawn along its edges.
 * The time axis checks again, from the scale's domain, whether the span crosses a year, so that
 * domain and the span given for the area must agree, or the second label line lacks its room.
 */
import type { ScaleLinear } from 'd3-scale';
import type { Size } from '@/modules/Insights/Chart/contract';
import { withoutOverlaps } from './labels';
import { dayAndMonth } from './language';
import { add, addText, type Shape, textWidth } from './svg';
import { timeTicks } from './ticks';

/** The edges of the area within the axes. */
export interface Plot {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

const FONT_SIZE = 12;
const LINE_HEIGHT = 18;
const TICK = 5;
const WIDE_DRAWING = 700;

const yearOf = (instant: number) => new Date(instant).getFullYear();

export function plotOf({ width, height }: Size, start: number, end: number): Plot {
  const labelLines = yearOf(start) === yearOf(end) ? 1 : 2;
  // One label line in a height of 200 puts the bottom at 200 - 5 - 2 - 18 = 175, two lines put it
  // at 157.
  return { left: 28, right: width - 20, top: 10, bottom: height - TICK - 2 - labelLines * LINE_HEIGHT };
}

export function drawScoreAxis(axis: Shape, y: ScaleLinear<number, number>, plot: Plot): void {
  const { left, right, top, bottom } = plot;
  // Takes the smallest step whose labels stand a line apart. At 10 px per score, 1 gives 10 px and
  // is too tight, 2 gives 20 px and is taken.
  const step = [1, 2, 5].find((scores) => y(0) - y(scores) >= LINE_HEIGHT) ?? 10;
  for (const score of y.ticks(10).filter((tick) => tick % step === 0)) {
    add(axis, 'path', { class: 'grid', d: `M${left},${y(score)}H${right}` });
    add(axis, 'path', { class: 'tick', d: `M${left},${y(score)}h${-TICK}` });
    addText(axis, score, { class: 'right', x: left - TICK - 3, y: y(score), dy: '0.35em' });
  }
  add(axis, 'path', { class: 'domain', d: `M${left},${top}V${bottom}H${right}` });
}

/** A span across New Year names the year under each day. */
export function drawTimeAxis(axis: Shape, x: ScaleLinear<number, number>, plot: Plot, width: number): void {
  const [start = 0, end = 0] = x.domain();
  const withYears = yearOf(start) !== yearOf(end);
  const labelsFor = (limit: number) =>
    timeTicks(start, end, limit).map((tick) => {
      const date = new Date(tick);
      const lines = [dayAndMonth(date), ...(withYears ? [String(date.getFullYear())] : [])];
      const own = Math.max(...lines.map((line) => textWidth(line, FONT_SIZE)));
      // Shifts a label inwards at the drawing's edge, while its tick mark stays at the exact
      // instant.
      const center = Math.min(Math.max(x(tick), own / 2 + 1), width - own / 2 - 1);
      return { tick, lines, center, width: own };
    });

  // Fewer ticks at even steps read better than many with holes. Only a short last step may lose its tick.
  let limit = width > WIDE_DRAWING ? 8 : 4;
  // With 8 labels of which 6 survive, 6 < 7 asks for fewer; with 7 survivors the limit stands.
  while (limit > 2 && withoutOverlaps(labelsFor(limit)).length < labelsFor(limit).length - 1) limit -= 1;

  // Empties the axis, so that drawing again replaces the ticks.
  axis.text(null);
  for (const { tick, lines, center } of withoutOverlaps(labelsFor(limit))) {
    add(axis, 'path', { class: 'tick', d: `M${x(tick)},${plot.bottom}v${TICK}` });
    lines.forEach((line, at) =>
      addText(axis, line, { class: 'centered', x: center, y: plot.bottom + (at + 1) * LINE_HEIGHT + 2 }),
    );
  }
}
