// What the app and the chart page in `pages/chart` say to each other.
import type {
  CalendarMonth,
  DailyScorePoint,
  GraphOptions,
  ParserDateRange,
  ParserSection,
  ProcessedData,
} from '../model';
import type { en } from '../texts/en';
import type { SeriesKey } from './seriesColors';

export type ChartTextTable = typeof en;

export interface Size {
  readonly width: number;
  readonly height: number;
}

export type Points = readonly DailyScorePoint[];

/** The names of the overlays by the title of their list, in the order of the days' marks. */
export type CalendarLegend = Readonly<Record<string, readonly string[]>>;

/** The page's global functions. A drawing replaces the one before it, and stays within the given size. */
export interface ChartPage {
  /** Comes before every drawing. */
  initTranslations(texts: ChartTextTable, language: string, dateLocale: string): void;
  /** One series of daily scores, without zoom. */
  drawSeverityGraph(points: Points, range: ParserDateRange, size: Size, options: GraphOptions): void;
  /** Pain and reflections together, with zoom. */
  drawTimelineGraph(
    points: Points,
    range: ParserDateRange,
    size: Size,
    options: GraphOptions,
    secondPoints: Points,
  ): void;
  toggleTimelineChart(series: SeriesKey, visible: boolean): void;
  drawPainDurationBar(counts: ProcessedData['painDurations'], size: Size): void;
  drawPainTypeBar(counts: ProcessedData['painTypes'], size: Size): void;
  /** Shows the items' names as they are given. */
  drawFrequenciesChart(section: ParserSection, width: number, isAllTime: boolean): void;
  /** In the horizontal layout the month takes 40% of the width, and the legend stands beside it. */
  drawCalendars(month: CalendarMonth, width: number, legend: CalendarLegend, horizontalLayout: boolean): void;
}

/** `FINISHED{"height":"416"}` after every drawing; `calendar-07-3-2024` when 7 March is pressed. */
export type ChartMessage = `FINISHED${string}` | `calendar-${string}-${number}-${number}`;
