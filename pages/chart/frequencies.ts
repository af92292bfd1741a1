import { type ScaleLinear, scaleLinear } from 'd3-scale';
import { meaningOfChange, type Metric, metricOf } from '@/modules/Insights/meaningOfChange';
import type { FrequencyData, ParserSection } from '@/modules/Insights/model';
import { scoreColor, severityColor } from './colors';
import { inTwoLines, percentText, shorten, withoutOverlaps } from './labels';
import { numberText, translate } from './language';
import { add, addDrawing, addText, type Shape, textWidth } from './svg';
import { countTicks } from './ticks';
import { type Fragment, offerTooltips } from './tooltip';

const FONT_SIZE = 14;
const SMALL_FONT_SIZE = 12;
const SMALL_LINE_HEIGHT = 15;
const ROW = 32;
const BAR = 18;
const GAP = 7;
const TOP = 8;
const WIDEST_NAME = 280;
const AXIS_HEIGHT = 56;
/** Leaves room for a tooltip when there is only one bar. */
const LEAST_HEIGHT = 130;

const widthOf = (text: string) => textWidth(text, FONT_SIZE);

const ofPain = {
  colorOf: severityColor,
  title: 'number_of_pain_records',
  average: 'other_section_severity_txt',
  averageOf: 'severity',
} as const;
const ofReflections = {
  colorOf: scoreColor,
  title: 'number_of_daily_reflections',
  average: 'meaningful_section_severity_txt',
  averageOf: 'reflection score',
} as const;

/** One bar for each value: as long as its number of records, and coloured by their average. */
export function makeFrequenciesChart(section: ParserSection, width: number, isAllTime: boolean): void {
  const total = section.representative_bar.numerator;
  if (total === 0) return;
  const kind = section.id === 'meaningful_activities' ? ofReflections : ofPain;
  const rows = section.items.flatMap(({ name, name_encoded, bar_chart_data: data }) =>
    data ? { name, name_encoded, data, percent: percentText(data.num_records, total) } : [],
  );

  const widestName = Math.max(0, ...rows.map(({ name }) => widthOf(name)));
  const nameRoom = Math.min(Math.ceil(widestName), width / 2 - GAP, WIDEST_NAME);
  const left = nameRoom + GAP + 1;
  // The axis is as long as its last number and the percent after each bar allow.
  const perRecord = Math.min(
    (width - left - widthOf(String(total)) / 2 - 2) / total,
    ...rows.map(({ data, percent }) => (width - left - GAP - widthOf(percent) - 2) / data.num_records),
  );
  const x = scaleLinear([0, 1], [left, left + perRecord]);
  const middleOf = (row: number) => TOP + (row + 0.5) * ROW;
  const bottom = TOP + rows.length * ROW;

  const drawing = addDrawing('frequencies-svg', width, Math.max(bottom + AXIS_HEIGHT, LEAST_HEIGHT));
  drawing.attr('font-size', FONT_SIZE);
  rows.forEach(({ name, data, percent }, row) => {
    const onRow = { y: middleOf(row), dy: '0.35em' };
    const end = x(data.num_records);
    drawName(drawing, name, nameRoom, left - GAP, onRow.y);
    const box = { x: left, y: onRow.y - BAR / 2, width: Math.max(1, end - left), height: BAR };
    add(drawing, 'rect', { ...box, class: 'frequencies-bar', fill: kind.colorOf(data.avg_severity_rounded) });
    addText(drawing, percent, { ...onRow, class: 'frequencies-bar-text', x: end + GAP });
  });
  drawCountAxis(add(drawing, 'g', { class: 'frequencies-xaxis' }), x, total, bottom);
  const title = shorten(translate(kind.title), width, widthOf);
  addText(drawing, title, { class: 'frequencies-records-text centered', x: width / 2, y: bottom + 48 });

  // The whole row answers: a short bar is hard to hit, and a shortened name asks to be read.
  offerTooltips(drawing, (pointerX, pointerY) => {
    const at = Math.floor((pointerY - TOP) / ROW);
    const row = rows[at];
    if (!row) return undefined;
    const lines = describe(row.data, kind, metricOf(section.id, row.name_encoded), isAllTime);
    const color = kind.colorOf(row.data.avg_severity_rounded);
    return { title: row.name, lines, color, x: pointerX, y: middleOf(at) };
  });
}

/** In smaller letters when it takes two lines, so that those stay within the row. */
function drawName(drawing: Shape<'svg'>, name: string, room: number, right: number, middle: number): void {
  const isShort = widthOf(name) <= room;
  const fontSize = isShort ? FONT_SIZE : SMALL_FONT_SIZE;
  const lines = isShort ? [name] : inTwoLines(name, room, (text) => textWidth(text, SMALL_FONT_SIZE));
  lines.forEach((line, at) => {
    const y = middle + (at - (lines.length - 1) / 2) * SMALL_LINE_HEIGHT;
    addText(drawing, line, { class: 'right', x: right, y, dy: '0.35em', 'font-size': fontSize });
  });
}

function drawCountAxis(axis: Shape, x: ScaleLinear<number, number>, total: number, y: number) {
  const labelsFor = (steps: number) =>
    countTicks(total, steps).map((count) => ({ count, center: x(count), width: widthOf(String(count)) }));
  let steps = 5;
  while (steps > 1 && withoutOverlaps(labelsFor(steps)).length < labelsFor(steps).length) steps -= 1;

  add(axis, 'path', { class: 'domain', d: `M${x(0)},${TOP}V${y}H${x(total)}` });
  for (const { count, center } of labelsFor(steps)) {
    add(axis, 'path', { class: 'tick', d: `M${center},${y}v5` });
    addText(axis, count, { class: 'centered', x: center, y: y + 22 });
  }
}

/** All time has nothing to be compared with. */
function describe(
  data: FrequencyData,
  kind: typeof ofPain | typeof ofReflections,
  countOf: Metric,
  isAllTime: boolean,
): Fragment[][] {
  const average = `${translate(kind.average)}: ${data.avg_severity === null ? '–' : numberText(data.avg_severity)} `;
  const count = `${translate('tooltip_records_txt')}: ${data.num_records} `;
  if (isAllTime) return [[average], [count]];
  if (!data.has_change_data) return [[average], [count, translate('tooltip_new')]];
  return [
    [average, changeMark(kind.averageOf, data.avg_severity_change)],
    [count, changeMark(countOf, data.num_records_change)],
  ];
}

function changeMark(metric: Metric, change: number): Fragment {
  if (change === 0) return translate('tooltip_no_change_txt');
  const size = numberText(Math.abs(change));
  const meaning = meaningOfChange(metric, change);
  const [direction, sign] = change > 0 ? ['rise', '+'] : ['fall', '−'];
  return {
    text: size,
    className: `${direction} ${meaning}`,
    label: translate(`change_${meaning}`, `${sign}${size}`),
  };
}
