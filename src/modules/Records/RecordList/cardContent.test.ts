/*
 * Checks the texts on a card: how a pain's length and a medication's name read, which items make
 * it into the blocks, and when a card can be expanded. The tables list the expected result first
 * and then the members that differ from an example entry. The blocks are built by cardBlocks from
 * the default value lists, so the last two tests cover it together with its helpers.
 */
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { getDefaultFields } from '@/modules/Fields/defaults';
import type { Medication } from '@/modules/Meds/model';
import { medication } from '@/testing/exampleMeds';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import type { DiaryRecord, PainRecord } from '../model';
import { canExpand, cardBlocks } from './cardBlocks';
import { getDurationText } from './getDurationText';
import { getMedicationName } from './getMedicationName';

// The length is in seconds: 5400 is 1 h 30 min and 60 is 1 min. An entry of all day reads so even
// with 86 400 seconds given, and a type of "none" adds no word.
test.each<[string, Partial<PainRecord>]>([
  ['', {}],
  ['', { lengthOfPainType: 'none' }],
  ['Constant', { lengthOfPainType: 'Constant' }],
  ['Constant for 1 h 30 min', { lengthOfPainType: 'Constant', lengthOfPainValue: 5400 }],
  ['1 min', { lengthOfPainValue: 60 }],
  ['all day', { durationType: 'all_day', lengthOfPainValue: 86_400 }],
  ['Intermittent for all day', { durationType: 'all_day', lengthOfPainType: 'Intermittent' }],
])('a pain reads "%s"', (text, members) => {
  // The text may hold non-breaking spaces, which would not equal the plain ones in the table.
  expect(getDurationText(painRecord(members)).replaceAll('\u00a0', ' ')).toBe(text);
});

// The strength follows the name as 200 mg, but one given in words is left out. A brand called
// Generic swaps the two lines, so that the common name comes first.
test.each<[string, string, Partial<Medication>]>([
  ['Advil - 200 mg', 'Ibuprofen', {}],
  ['Advil', 'Ibuprofen', { strength: 'extra strong' }],
  ['Advil - 200 mg', 'Ibuprofène', { common_name_translation: 'Ibuprofène' }],
  ['Ibuprofen - 200 mg', 'Generic', { brand_name: 'Generic' }],
  [
    'Ibuprofene - 200 mg',
    'Generic',
    { brand_name: 'Generic', common_name_translations: [{ language: 'en', value: 'Ibuprofene' }] },
  ],
])('a medication reads "%s" over "%s"', (name, kind, members) => {
  // The last row relies on an English translation, so the language is checked before the names
  // are.
  expect(SharedStrings.getLanguage()).toBe('en');
  expect(getMedicationName(medication(members))).toEqual({ name, kind });
});

test('a card names what the lists and the profile still know, in the order of the alphabet', () => {
  // The ids 999 and 9 are unknown to the value lists and the profile and must disappear, while 0
  // is a valid id and must stay. The empty environment list must give no block.
  const record = painRecord({
    fields: { location: [2, 0, 999], environment: [] },
    medications: {
      501: { typeOfMedication: 'ineffective' },
      500: { typeOfMedication: 'alleviating', dosage: '2' },
      9: { typeOfMedication: 'aggravating' },
    },
  });
  // One nid is a string and the other a number, and both have to be found. The empty unit tests
  // the fallback, seen below as the icon dosage-units.
  const medications = [
    medication({ nid: '500' }),
    medication({ nid: 501, brand_name: 'Aspirin', dosage_units: '' }),
  ];
  const [locations, taken, ...others] = cardBlocks(record, getDefaultFields(), medications);
  expect(others).toEqual([]);
  expect(locations?.title).toBe('Locations');
  const names = locations?.items.map(({ name }) => name) ?? [];
  // The copy matters: sort works in place, so without it the names would be compared with
  // themselves and always pass.
  expect(names).toEqual([...names].sort());
  expect(names).toHaveLength(2);
  expect(taken?.items).toMatchObject([
    { name: 'Advil - 200 mg', glyph: 'dosage-tablets', intake: { effect: 'Better', dosage: '2 tablets' } },
    { name: 'Aspirin - 200 mg', glyph: 'dosage-units', intake: { effect: 'No change', dosage: undefined } },
  ]);
});

/**
 * As a constant, the type stays the literal "alleviating" instead of widening to string, which the
 * entry's type would refuse.
 */
const taken = { medications: { 500: { typeOfMedication: 'alleviating' } } } as const;

// A factor and a medication make two blocks, so the same entry can be expanded with one shown but
// not with two. The long note has 50 times 12, so 600 letters; the one of many lines has only 48
// letters but splits into 13 parts.
test.each<[boolean, number, DiaryRecord]>([
  [false, 1, painRecord({ fields: { location: [1, 2, 3], symptom: [] } })],
  [true, 1, painRecord({ fields: { location: [1, 2, 3, 4, 5] } })],
  [true, 1, painRecord({ fields: { alleviating_factor: [1] }, ...taken })],
  [false, 2, painRecord({ fields: { alleviating_factor: [1] }, ...taken })],
  [true, 2, dailyReflection({ fields: { meaningful_activities: [1, 2, 3, 4] } })],
  [true, 1, dailyReflection({ note: 'A long day. '.repeat(50) })],
  [true, 1, painRecord({ note: 'One\n'.repeat(12) })],
  [false, 1, painRecord({ note: 'A short note' })],
])('a card can be expanded: %s, with %i blocks shown', (expected, blocksShown, record) => {
  // The profile has to know medication 500, or its block would be missing and the rows that count
  // two blocks would see one.
  const blocks = cardBlocks(record, getDefaultFields(), [medication({ nid: 500 })]);
  expect(canExpand(blocks, blocksShown, record.note)).toBe(expected);
});
