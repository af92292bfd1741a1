/*
 * Decides which entries pass the filter settings of a report. The settings are first turned into
 * two lists of tests, one for pain records and one for reflections; then each entry is run through
 * the list of its own kind, and the number of tests it meets is judged by the filter mode.
 */
import { minuteOf, timeOfDay } from '@/core/dates/clock';
import type { RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import { FIELDS, type FieldType } from '@/modules/Fields/model';
import { isReflection, nameOf, readingOf, valuesOf } from './model';

type Settings = NonNullable<ApiReportGenerateObject['filter_settings']>;
type Test = (entry: RecordContent) => boolean;

/** Like "> 3600". The mode "all" isn't sent. */
function comparison(text: string): (value: number) => boolean {
  // `> 3600` splits into the mode and the number; any mode other than `<` and `>` asks for
  // equality.
  const [mode, number] = text.split(' ');
  const criterion = Number(number);
  if (mode === '<') return (value) => value < criterion;
  if (mode === '>') return (value) => value > criterion;
  return (value) => value === criterion;
}

/**
 * Both ends belong to the range. An entry without a severity fails, even if the range starts at 0.
 */
function isWithin(range: { readonly start: number; readonly end: number }): Test {
  return ({ severity }) => severity != null && range.start <= severity && severity <= range.end;
}

function holds(list: FieldType, names: readonly string[] = []): Test[] {
  // One test for each name, so with the mode `all` an entry must hold every chosen name, and with
  // `any` one is enough.
  return names.map((name) => (entry) => valuesOf(entry, list).some((value) => nameOf(value) === name));
}

function painTests(settings: Settings): Test[] {
  const tests = FIELDS.flatMap((list) => holds(list, settings[list]));
  const { severity_range, timing_h_m_s, pain_duration, pain_type = [] } = settings;
  if (severity_range) tests.push(isWithin(severity_range));
  if (timing_h_m_s) {
    // Both sides are cut to the minute, or else an entry a few seconds past the chosen time would
    // fail a test for equality.
    const [mode, time] = timing_h_m_s.split(' ');
    const isWanted = comparison(`${mode} ${minuteOf(Number(time))}`);
    tests.push((entry) => isWanted(minuteOf(timeOfDay(readingOf(entry)))));
  }
  if (pain_duration) {
    const isWanted = comparison(pain_duration);
    // A missing duration counts as 0 and so passes `< 3600`.
    tests.push((entry) => isWanted(Number(entry.pain_duration) || 0));
  }
  // One test for all the chosen types together. An entry has a single type, so with a test for
  // each, two chosen types could never both be met in the mode `all`.
  if (pain_type.length > 0) tests.push((entry) => pain_type.includes(entry.pain_type ?? ''));
  return tests;
}

function reflectionTests({ meaningful_activities, reflection_score_range }: Settings): Test[] {
  const tests = holds('meaningful_activities', meaningful_activities);
  return reflection_score_range ? [...tests, isWithin(reflection_score_range)] : tests;
}

/** The entries that the app's filter shows, on any date. Criteria of one kind of entry never judge the other. */
export function filterEntries(
  entries: readonly RecordContent[],
  settings: Settings = {},
): readonly RecordContent[] {
  const { record_types, filter_mode = 'any' } = settings;
  const [pain, reflection] = [painTests(settings), reflectionTests(settings)];
  return entries.filter((entry) => {
    // The kind of entry is checked apart from the mode; no other criterion can make up for it.
    if (record_types && !record_types.includes(entry.pain_record_type)) return false;
    const tests = isReflection(entry) ? reflection : pain;
    // Without criteria for its kind an entry stays. Otherwise `any` would drop it, since 0 tests
    // met isn't more than 0.
    if (tests.length === 0) return true;
    // With 2 of 3 tests met, `any` keeps the entry, while `all` drops it. Any other mode keeps
    // only entries that meet none.
    const met = tests.filter((test) => test(entry)).length;
    if (filter_mode === 'all') return met === tests.length;
    return filter_mode === 'any' ? met > 0 : met === 0;
  });
}
