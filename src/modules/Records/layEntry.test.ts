/*
 * Checks the three-way merge of `layEntry`: each case changes one opened entry separately here and
 * there, and names what must remain of both. The last test covers an entry without local changes.
 */
import { painRecord } from '@/testing/exampleRecords';
import { layEntry } from './layEntry';
import type { PainRecord } from './model';

const taken = { typeOfMedication: 'alleviating' } as const;
const opened = painRecord({ note: 'a', fields: { symptom: [1, 2] }, medications: { 4: taken, 5: taken } });

// The columns are the name, the change here, the change there, and what differs from the stored
// entry afterwards. In the second case, [1, 2] became [2, 3] here, so 1 goes and 3 is appended to
// the stored [1, 2, 4].
test.each<[string, Partial<PainRecord>, Partial<PainRecord>, Partial<PainRecord>]>([
  ['a severity and a note', { severity: 9 }, { note: 'b' }, { severity: 9, note: 'b' }],
  [
    'one tick and another',
    { fields: { symptom: [2, 3] } },
    { fields: { symptom: [1, 2, 4] } },
    { fields: { symptom: [2, 4, 3] } },
  ],
  [
    'one medication and another',
    { medications: { 4: { ...taken, dosage: '2' } } },
    { medications: { 4: taken, 5: taken, 6: taken } },
    { medications: { 4: { ...taken, dosage: '2' }, 6: taken } },
  ],
  [
    'a dosage and what only a newer app knows',
    { medications: { 4: { ...taken, dosage: '2' }, 5: taken } },
    { medications: { 4: { ...taken, unknown: { since: 'noon' } }, 5: taken } },
    { medications: { 4: { ...taken, dosage: '2', unknown: { since: 'noon' } }, 5: taken } },
  ],
  [
    'time and length, which count as one',
    { recordTime: 5 },
    { lengthOfPainValue: 60, durationType: 'duration' },
    { recordTime: 5, lengthOfPainValue: 0, durationType: undefined },
  ],
])('of %s, changed on two devices, both stay', (_what, here, there, expected) => {
  const stored = { ...opened, ...there };
  expect(layEntry(opened, { ...opened, ...here }, stored)).toEqual({ ...stored, ...expected });
});

test('without a change here, the entry stays as it is stored', () => {
  const stored = painRecord({ note: 'b', severity: 1, fields: {} });
  // `toBe` rather than `toEqual`: `mergeVersions` detects an unchanged entry by identity.
  expect(layEntry(opened, { ...opened }, stored)).toBe(stored);
});
