import { dayOf } from '@/core/dates/clock';
import type { ParserRecord } from '../model';
import type { OverlayMatcher } from './overlays';

export interface Scores {
  /** All entries, also those without a severity or score. */
  readonly count: number;
  readonly rated: number;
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
      figures.lastScore = record.severity ?? figures.lastScore;
    }
  }
  return [...days];
}

const noScores: Scores = { count: 0, rated: 0, sum: 0, high: -Infinity, low: Infinity };

function withScore(scores = noScores, score: number | null): Scores {
  const count = scores.count + 1;
  if (score === null) return { ...scores, count };
  return {
    count,
    rated: scores.rated + 1,
    sum: scores.sum + score,
    high: Math.max(scores.high, score),
    low: Math.min(scores.low, score),
  };
}

export function averageOf({ rated, sum }: Pick<Scores, 'rated' | 'sum'>): number | null {
  return rated > 0 ? sum / rated : null;
}
