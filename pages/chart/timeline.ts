/*
 * Draws daily scores as lines over time, with trend lines, zooming and tooltips. makeTimelineGraph
 * turns the points into series, each with its own group, and show draws all of them for a span of
 * time. Zooming calls show again with another scale, which the search for a tooltip's point then
 * uses too, so that pointer and drawing agree. toggleTimelineChart finds the groups by class and
 * hides or shows them without drawing anew.
 */
import { type ScaleLinear, scaleLinear } from 'd3-scale';
import { selectAll } from 'd3-selection';
import { type D3ZoomEvent, zoom, zoomIdentity } from 'd3-zoom';
import type { Points, Size } from '@/modules/Insights/Chart/contract';
import { seriesColors, type SeriesKey } from '@/modules/Insights/Chart/seriesColors';
import type { DailyScorePoint, GraphOptions, ParserDateRange } from '@/modules/Insights/model';
import { roundWithPrecision } from '@/modules/Insights/parser/rounding';
import { dateInFigures, numberText, translate } from './language';
import { around, type Sample, thinOut, trendOf } from './series';
import { add, addDrawing, addText, type Shape } from './svg';
import { DAY, midnightOf } from './ticks';
import { drawScoreAxis, drawTimeAxis, type Plot, plotOf } from './timelineAxes';
import { hideTooltip, offerTooltips, type Tooltip } from './tooltip';

type Scale = ScaleLinear<number, number>;

interface Series {
  readonly key: SeriesKey;
  readonly samples: readonly Sample[];
  readonly lineWidth: number;
  /** The days behind the samples, for a series that shows dots and tooltips. */
  readonly points?: Points;
}

/** How far from a point a finger may land. */
const REACH = 24;
/** How much larger a dot is that has to be noticed. */
const RIM = 2;
const FEWEST_DAYS_SHOWN = 2;

export function makeTimelineGraph(
  points: Points,
  range: ParserDateRange,
  size: Size,
  options: GraphOptions,
  secondPoints?: Points,
): void {
  const [start, end] = [midnightOf(range.start_date), midnightOf(range.end_date)];
  const plot = plotOf(size, start, end);
  if (plot.right <= plot.left || plot.bottom <= plot.top) return;
  // A range of one day has equal ends, and d3 then puts it in the middle of the plot.
  const wholeSpan = scaleLinear([start, end], [plot.left, plot.right]);
  const y = scaleLinear([options.minY, options.maxY], [plot.bottom, plot.top]);
  let x = wholeSpan;

  const drawing = addDrawing('timeline-svg', size.width, size.height);
  drawScoreAxis(add(drawing, 'g', { class: 'y axis' }), y, plot);
  const timeAxis = add(drawing, 'g', { class: 'x axis xaxis' });
  if (points.length === 0 && !secondPoints) {
    const middle = { x: (plot.left + plot.right) / 2, y: y(6.5), dy: '0.35em' };
    addText(drawing, translate('data_none_reported'), { ...middle, class: 'note centered' });
  }

  const layer = addClippedLayer(drawing, plot, options.dataPointSize + RIM);
  // Groups are added in the order of seriesOf, so a later series covers an earlier one.
  const allSeries = seriesOf(points, secondPoints, options.lineWidth).map((series) => ({
    ...series,
    group: add(layer, 'g', { class: series.key, color: seriesColors[series.key] }),
  }));

  const show = (span: Scale) => {
    x = span;
    drawTimeAxis(timeAxis, x, plot, size.width);
    for (const series of allSeries) drawSeries(series.group, series, x, y, options.dataPointSize);
  };
  show(wholeSpan);
  if (!options.disableZoom) allowZoom(drawing, plot, wholeSpan, show);

  offerTooltips(drawing, (pointerX, pointerY) => {
    // A group that was never toggled has no such attribute and counts as shown.
    const shown = allSeries.filter(({ group }) => group.attr('visibility') !== 'hidden');
    const hit = nearestPoint(shown, x, y, pointerX, pointerY);
    return hit && { ...hit, ...describe(hit.point), dotRadius: options.dataPointSize + RIM };
  });
}

/**
 * The key is also the class of the group. A new drawing makes new groups, so all series are
 * visible again after it.
 */
export function toggleTimelineChart(series: SeriesKey, visible: boolean): void {
  hideTooltip();
  selectAll(`g.${series}`).attr('visibility', visible ? 'visible' : 'hidden');
}

/** From the bottom up. A graph of one series has no daily high and low. */
function seriesOf(points: Points, secondPoints: Points | undefined, lineWidth: number): Series[] {
  // A day without a high or low takes its score, which keeps the line unbroken.
  const samplesOf = (days: Points, field: 'score' | 'high' | 'low') =>
    days.map((day) => ({ date: day.date, value: day[field] ?? day.score }));
  const scores = samplesOf(points, 'score');
  const line: Series = { key: 'pathline', samples: scores, lineWidth, points };
  if (!secondPoints) return [line, { key: 'trendline', samples: trendOf(scores), lineWidth }];

  const secondScores = samplesOf(secondPoints, 'score');
  return [
    { key: 'dailyhighline', samples: samplesOf(points, 'high'), lineWidth },
    { key: 'dailylowline', samples: samplesOf(points, 'low'), lineWidth },
    { key: 'secondary-pathline', samples: secondScores, lineWidth, points: secondPoints },
    line,
    { key: 'trendline', samples: trendOf(scores), lineWidth: 2 },
    { key: 'secondary-trendline', samples: trendOf(secondScores), lineWidth: 2 },
  ];
}

/** Cuts off what zooming moves out of the plot, but leaves a dot on its edge whole. */
function addClippedLayer(drawing: Shape<'svg'>, { left, right, top, bottom }: Plot, rim: number): Shape {
  const area = { x: left - rim, y: top - rim, width: right - left + 2 * rim, height: bottom - top + 2 * rim };
  add(add(drawing, 'clipPath', { id: 'clip' }), 'rect', area);
  return add(drawing, 'g', { 'clip-path': 'url(#clip)' });
}

function drawSeries(group: Shape, series: Series, x: Scale, y: Scale, dotRadius: number): void {
  const [start = 0, end = 0] = x.domain();
  const shown = around(series.samples, start, end);
  // One column per pixel, with at most two days each: 3000 days on 300 pixels leave about 600
  // places.
  const places = thinOut(shown, (date) => Math.round(x(date))).map(
    ({ date, value }) => `${x(date).toFixed(1)},${y(value).toFixed(1)}`,
  );
  // Removes the last drawing but keeps the group, so a hidden series stays hidden while zooming.
  group.text(null);
  if (places.length === 0) return;
  add(group, 'path', { class: 'line', d: `M${places.join('L')}`, 'stroke-width': series.lineWidth });
  // Dots that would run into one another only hide the line. A single day has no line, and so needs a larger dot.
  const isAlone = shown.length === 1;
  // On 300 pixels with a radius of 4, up to 75 days show dots.
  const haveRoom = shown.length * dotRadius <= x(end) - x(start);
  if (isAlone || (series.points && haveRoom)) {
    const width = 2 * (isAlone ? dotRadius + RIM : dotRadius);
    // Every place becomes a line of no length, as in "M10,20h0M30,40h0", so one path holds all
    // dots. Such lines only show with round or square caps, which the styles have to set, and
    // their width is the dot's diameter.
    add(group, 'path', { class: 'dots', d: `M${places.join('h0M')}h0`, 'stroke-width': width });
  }
}

/** Pinch or wheel to zoom, drag to move, double tap or double click to see everything again. */
function allowZoom(drawing: Shape<'svg'>, plot: Plot, wholeSpan: Scale, show: (span: Scale) => void): void {
  const [start = 0, end = 0] = wholeSpan.domain();
  const area: [[number, number], [number, number]] = [
    [plot.left, plot.top],
    [plot.right, plot.bottom],
  ];
  // The span can shrink to two days: 30 days between the ends allow a factor of 15. For very short
  // ranges the limit stays at 1, and the area keeps the drawing from being moved past its ends.
  const behavior = zoom<SVGSVGElement, unknown>()
    .scaleExtent([1, Math.max(1, (end - start) / DAY / FEWEST_DAYS_SHOWN)])
    .extent(area)
    .translateExtent(area)
    .touchable(true)
    .on('zoom', ({ transform }: D3ZoomEvent<SVGSVGElement, unknown>) => {
      // An open tooltip would stay where its point was before the zoom.
      hideTooltip();
      // rescaleX returns a copy, so setting its domain leaves wholeSpan as it was for the next
      // event.
      const span = transform.rescaleX(wholeSpan);
      // A hair before the first midnight would be labelled as the day before.
      show(transform.k === 1 ? wholeSpan : span.domain(span.domain().map(Math.round)));
    });
  // The double-click handler replaces the one that the behavior sets under the same name and that
  // would zoom in, so it must come after the call. d3 also runs it for a double tap.
  drawing
    .classed('zoomable', true)
    .call(behavior)
    .on('dblclick.zoom', () => drawing.call(behavior.transform, zoomIdentity));
}

/**
 * Undefined when no point lies within REACH. Series without points, such as the trend lines, are
 * passed over.
 */
function nearestPoint(allSeries: readonly Series[], x: Scale, y: Scale, pointerX: number, pointerY: number) {
  const [start = 0, end = 0] = x.domain();
  let nearest;
  let shortest = REACH;
  for (const { key, points = [] } of allSeries) {
    for (const point of points) {
      if (point.date < start || point.date > end) continue;
      const distance = Math.hypot(x(point.date) - pointerX, y(point.score) - pointerY);
      // At equal distance the later series wins, which is the one drawn on top.
      if (distance > shortest) continue;
      shortest = distance;
      nearest = { point, x: x(point.date), y: y(point.score), color: seriesColors[key] };
    }
  }
  return nearest;
}

function describe({ date, score, records, high }: DailyScorePoint): Pick<Tooltip, 'title' | 'lines'> {
  // Only pain has a daily high.
  const count = translate(
    high === undefined ? 'tooltip_num_of_reflections' : 'tooltip_num_of_records',
    records,
  );
  return {
    title: dateInFigures(new Date(date)),
    lines: [[`${translate('daily_average')}: ${numberText(roundWithPrecision(score))}`], [count]],
  };
}
