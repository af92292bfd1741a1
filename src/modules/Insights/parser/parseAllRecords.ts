/*
 * Turns the diary's records into the figures that the insights show. The records are first
 * gathered into blocks, and the record lists, the section counts, the daily charts and the
 * calendar are all derived from those. Both windows arrive as date texts and are handled as days
 * from there on.
 */
import { dayOf, startOfDay } from '@/core/dates/clock';
import { memoize } from '@/core/memoize';
import type { CalendarOverlays } from '@/modules/Records/model';
import type {
  CalendarRange,
  ParserDateRange,
  ParserRecord,
  ProcessedData,
  SectionDefinition,
} from '../model';
import { blocksOf, countsWithin, type Days, recordsWithin } from './blocks';
import { monthWithEvents } from './calendar';
import { getSeverityAndFunctionChartsData } from './dailySeries';
import { calculateAllInsightsData } from './sections';

interface ParserInput {
  /** Newest first. */
  readonly records: readonly ParserRecord[];
  /** The diary's owner, as the records name them. */
  readonly participant: ParserRecord['patient_id'];
  readonly daterange: ParserDateRange;
  readonly sections: readonly SectionDefinition[];
  readonly overlaySettings: CalendarOverlays;
  readonly calendarRange: CalendarRange;
}

export function parseAllRecords(input: ParserInput): ProcessedData {
  const { start_date, end_date, compare_to_start_date, compare_to_end_date } = input.daterange;
  const currentDays = daysFrom(start_date, end_date);
  const comparedDays = daysFrom(compare_to_start_date, compare_to_end_date);

  const blocks = blocksOf(input.records, input.participant, input.overlaySettings);
  const counts = countsWithin(blocks, currentDays);
  // All time is compared with itself.
  const comparesItself = start_date === compare_to_start_date && end_date === compare_to_end_date;
  // The same Counts object then stands on both sides, which works because calculateAllInsightsData
  // reads the counts and never changes them.
  const comparedCounts = comparesItself ? counts : countsWithin(blocks, comparedDays);
  // These are the days of all blocks, not of one window; the charts get both windows along with
  // them, and the calendar gets its own range.
  const days = blocks.flatMap(({ figures }) => figures);
  const dateOf = memoize(startOfDay);
  return {
    painRecords: recordsWithin(blocks, currentDays, 'PainRecord'),
    dailyReflections: recordsWithin(blocks, currentDays, 'DailyReflection'),
    ...calculateAllInsightsData(input.sections, counts, comparedCounts),
    ...getSeverityAndFunctionChartsData(days, currentDays, comparedDays, dateOf),
    calendarsData: monthWithEvents(days, input.calendarRange, dateOf),
  };
}

function daysFrom(first: string, last: string): Days {
  // A date without a time is parsed as midnight UTC, so the device's time zone has no part in the
  // parsing.
  return { first: dayOf(Date.parse(first)), last: dayOf(Date.parse(last)) };
}
