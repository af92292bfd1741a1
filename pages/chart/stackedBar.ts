/*
 * Draws counts as one upright bar of colored segments, with a name and a percentage beside each.
 * The two exported functions only choose keys, counts and colors. makeStackedBar works out the
 * segments and label widths, then the layout, and draws last, because the bar's size and place
 * depend on the widest label. Texts come from the current translations, so a change of language
 * needs a new drawing.
 */
import type { ChartTextTable, Size } from '@/modules/Insights/Chart/contract';
import type { ProcessedData } from '@/modules/Insights/model';
import { percentText, shorten, spreadLabels } from './labels';
import { translate } from './language';
import { add, addDrawing, addText, textWidth } from './svg';

type Share = readonly [name: keyof ChartTextTable, count: number, color: string];

const FONT_SIZE = 14;
const LABEL_HEIGHT = 22;
const TOP = 12;
const CONNECTOR = 25;
const BAR_WIDTH = { most: 70, least: 30 };

export function makePainDurationBar(counts: ProcessedData['painDurations'], size: Size): void {
  makeStackedBar('duration-svg', size, [
    ['less_hour', counts.less_hour, '#eef2f5'],
    ['less_three', counts.less_three, '#a9d7ee'],
    ['less_six', counts.less_six, '#336f8b'],
    ['less_twelve', counts.less_twelve, '#1b4e69'],
    ['less_twenty_four', counts.less_twenty_four, '#0e384e'],
    ['twenty_four', counts.twenty_four, '#012345'],
    ['more_twenty_four', counts.more_twenty_four, '#123456'],
  ]);
}

export function makePainTypeBar(counts: ProcessedData['painTypes'], size: Size): void {
  makeStackedBar('paintype-svg', size, [
    ['content_Breakthrough', counts.Breakthrough, '#eef2f5'],
    ['content_Intermittent', counts.Intermittent, '#a9d7ee'],
    ['content_Constant', counts.Constant, '#61a3c5'],
  ]);
}

/** Each label stands on a line that leads to the lower edge of its segment. */
function makeStackedBar(className: string, { width, height }: Size, shares: readonly Share[]): void {
  const total = shares.reduce((sum, [, count]) => sum + count, 0);
  // Without any count there are no shares to work out. Nothing is drawn, and the page reports a
  // height of 0.
  if (total <= 0) return;
  const widthOf = (text: string) => textWidth(text, FONT_SIZE);
  const bottom = height - 6;
  let edge = TOP;
  const segments = shares
    .filter(([, count]) => count > 0)
    .map(([key, count, color]) => {
      // Each segment begins where the one above ended: with counts 1 and 3 and a height of 200 to
      // share out, the edges lie 50 and 200 below TOP.
      const top = edge;
      edge += (count / total) * (bottom - TOP);
      return { name: translate(key), percent: ` (${percentText(count, total)})`, color, top, edge };
    });

  // Long labels take room from the margin first, then from the bar, and only then lose letters.
  const widest = Math.ceil(Math.max(...segments.map(({ name, percent }) => widthOf(name + percent))));
  // In a width of 300, a widest label of 120 leaves 153, so the bar gets its full 70 and is
  // centered with its labels. One of 220 leaves 53, all for the bar. One of 260 leaves 13; the bar
  // stops at 30, and the room of 244 shortens the label.
  const spare = width - widest - CONNECTOR - 2;
  const barWidth = Math.max(BAR_WIDTH.least, Math.min(BAR_WIDTH.most, spare));
  const barLeft = 1 + Math.max(0, (spare - barWidth) / 2);
  const labelLeft = barLeft + barWidth + CONNECTOR;
  const room = Math.min(widest + 1, width - labelLeft);
  const edges = segments.map((segment) => segment.edge);
  const places = spreadLabels(edges, LABEL_HEIGHT, bottom, LABEL_HEIGHT);

  const drawing = addDrawing(className, width, height);
  segments.forEach(({ name, percent, color, top, edge: lowerEdge }, at) => {
    const place = places[at] ?? lowerEdge;
    const box = { x: barLeft, y: top, width: barWidth, height: lowerEdge - top };
    add(drawing, 'rect', { ...box, class: 'chart-bar', fill: color });
    const line = `M${barLeft + barWidth},${lowerEdge}L${labelLeft},${place}h${room}`;
    add(drawing, 'path', { class: 'chart-line', d: line });
    // The percentage's width is set aside first, so only the name loses letters.
    const label = shorten(name, room - widthOf(percent), widthOf) + percent;
    addText(drawing, label, { x: labelLeft, y: place - 4, 'font-size': FONT_SIZE });
  });
}
