import type { CalendarLegend } from '@/modules/Insights/Chart/contract';
import type { CalendarEvent, CalendarMonth } from '@/modules/Insights/model';
import { roundWithPrecision } from '@/modules/Insights/parser/rounding';
import { overlayColors, scoreColor, severityColor } from './colors';
import { shorten } from './labels';
import { dayAndMonth, numberText, translate, twoDigits, weekdayNames } from './language';
import { monthGrid } from './monthGrid';
import { post } from './post';
import { add, addDrawing, addText, moveTo, type Shape, textWidth } from './svg';

const FONT_SIZE = 12;
const WEEKDAY_STRIP = 20;
const DAY_STRIP = 16;
const LEGEND_ROW = 20;
const LEGEND_GAP = 12;
/** In a box of 24 by 24, and broad enough to carry a number. */
const STAR = 'M12 2.1L15.8 7.4L22.1 9.4L18.2 14.7L18.2 21.3L12 19.2L5.8 21.3L5.8 14.7L1.9 9.4L8.2 7.4Z';
const overlayKeys = ['overlay0', 'overlay1', 'overlay2', 'overlay3', 'overlay4', 'overlay5'] as const;

export function makeCalendarChart(
  { year, month, events }: CalendarMonth,
  width: number,
  legend: CalendarLegend,
  horizontalLayout: boolean,
): void {
  const { days, rows } = monthGrid(year, month);
  const entries = Object.entries(legend).flatMap(([list, names]) => names.map((name) => `${list}: ${name}`));
  // One pixel on either side is left for the cells' outline.
  const cell = ((horizontalLayout ? width / 2.5 : width) - 2) / 7;
  const gridHeight = WEEKDAY_STRIP + rows * (cell + DAY_STRIP) + 1;
  const [legendLeft, legendTop] = horizontalLayout
    ? [7 * cell + 2 * LEGEND_GAP, 0]
    : [1, gridHeight + LEGEND_GAP];
  const height = Math.max(gridHeight, legendTop + entries.length * LEGEND_ROW);

  const drawing = addDrawing('calendar-svg', width, height);
  const grid = add(drawing, 'g', moveTo(1, 0));
  add(grid, 'rect', { class: 'calendar-day-name-header', width: 7 * cell, height: WEEKDAY_STRIP });
  weekdayNames().forEach((name, column) => {
    const place = { x: (column + 0.5) * cell, y: WEEKDAY_STRIP / 2, dy: '0.35em' };
    const fontSize = Math.min(FONT_SIZE, ((cell - 4) / textWidth(name, FONT_SIZE)) * FONT_SIZE);
    addText(grid, name, { ...place, class: 'calendar-day-name-header-text centered', 'font-size': fontSize });
  });

  const eventsByDay = new Map(events.map((event) => [new Date(event.date).getDate(), event]));
  for (const { day, column, row } of days) {
    const place = moveTo(column * cell, WEEKDAY_STRIP + row * (cell + DAY_STRIP));
    const group = add(grid, 'g', { ...place, class: `day day-${twoDigits(day)}` });
    const event = eventsByDay.get(day);
    drawDay(group, day, cell, event);
    group.attr('aria-label', spokenDay(new Date(year, month, day), event, entries));
    onPress(group, () => post(`calendar-${twoDigits(day)}-${month + 1}-${year}`));
  }
  drawLegend(add(drawing, 'g', moveTo(legendLeft, legendTop)), entries, width - legendLeft);
}

/** "Apr 16, Pain Severity 7, Daily Reflection Score 4, Location: Head": the eye tells these apart by form and colour. */
function spokenDay(date: Date, event: CalendarEvent | undefined, overlays: readonly string[]): string {
  const { severity = null, function: score = null } = event ?? {};
  return [
    dayAndMonth(date),
    severity !== null && `${translate('calendar_severity')} ${numberText(roundWithPrecision(severity))}`,
    score !== null && `${translate('calendar_score')} ${numberText(roundWithPrecision(score))}`,
    ...overlays.filter((_, at) => event?.[overlayKeys[at]!]),
  ]
    .filter(Boolean)
    .join(', ');
}

function onPress(shape: Shape, press: () => void): void {
  shape.attr('role', 'button').attr('tabindex', 0).on('click', press);
  shape.on('keydown', ({ key }: KeyboardEvent) => (key === 'Enter' || key === ' ') && press());
}

function drawDay(group: Shape, day: number, cell: number, event: CalendarEvent | undefined): void {
  add(group, 'rect', { class: 'calendar-day-header', width: cell, height: DAY_STRIP });
  add(group, 'rect', { class: 'calendar-day', width: cell, height: cell + DAY_STRIP });
  const number = { x: cell / 2, y: DAY_STRIP / 2, dy: '0.35em' };
  addText(group, twoDigits(day), { ...number, class: 'calendar-day-header-text centered' });
  if (event) drawMarks(add(group, 'g', moveTo(0, DAY_STRIP)), event, cell);
}

/** The reflection's star and the pain's circle side by side, and under them two rows of overlays. */
function drawMarks(group: Shape, event: CalendarEvent, cell: number): void {
  const size = Math.min((cell - 3) / 2, 36);
  const y = (cell - 2 * size) / 6 + size / 2 + 1.5;
  const addNumber = (value: number, x: number, className: string) =>
    addText(group, numberText(value), {
      class: `${className} centered`,
      x,
      y,
      dy: '0.35em',
      'font-size': size / 1.8,
    });

  if (event.function !== null) {
    const score = roundWithPrecision(event.function);
    const x = cell / 4 + 0.5;
    const transform = `translate(${x},${y}) scale(${size / 23}) translate(-12,-12.5)`;
    add(group, 'path', { class: 'calendar-function-star', d: STAR, transform, color: scoreColor(score) });
    addNumber(score, x, 'calendar-function-star-text');
  }
  if (event.severity !== null) {
    const severity = roundWithPrecision(event.severity);
    const x = (3 * cell) / 4 - 0.5;
    const circle = { cx: x, cy: y, r: size / 2, fill: severityColor(severity) };
    add(group, 'circle', { ...circle, class: 'calendar-severity-circle' });
    addNumber(severity, x, 'calendar-severity-circle-text');
  }

  const side = cell / 6.66;
  const top = y + size / 2;
  const gap = (cell - top - 2 * side) / 3;
  overlayKeys.forEach((key, at) => {
    if (!event[key]) return;
    const place = { x: (cell * ((at % 3) + 1)) / 4 - side / 2, y: top + gap + (at < 3 ? 0 : side + gap) };
    add(group, 'rect', {
      ...place,
      class: `overlay-${at}`,
      width: side,
      height: side,
      fill: overlayColors[at]!,
    });
  });
}

function drawLegend(group: Shape, entries: readonly string[], width: number): void {
  entries.forEach((entry, at) => {
    const y = (at + 0.5) * LEGEND_ROW;
    const fill = overlayColors[at] ?? 'none';
    add(group, 'rect', { class: `overlay-legend-${at}`, y: y - 5, width: 10, height: 10, fill });
    const text = shorten(entry, width - 21, (part) => textWidth(part, FONT_SIZE));
    addText(group, text, { class: 'overlay-legend-text', x: 20, y, dy: '0.35em' });
  });
}
