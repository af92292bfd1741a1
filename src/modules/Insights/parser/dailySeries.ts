/*
 * Turns the figures of days into two series, pain severity and reflection scores, each for the
 * current and the compared window. One pass over the days makes each series, and from the series
 * come the averages, the changes and the points of the charts. A window without scores has the
 * average 0 and an empty chart.
 */
import type { DailyScorePoint, ProcessedData } from '../model';
import { type Days, isWithin } from './blocks';
import { averageOf, type FiguresByDay, type Scores } from './dayFigures';
import { roundWithPrecision } from './rounding';

interface DayScores extends Scores {
  readonly day: number;
  readonly average: number;
}

type SeriesFigures = Pick<
  ProcessedData,
  | 'averageSeverity'
  | 'averageSeverityChange'
  | 'averageFunction'
  | 'averageFunctionChange'
  | 'painRecordChange'
  | 'dailyReflectionChange'
  | 'severityChartData'
  | 'functionChartData'
>;

/** "Function" means the score of a daily reflection. */
export function getSeverityAndFunctionChartsData(
  days: FiguresByDay,
  currentDays: Days,
  comparedDays: Days,
  dateOf: (day: number) => number,
): SeriesFigures {
  const severity = calculateChartsData(days, 'severity', currentDays);
  const functioning = calculateChartsData(days, 'function', currentDays);
  const severityBefore = calculateChartsData(days, 'severity', comparedDays);
  const functioningBefore = calculateChartsData(days, 'function', comparedDays);
  return {
    averageSeverity: roundWithPrecision(severity.average),
    averageSeverityChange: averageChange(severity, severityBefore),
    averageFunction: roundWithPrecision(functioning.average),
    averageFunctionChange: averageChange(functioning, functioningBefore),
    painRecordChange: totalChange(severity, severityBefore),
    dailyReflectionChange: totalChange(functioning, functioningBefore),
    severityChartData: points(severity, dateOf, ({ high, low }) => ({ high, low })),
    functionChartData: points(functioning, dateOf),
  };
}

interface Series {
  /** Of the days that have any. */
  readonly scores: readonly DayScores[];
  /** Each day weighs the same, however many entries it has. */
  readonly average: number;
  readonly total: number;
}

function calculateChartsData(days: FiguresByDay, kind: 'severity' | 'function', window: Days): Series {
  const scores: DayScores[] = [];
  let sumOfMeans = 0;
  let total = 0;
  for (const [day, { [kind]: ofDay }] of days) {
    if (!ofDay || !isWithin(day, window)) continue;
    // Has to come before the check for an average, or a day with nothing but unrated entries would
    // drop out of the total.
    total += ofDay.count;
    const average = averageOf(ofDay);
    if (average === null) continue;
    scores.push({ ...ofDay, day, average });
    sumOfMeans += average;
  }
  return { scores, total, average: scores.length === 0 ? 0 : sumOfMeans / scores.length };
}

function averageChange(now: Series, before: Series): number {
  // An earlier average of 0 stands for no scores as well as for real scores of 0; both give no
  // change.
  if (now.scores.length === 0 || before.average === 0) return 0;
  // Rounding first makes the change fit the two rounded averages; rounding again removes
  // floating-point noise, as in 0.3 - 0.1 = 0.19999999999999998.
  return roundWithPrecision(roundWithPrecision(now.average) - roundWithPrecision(before.average));
}

function totalChange(now: Series, before: Series): number {
  // Unlike with the averages, an empty current window does give a change here: 0 entries after 1
  // make -1.
  return before.total === 0 ? 0 : now.total - before.total;
}

/** Oldest first. */
function points(
  { scores }: Series,
  dateOf: (day: number) => number,
  range: (scores: Scores) => Pick<DailyScorePoint, 'high' | 'low'> = () => ({}),
): DailyScorePoint[] {
  // The copy keeps `sort`, which works in place, from reordering the series itself.
  return [...scores]
    .sort((one, other) => one.day - other.day)
    .map((ofDay) => ({
      date: dateOf(ofDay.day),
      score: ofDay.average,
      ...range(ofDay),
      records: ofDay.rated,
      users: 1,
    }));
}
