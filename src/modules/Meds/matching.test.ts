/*
 * Pins down when two medications, conditions or dosages count as the same, and what merging their
 * lists yields. The tables lean on edge cases: ids made on the device, numbers against texts,
 * missing lists and fields that the app doesn't know.
 */
import { medication, painCondition } from '@/testing/exampleMeds';
import { isSameCondition, isSameMedication, mergeDosages, mergePurposes } from './matching';
import type { Dosage } from './model';

// The first pair shares even its id, yet two negative ids rule out a match. The second differs in
// strength and matches by id alone, since 12 and '12' compare as texts.
test.each([
  ['two that the server knows neither of', { nid: -3 }, { nid: -3 }, false],
  ['a server id as number and as text', { nid: 12, strength: '1' }, { nid: '12', strength: '2' }, true],
  ['other ids but the same facts', { nid: 12 }, { nid: 13 }, true],
  ['the server’s and the device’s own', { nid: 12 }, { nid: -1 }, true],
  ['another strength', { nid: 12 }, { nid: -1, strength: '400' }, false],
  ['no strength, said in two ways', { nid: 12, strength: '' }, { nid: -1, strength: null }, true],
])('medications: %s', (_, a, b, same) => {
  expect(isSameMedication(medication(a), medication(b))).toBe(same);
});

test.each([
  ['the same name on server and device', { fid: 500 }, { fid: -2 }, true],
  ['the same name twice on the device', { fid: -1 }, { fid: -2 }, false],
  ['the same id under another name', { fid: 79 }, { fid: 79, value: 'Backache' }, true],
  ['nothing in common', { fid: 79 }, { fid: 97, value: 'Headaches' }, false],
])('conditions: %s', (_, a, b, same) => {
  expect(isSameCondition(painCondition(a), painCondition(b))).toBe(same);
});

const daily: Dosage = { value: '1', frequency_info: { frequency: 'daily', repeat_every: 1, time: '08:00' } };
const weekly: Dosage = {
  value: '1',
  frequency_info: { frequency: 'weekly', repeat_every: 1, time: null, days_of_week: ['Monday', 'Friday'] },
};
/**
 * Lists of days are compared in order, so this one stays a second entry beside weekly.
 */
const otherOrder: Dosage = {
  ...weekly,
  frequency_info: { ...weekly.frequency_info, days_of_week: ['Friday', 'Monday'] },
};
/**
 * Equal to daily except for its types; the merge keeps the texts of the first list.
 */
const typed: Dosage = { value: 1, frequency_info: { ...daily.frequency_info, repeat_every: '1' } };
const loose: Dosage = { value: '1' };

// Duplicates survive when the other list is missing, because nothing is merged then. An empty list
// is not a missing one: there, two equal dosages that arrive together become one.
test.each([
  ['two missing lists', undefined, null, []],
  ['a missing list', [daily, daily], undefined, [daily, daily]],
  ['numbers and their texts', [daily], [typed], [daily]],
  ['the same days in another order', [weekly], [otherOrder], [weekly, otherOrder]],
  ['dosages without a schedule', [loose], [loose], [loose, loose]],
  [
    'what only a newer app knows of one',
    [daily],
    [{ ...daily, frequency_info: { ...daily.frequency_info, meal: 'dinner' } }],
    [{ ...daily, frequency_info: { ...daily.frequency_info, meal: 'dinner' } }],
  ],
  ['equal ones that arrive together', [], [daily, daily], [daily]],
])('dosages: %s', (_, first, second, merged) => {
  expect(mergeDosages(first, second)).toEqual(merged);
});

// Again, [5, 5] keeps its duplicate as there is no second list to merge.
test.each([
  [
    [3, 5],
    [5, 7],
    [3, 5, 7],
  ],
  [[5, 5], undefined, [5, 5]],
  [undefined, undefined, []],
])('purposes %j and %j make %j', (first, second, merged) => {
  expect(mergePurposes(first, second)).toEqual(merged);
});
