import { dayOf } from '@/core/dates/clock';
import type { ParserRecord } from '../model';
import type { OverlayMatcher } from './overlays';

export interface Scores {
  readonly count: number;
  readonly sum: number;
  readonly high: number;
  readonly low: number;
}

/** The aggregated figures of one day's entries. */
export interface DayFigures {
  severity?: Scores;
  function?: Scores;
  /** The score of the day's reflection; of several, the one that comes last. */
  lastScore: number | null;
  /** One bit for each overlay. */
  marks: number;
}

/** The day that the entry's own clock showed, counted from 1 January 1970. */
export function dayOfRecord({ timing, time_offset }: ParserRecord): number {
  return dayOf(timing + time_offset);
}

export type FiguresByDay = readonly (readonly [day: number, DayFigures])[];

/** Days in the order in which the records name them. */
export function figuresByDay(records: readonly ParserRecord[], marksOf: OverlayMatcher): FiguresByDay {
  const days = new Map<number, DayFigures>();
  for (const record of records) {
    const day = dayOfRecord(record);
    let figures = days.get(day);
    if (!figures) {
      figures = { lastScore: null, marks: 0 };
      days.set(day, figures);
    }
    figures.marks |= marksOf(record);
    if (record.pain_record_type === 'PainRecord') {
      figures.severity = withScore(figures.severity, record.severity);
    } else {
      figures.function = withScore(figures.function, record.severity);
      figures.lastScore = record.severity;
    }
  }
  return [...days];
}

function withScore(scores: Scores | undefined, score: number): Scores {
  if (!scores) return { count: 1, sum: score, high: score, low: score };
  return {
    count: scores.count + 1,
    sum: scores.sum + score,
    high: Math.max(scores.high, score),
    low: Math.min(scores.low, score),
  };
}
