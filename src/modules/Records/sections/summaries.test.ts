/*
 * Checks the summaries behind the section counters with tables of partial records, each laid over
 * an example pain record.
 */
import { painRecord } from '@/testing/exampleRecords';
import type { PainRecord, PainRecordDraft } from '../model';
import { countInterventions, countMedications, hasTiming } from './summaries';

const nothingId = 3;
const taken = { typeOfMedication: 'alleviating' } as const;

// Helpful and ineffective ones add up, 2 + 1 = 3, and "nothing" alone still counts as one answer.
test.each<[Partial<PainRecord['fields']>, number]>([
  [{}, 0],
  [{ alleviating_factor: [1, 2], ineffective_factor: [4] }, 3],
  [{ alleviating_factor: [nothingId] }, 1],
])('the interventions %j count %i', (fields, count) => {
  expect(countInterventions(painRecord({ fields }), nothingId)).toBe(count);
});

test.each<[Partial<PainRecord>, number]>([
  [{ medications: { 4: taken, 5: taken } }, 2],
  [{ no_medications: true }, 1],
  [{}, 0],
])('the medications of %j count %i', (record, count) => {
  expect(countMedications(painRecord(record))).toBe(count);
});

// In the third row the 0 wins over 86,400, because `??` passes over null and undefined only, and a
// length of 0 tells nothing. The fifth row has the same 0, but "duration" ignores it and reads the
// 60.
test.each<[Partial<PainRecordDraft>, boolean]>([
  [{ durationType: 'all_day' }, false],
  [{ durationType: 'all_day', lengthOfPainValue: 86_400 }, true],
  [{ durationType: 'all_day', lengthOfPainValue: 86_400, lengthBeforeAllDay: 0 }, false],
  [{ durationType: 'all_day', lengthOfPainValue: 86_400, lengthBeforeAllDay: 60 }, true],
  [{ durationType: 'duration', lengthOfPainValue: 60, lengthBeforeAllDay: 0 }, true],
  [{ lengthOfPainValue: 60 }, false],
  [{ lengthOfPainType: 'Constant' }, true],
])('%j tells of the timing: %s', (record, expected) => {
  expect(hasTiming({ ...painRecord(), ...record })).toBe(expected);
});
