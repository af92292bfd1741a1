import type { CalendarOverlays } from '@/modules/Records/model';
import type { ParserRecord } from '../model';
import { dayOfRecord, type FiguresByDay, figuresByDay } from './dayFigures';
import { type OverlayMatcher, overlayMatcher } from './overlays';
import { addCounts, addRecords, type Counts, emptyCounts } from './sectionCounts';

const DAYS_IN_BLOCK = 32;

/** Counted from 1 January 1970, both ends included. */
export interface Days {
  readonly first: number;
  readonly last: number;
}

/** The entries of some days in a row, with what comes out of them: each figure when it is first asked for. */
class Block {
  private knownFigures?: FiguresByDay;

  constructor(
    readonly days: Days,
    readonly records: readonly ParserRecord[],
    private readonly marksOf: OverlayMatcher,
    private knownCounts?: Counts,
  ) {}

  /** Other overlays mark other days; the counts stay. */
  markedBy(marksOf: OverlayMatcher): Block {
    return marksOf === this.marksOf ? this : new Block(this.days, this.records, marksOf, this.knownCounts);
  }

  holds(records: readonly ParserRecord[]): boolean {
    return this.records.length === records.length && this.records.every((record, i) => record === records[i]);
  }

  get figures(): FiguresByDay {
    return (this.knownFigures ??= figuresByDay(this.records, this.marksOf));
  }

  get counts(): Counts {
    return (this.knownCounts ??= addRecords(emptyCounts(), this.records));
  }
}

let lastRun = { overlays: '{}', marksOf: overlayMatcher({}), blocks: new Map<number, Block>() };

/** A save changes one block in a diary of ten years; the others keep their figures from the last run. */
export function blocksOf(
  records: readonly ParserRecord[],
  participant: ParserRecord['patient_id'],
  overlaySettings: CalendarOverlays,
): Block[] {
  const groups = new Map<number, ParserRecord[]>();
  for (const record of records) {
    const index = Math.floor(dayOfRecord(record) / DAYS_IN_BLOCK);
    // An entry that lost its time can't be charted.
    if (Number.isNaN(index) || record.patient_id !== participant) continue;
    const group = groups.get(index);
    if (group) group.push(record);
    else groups.set(index, [record]);
  }

  const overlays = JSON.stringify(overlaySettings);
  const marksOf = overlays === lastRun.overlays ? lastRun.marksOf : overlayMatcher(overlaySettings);
  const blocks = new Map<number, Block>();
  for (const [index, group] of groups) {
    const known = lastRun.blocks.get(index);
    const first = index * DAYS_IN_BLOCK;
    const days = { first, last: first + DAYS_IN_BLOCK - 1 };
    blocks.set(index, known?.holds(group) ? known.markedBy(marksOf) : new Block(days, group, marksOf));
  }
  lastRun = { overlays, marksOf, blocks };
  return [...blocks.values()];
}

/** Of one kind, in the given order. */
export function recordsWithin(
  blocks: readonly Block[],
  days: Days,
  kind: ParserRecord['pain_record_type'],
): ParserRecord[] {
  const found: ParserRecord[] = [];
  for (const { records } of blocks.filter((block) => overlap(days, block.days))) {
    for (const record of records) {
      if (record.pain_record_type === kind && isWithin(dayOfRecord(record), days)) found.push(record);
    }
  }
  return found;
}

export function countsWithin(blocks: readonly Block[], days: Days): Counts {
  const counts = emptyCounts();
  for (const block of blocks) {
    if (covers(days, block.days)) addCounts(counts, block.counts);
    else if (overlap(days, block.days)) {
      addRecords(
        counts,
        block.records.filter((record) => isWithin(dayOfRecord(record), days)),
      );
    }
  }
  return counts;
}

function covers(outer: Days, inner: Days): boolean {
  return outer.first <= inner.first && inner.last <= outer.last;
}

function overlap(one: Days, other: Days): boolean {
  return one.first <= other.last && other.first <= one.last;
}

export function isWithin(day: number, { first, last }: Days): boolean {
  return first <= day && day <= last;
}
