// The chart page. The app calls these functions in its web view, and the page answers with short messages.
import './style.css';
import type { ChartPage } from '@/modules/Insights/Chart/contract';
import { makeCalendarChart } from './calendar';
import { makeFrequenciesChart } from './frequencies';
import { initTranslations } from './language';
import { post } from './post';
import { makePainDurationBar, makePainTypeBar } from './stackedBar';
import { makeTimelineGraph, toggleTimelineChart } from './timeline';
import { hideTooltip } from './tooltip';

const graph = document.body.appendChild(document.createElement('div'));
graph.id = 'graph';

/** Clears the page for a chart, and tells the app how high that turned out. */
function drawing<Values extends unknown[]>(make: (...values: Values) => void) {
  return (...values: Values) => {
    hideTooltip();
    graph.textContent = '';
    make(...values);
    const height = graph.querySelector('svg')?.getAttribute('height') ?? '0';
    post(`FINISHED${JSON.stringify({ height })}`);
  };
}

const page: ChartPage = {
  initTranslations,
  drawSeverityGraph: drawing(makeTimelineGraph),
  drawTimelineGraph: drawing((points, range, size, options, secondPoints) =>
    makeTimelineGraph(points, range, size, { ...options, disableZoom: false }, secondPoints),
  ),
  toggleTimelineChart,
  drawPainDurationBar: drawing(makePainDurationBar),
  drawPainTypeBar: drawing(makePainTypeBar),
  drawFrequenciesChart: drawing(makeFrequenciesChart),
  drawCalendars: drawing(makeCalendarChart),
};

Object.assign(window, page);
