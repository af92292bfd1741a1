/*
 * Decides which diary entries the filter lets through. The criteria are first turned into a list
 * of tests for each kind of entry, and the mode joins each list into a single test, which then
 * runs over the records. Dates are a separate step that works with day numbers: those of the range
 * against the day on each entry's own clock. Looking at a single day only swaps the range in the
 * criteria, so the rest works unchanged.
 */
import { createSelector } from 'reselect';
import { clockReading, dayOf, endOfDay, minuteOf, startOfDay, timeOfDay } from '@/core/dates/clock';
import type { FieldType } from '@/modules/Fields/model';
import type { DailyReflection, DiaryRecord, PainRecord } from '@/modules/Records/model';
import type { ComparisonMode, Days, FilterCriteria, FilterMode, FilterState, Range } from './model';

type Test<Entry> = (record: Entry) => boolean;

/**
 * The entries of the chosen kinds that meet the criteria, on any date. Criteria of one kind of entry never
 * judge the other kind.
 */
export function filterRecords(records: readonly DiaryRecord[], criteria: FilterCriteria): DiaryRecord[] {
  const { pain_records, daily_reflections, mode } = criteria;
  const isPainWanted = pain_records ? combine(painTests(criteria), mode) : no;
  const isReflectionWanted = daily_reflections ? combine(reflectionTests(criteria), mode) : no;
  // `combine` returns the very function `yes` when there is nothing to test, so comparing the
  // functions shows that every entry would pass. The result is a new array here too.
  if (isPainWanted === yes && isReflectionWanted === yes) return [...records];
  return records.filter((record) =>
    record.type === 'PainRecord' ? isPainWanted(record) : isReflectionWanted(record),
  );
}

const yes = () => true;
const no = () => false;

function combine<Entry>(tests: readonly Test<Entry>[], mode: FilterMode): Test<Entry> {
  // Needed for the mode `any`: `some` is false for an empty list, so without this line an
  // untouched filter would show nothing.
  if (tests.length === 0) return yes;
  if (mode === 'all') return (record) => tests.every((test) => test(record));
  if (mode === 'any') return (record) => tests.some((test) => test(record));
  return (record) => !tests.some((test) => test(record));
}

function painTests(criteria: FilterCriteria): Test<PainRecord>[] {
  // An activity belongs to reflections. As a test for pain records, it would empty their list in
  // the mode `all`.
  const tests = (criteria.fields ?? [])
    .filter(({ field }) => field !== 'meaningful_activities')
    .map(({ field, id }): Test<PainRecord> => holds(field, id));

  const { severity, severityEnd } = criteria;
  // A range from 0 to 10 adds no test. It would refuse entries without a severity, and in the mode
  // `any` it would let every rated entry through, whatever else was chosen.
  if (isNarrowed(severity, severityEnd)) {
    tests.push((record) => isWithin(record.severity, severity, severityEnd));
  }
  if (criteria.time_mode !== 'all') {
    const minute = minuteOf(criteria.time ?? NaN);
    const compare = comparator(criteria.time_mode);
    // Both sides are cut to the minute, on the entry's own clock: 08:15:59.999 UTC at an offset of
    // two hours equals a criterion of 10:15.
    tests.push((record) => compare(minuteOf(timeOfDay(record.recordTime + record.timeOffset)), minute));
  }
  if (criteria.duration_mode !== 'all') {
    const compare = comparator(criteria.duration_mode);
    tests.push((record) => compare(record.lengthOfPainValue, criteria.duration));
  }
  if (criteria.type_of_pain.length > 0) {
    const types: readonly unknown[] = criteria.type_of_pain;
    // One test for all the chosen types, since an entry has a single type and could not meet two
    // tests in the mode `all`.
    tests.push((record) => types.includes(record.lengthOfPainType));
  }
  for (const { id, type } of Object.values(criteria.factors ?? {})) {
    // Each effect is a test of its own, so the mode `all` asks for every one of them. `includes`
    // does not convert, so a text id would never match without `Number`.
    tests.push(...type.map((effect) => holds(`${effect}_factor`, Number(id))));
  }
  for (const { id, type } of Object.values(criteria.medications ?? {})) {
    // Unlike a factor, a medication is one test that any of its effects can meet: with
    // `alleviating` and `ineffective` chosen, either will do, even in the mode `all`.
    tests.push((record) => {
      const taken = record.medications?.[id];
      return taken !== undefined && type.includes(taken.typeOfMedication);
    });
  }
  return tests;
}

function reflectionTests({ fields = [], score, scoreEnd }: FilterCriteria): Test<DailyReflection>[] {
  const tests = fields
    .filter(({ field }) => field === 'meaningful_activities')
    .map(({ field, id }): Test<DailyReflection> => holds(field, id));
  if (isNarrowed(score, scoreEnd)) {
    tests.push((record) => isWithin(record.score, score, scoreEnd));
  }
  return tests;
}

function isWithin(value: number | null, start: number, end: number): boolean {
  // Null has to be ruled out first, because comparisons would treat it as 0.
  return value !== null && start <= value && value <= end;
}

function holds(field: FieldType, id: number): Test<DiaryRecord> {
  return (record) => record.fields[field]?.includes(id) ?? false;
}

/** Whether a range on the scale from 0 to 10 leaves anything out. */
export function isNarrowed(start: number, end: number): boolean {
  return start > 0 || end < 10;
}

function comparator(mode: ComparisonMode): (value: number, criterion: number) => boolean {
  if (mode === '<') return (value, criterion) => value < criterion;
  if (mode === '>') return (value, criterion) => value > criterion;
  // Serves `=`. The mode `all` would end up here too, which is why callers skip it beforehand.
  return (value, criterion) => value === criterion;
}

/** The entries that their own clock put on a day of the date range. */
export function applyDateRange(
  records: readonly DiaryRecord[],
  criteria: FilterCriteria,
  now = Date.now(),
): readonly DiaryRecord[] {
  const days = daysOf(criteria, now);
  if (!days) return records;
  return records.filter(({ recordTime, timeOffset }) => {
    // The sum is what the entry's own clock showed, so the time zone of the device plays no part.
    // Both end days belong to the range.
    const day = dayOf(recordTime + timeOffset);
    return days.first <= day && day <= days.last;
  });
}

/** The days of the range; nothing for all time. */
export function daysOf({ dateRange = '30days', days }: FilterCriteria, now: number): Days | undefined {
  if (dateRange === 'alltime') return undefined;
  if (dateRange === 'custom' && days) return days;
  // Today, and the days before it.
  const last = dayOf(clockReading(now));
  // `7days` covers eight days: on 15 March it begins with 8 March. Subtracting day numbers and not
  // hours keeps the start right across a clock change.
  return { first: last - (dateRange === '7days' ? 7 : 30), last };
}

/** The instants at which the device's clock begins and ends the range; nothing for all time. */
export function dateRange(criteria: FilterCriteria, now: number): Range | undefined {
  const days = daysOf(criteria, now);
  return days && { start: startOfDay(days.first), end: endOfDay(days.last) };
}

/** The criteria that the results meet: those of the user, on the day that is looked at if there is one. */
export const shownCriteria: (filter: FilterState) => FilterCriteria = createSelector(
  [({ current }: FilterState) => current, ({ shownDay }: FilterState) => shownDay],
  (current, day) =>
    day === undefined ? current : { ...current, dateRange: 'custom', days: { first: day, last: day } },
);
