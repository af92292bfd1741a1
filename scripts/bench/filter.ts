/*
 * Times the filter and the insights on a large example diary and sets each time against a plain
 * loop over the same records. The diary is copied several times with one record replaced in each
 * copy, and a measurement goes through all the copies. Each row of the result pairs such a loop
 * with the work it is compared to. The value lists and the current time are fixed when the module
 * loads and shared by the rows.
 */
import { addOfflineMedicationsArrayToFields } from '../../src/modules/Fields/actions';
import { getDefaultFields } from '../../src/modules/Fields/defaults';
import { FieldsReducer } from '../../src/modules/Fields/reducer';
import {
  findEntries,
  findInsightsRecords,
  insightsWindow,
  withMedicationNames,
} from '../../src/modules/Filter/filterRun';
import type { FilterCriteria } from '../../src/modules/Filter/model';
import { FilterReducer } from '../../src/modules/Filter/reducer';
import { parserInvocation } from '../../src/modules/Insights/parserInvocation';
import type { DiaryRecord } from '../../src/modules/Records/model';
import { getMostCommonFields } from '../../src/modules/Records/overlays';
import { exampleDiary } from '../../src/testing/exampleDiary';
import { medication } from '../../src/testing/exampleMeds';
import { median, type Section, timeOf } from './measure';

type Diary = readonly DiaryRecord[];

const now = Date.now();
/**
 * Starting the reducer without a state yields its default criteria, which the rows for 30 days
 * use.
 */
const { current } = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' });
const medications = [-1, -2, -3].map((id) =>
  medication({ nid: id, fid: id, common_name: `Medication ${id}` }),
);
const fields = FieldsReducer(getDefaultFields(), addOfflineMedicationsArrayToFields(medications));

/**
 * Returns a sum so that the result depends on every value read. It is the baseline for the filter
 * rows.
 */
function readTimes(diary: Diary): number {
  let sum = 0;
  for (const { recordTime, timeOffset } of diary) sum += recordTime + timeOffset;
  return sum;
}

/**
 * The default covers a record that lacks the list, which then adds 0.
 */
function readList(ids: readonly number[] = []): number {
  let sum = 0;
  for (const id of ids) sum += id;
  return sum;
}

/**
 * The baseline for the insights rows. A daily reflection has a score and activities to read, other
 * records have severity, duration, factors and medications.
 */
function readAll(diary: Diary): number {
  let sum = readTimes(diary);
  for (const record of diary) {
    const { fields } = record;
    if (record.type === 'DailyReflection') {
      sum += (record.score ?? 0) + readList(fields.meaningful_activities);
      continue;
    }
    sum += (record.severity ?? 0) + record.lengthOfPainValue + (record.lengthOfPainType?.length ?? 0);
    sum += readList(fields.location) + readList(fields.character) + readList(fields.symptom);
    sum += readList(fields.environment) + readList(fields.alleviating_factor);
    sum += readList(fields.aggravating_factor) + readList(fields.ineffective_factor);
    for (const nid in record.medications) sum += record.medications[nid]?.typeOfMedication.length ?? 0;
  }
  return sum;
}

function computeInsights(diary: Diary, criteria: FilterCriteria, lists = fields) {
  const records = findInsightsRecords(diary, criteria, lists, undefined);
  // Takes the first record as the earliest, so the diary must be in order of time. An empty one
  // begins now.
  const wholeDiary = { first_day: diary[0]?.recordTime ?? now, last_day: now };
  // The whole diary is spread last, so its first and last day win over equal keys of the window.
  const range = { ...insightsWindow(criteria, wholeDiary, now), ...wholeDiary };
  const overlays = withMedicationNames(getMostCommonFields(diary, lists), lists);
  return parserInvocation(records, undefined, range, overlays);
}

let renamings = 0;

/** Another name in the value lists, which every record may hold. */
function renamed() {
  // The counter gives a new name in each call: "Name 0", then "Name 1". Each renaming starts from
  // the shared lists, so they don't add up.
  const payload = { fieldType: 'location', fieldId: 0, fieldName: `Name ${renamings++}` } as const;
  return FieldsReducer(fields, { type: 'EDIT_FIELD', payload });
}

/** The same diary again and again, each time with another record saved. */
function savedDiaries(diary: Diary, count: number): Diary[] {
  // Copies the array and one record, and shares all the others. Save 0 replaces the last record,
  // save 1 the 98th from the end, save 9 the 874th, so ten saves need at least 874 records; a
  // shorter diary makes `with` throw.
  return Array.from({ length: count }, (_, save) =>
    diary.with(-1 - 97 * save, { ...diary.at(-1 - 97 * save)! }),
  );
}

/** Several calls in one measurement, because a browser's clock is coarse. */
function timePerCall(diaries: readonly Diary[], call: (diary: Diary) => unknown): Promise<number> {
  // Ten diaries in 50 ms count as 5 ms per call. forEach also passes an index and the array, so a
  // function with further parameters needs a wrapper, as computeInsights has below.
  return median(15, async () => (await timeOf(() => diaries.forEach(call))) / diaries.length);
}

export const filter: Section = {
  title: 'Filter and insights of 20000 records, beside a loop that only reads the same fields',
  columns: ['loop', 'run', 'ratio'],
  async run() {
    const diaries = savedDiaries(exampleDiary({ size: 20_000, fields, end: now }), 10);
    const allTime: FilterCriteria = { ...current, dateRange: 'alltime' };
    // Name, baseline and measured work. In the last row the renaming happens inside the call and
    // counts in its time.
    const rows: [string, (diary: Diary) => number, (diary: Diary) => unknown][] = [
      ['filter, 30 days', readTimes, (diary) => findEntries(diary, current, now)],
      ['filter, all time', readTimes, (diary) => findEntries(diary, allTime, now)],
      ['insights after a save, 30 days', readAll, (diary) => computeInsights(diary, current)],
      ['insights after a save, all time', readAll, (diary) => computeInsights(diary, allTime)],
      ['insights after a renaming, all time', readAll, (diary) => computeInsights(diary, allTime, renamed())],
    ];
    const results: [string, ...string[]][] = [];
    for (const [name, read, run] of rows) {
      // The loop is awaited before the run starts, so the two don't disturb each other. With 2 ms
      // and 5 ms the ratio reads "× 2.5".
      const [loop, own] = [await timePerCall(diaries, read), await timePerCall(diaries, run)];
      results.push([name, `${loop.toFixed(2)} ms`, `${own.toFixed(2)} ms`, `× ${(own / loop).toFixed(1)}`]);
    }
    return results;
  },
};
