/*
 * Checks the order in which the cards list conditions and medications, the rounding of the effect
 * shares, and what the medication editor is opened with. The two order tests hand in the expected
 * list reversed, so a sort that left its input alone would fail.
 */
import type { Medication } from '@/modules/Meds/model';
import { translatedName } from '@/modules/Meds/names';
import type { EffectType } from '@/modules/Records/model';
import { medication, painCondition } from '@/testing/exampleMeds';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { editMedication } from './actions';
import { filterConditions, filterMedication } from './order';
import { usageOf } from './usage';

jest.mock('@/core/navigation/rootNavigation', () => ({
  rootNavigation: { navigate: jest.fn() },
  // The last test expects this name back as scene_key_to_return_after_save.
  getCurrentScreen: () => 'main',
}));

test('conditions stand by diagnosis, then by first symptom, then by name', () => {
  const ordered = [
    { value: 'Z', diagnosed: '01-Jan-2024' },
    { value: 'Y', diagnosed: '20-Dec-2023', first_symptom: '01-Feb-2023' },
    { value: 'X', diagnosed: '20-Dec-2023', first_symptom: '15-Jan-2023' },
    { value: 'W', first_symptom: '01-Mar-2024' },
    { value: 'V', localized_values: { en: 'arthritis' } },
    { value: 'Back Pain', translated_value: 'A' },
    { value: 'C' },
  ].map(painCondition);
  // The three without dates compare as arthritis, Back Pain and C, so the limit of 6 cuts off C.
  // Sorting by translated_value would put A ahead of arthritis and fail.
  expect(filterConditions([...ordered].reverse(), 6)).toEqual(ordered.slice(0, 6));
});

test('medications stand by their untranslated name and their strength', () => {
  const ordered = [
    { brand_name: 'Generic', common_name: 'Acetaminophen', common_name_translation: 'Paracetamol' },
    { brand_name: 'Advil', strength: '200' },
    { brand_name: 'Advil', strength: '400' },
  ].map(medication);
  expect(filterMedication([...ordered].reverse(), 3)).toEqual(ordered);
});

/**
 * Each record holds one medication, keyed by nid; 500 is the one whose usage the test asks for.
 */
const taken = (count: number, typeOfMedication: string, nid = 500) =>
  Array.from({ length: count }, () =>
    painRecord({ medications: { [nid]: { typeOfMedication: typeOfMedication as EffectType } } }),
  );

// One alleviating and two ineffective give 33 and 66: each share is rounded down by itself, so
// they need not add up to 100. The type unknown is in none of the three counts that make the
// total, which stays 0 and gives undefined.
test.each([
  [
    [...taken(29, 'alleviating'), ...taken(71, 'aggravating')],
    [29, 0, 71],
  ],
  [
    [...taken(1, 'alleviating'), ...taken(2, 'ineffective'), dailyReflection()],
    [33, 66, 0],
  ],
  [taken(3, 'alleviating', 501), undefined],
  [taken(1, 'unknown'), undefined],
])('the shares of the effects, case %#', (list, shares) => {
  const usage = usageOf(500, list);
  expect(usage && [usage.alleviating, usage.ineffective, usage.aggravating]).toEqual(shares);
});

// A list of translations replaces the stored one even when it lacks the language in use: the entry
// for de gives undefined, not stored.
test.each<[Medication['common_name_translations'], string | undefined]>([
  [undefined, 'stored'],
  [[{ language: 'en', value: 'listed' }], 'listed'],
  [[{ language: 'de', value: 'listed' }], undefined],
])('a medication with the translations %j opens with %s', (common_name_translations, expected) => {
  const medications = [medication({ common_name_translation: 'stored', common_name_translations })];
  const { dispatch, getState } = exampleStore({ profile: { content: { medications } } });
  dispatch(editMedication('500'));
  expect(getState().meds.temporary_medication_info).toMatchObject({
    type_of_action: 'edit',
    scene_key_to_return_after_save: 'main',
  });
  expect(translatedName(getState().meds.temporary_medication_info!.data!)).toBe(expected);
});
