import { clockReading, dayOf, endOfDay, startOfDay, wallTime } from '@/core/dates/clock';
import { formatMedicationField } from '@/modules/Fields/medicationDisplay';
import type { FieldsState } from '@/modules/Fields/model';
import type { ParsedDate, ParserRecord } from '@/modules/Insights/model';
import { recordsDataTransformer } from '@/modules/Insights/recordsDataTransformer';
import type { CalendarOverlays, DiaryRecord } from '@/modules/Records/model';
import { applyDateRange, dateRange, filterRecords } from './filterRecords';
import { latestFirst } from './latestFirst';
import type { FilterCriteria } from './model';

/** What the list of entries shows. */
export function findEntries(records: readonly DiaryRecord[], criteria: FilterCriteria, now: number) {
  const inRange = applyDateRange(records, criteria, now);
  return {
    ...firstAndLastDay(records, now),
    filtered: latestFirst(filterRecords(inRange, criteria), readingOf),
    dateRange: inRange.length,
  };
}

/** What the insights are computed from: the matching entries of any date, latest first. */
export function findInsightsRecords(
  records: readonly DiaryRecord[],
  criteria: FilterCriteria,
  fields: FieldsState,
  userId: number | undefined,
): ParserRecord[] {
  const matches = latestFirst(filterRecords(records, criteria), ({ recordTime }) => recordTime);
  return recordsDataTransformer(matches, fields, userId);
}

function readingOf({ recordTime, timeOffset }: DiaryRecord): number {
  return recordTime + timeOffset;
}

/** The first and the last entry of the diary, or now when that lies beyond them. */
function firstAndLastDay(records: readonly DiaryRecord[], now: number) {
  let first = Infinity;
  let last = -Infinity;
  for (const record of records) {
    const reading = readingOf(record);
    // An entry that lost its time would stretch the calendar back to 1970.
    if (!record.recordTime) continue;
    if (reading < first) first = reading;
    if (reading > last) last = reading;
  }
  return {
    first_day: first < Infinity ? Math.min(now, wallTime(first)) : now,
    last_day: last > -Infinity ? Math.max(now, wallTime(last)) : now,
  };
}

/** The days that the insights are computed for: all time lasts from the first to the last day of the diary. */
export function insightsWindow(
  criteria: FilterCriteria,
  { first_day, last_day }: { readonly first_day: number; readonly last_day: number },
  now: number,
): ParsedDate {
  const { start, end } = dateRange(criteria, now) ?? {
    start: startOfDay(dayOf(clockReading(first_day))),
    end: endOfDay(dayOf(clockReading(last_day))),
  };
  return { date: start, date_end: end, date_mode: criteria.dateRange };
}

/** Medications carry their display names, as they do in the insights. */
export function withMedicationNames(overlays: CalendarOverlays, fields: FieldsState): CalendarOverlays {
  const displayNames = new Map<string, string | undefined>();
  for (const item of fields.alleviating_factor) {
    if (item?.medication) displayNames.set(item.name, formatMedicationField(item));
  }
  return Object.fromEntries(
    Object.entries(overlays).map(([type, names]) => [
      type,
      names.map((name) => displayNames.get(name) || name),
    ]),
  );
}
