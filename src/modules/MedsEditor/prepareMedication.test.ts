/*
 * Checks the way of a medication into its editor and back: how its name splits into ingredients,
 * which strengths are refused, and what strength is stored in the end. The cases centre on odd
 * stored values, which must survive an edit that doesn't touch them.
 */
import '@/start/catalogs';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { medication } from '@/testing/exampleMeds';
import { ingredientsOf } from './ingredients';
import { prepareMedication, strengthErrors, toStoredMedication } from './prepareMedication';

const mixture = 'Hydrocodone bitartrate - acetaminophen mixt';

afterEach(() => setAppLanguage('en'));

// In the second row the translation isn't taken, and the English names appear. An empty part
// between two hyphens is dropped, while a name without any ingredient stays whole.
test.each([
  [mixture, 'Hydrocodon - Paracetamol Kombi', ['Hydrocodon', 'Paracetamol']],
  [mixture, 'Hydrocodon-Bitartrat - Paracetamol Kombi', ['Hydrocodone bitartrate', 'Acetaminophen']],
  ['Aspirin -  - caffeine mixt', undefined, ['Aspirin', 'Caffeine']],
  [' mixt', undefined, [' mixt']],
])('%j, in German %j, has the ingredients %j', (common_name, common_name_translation, names) => {
  setAppLanguage('de');
  expect(ingredientsOf({ common_name, common_name_translation })).toEqual(names);
});

// Undefined means that nobody typed. '250/5' on a single ingredient has only its first part in a
// field, yet is stored whole until that field changes. Two emptied fields join to '/', which is
// stripped and stored as null.
test.each([
  ['Amoxicillin', '250/5', undefined, '250/5'],
  ['Amoxicillin', '5-10', undefined, '5-10'],
  ['Amoxicillin', '5.0', undefined, '5.0'],
  ['Amoxicillin', '', undefined, null],
  ['Amoxicillin', '250/5', ['500'], '500'],
  ['Amoxicillin', '250', [''], null],
  [mixture, null, ['5.0', '0325.'], '5/325'],
  [mixture, '5/325', ['', ''], null],
])('%s stored with %j and typed as %j is saved with %j', (common_name, strength, typed, saved) => {
  const stored = medication({ common_name, strength });
  const opened = prepareMedication(stored);
  // The extra editing field must be gone again after the conversion, or the comparison with the
  // stored medication fails.
  const edited = { ...opened, strengths_array: typed ?? opened.strengths_array, edit_medication_name: false };
  expect(toStoredMedication(edited)).toEqual({ ...stored, strength: saved });
});

// Two empty strengths are fine, but once one is filled, an empty or unreadable other one is an
// error.
test.each([
  ['5', '325', [false, false]],
  [null, '', [false, false]],
  ['5', null, [false, true]],
  ['1/2', '325', [true, false]],
])('the strengths %j and %j have the errors %j', (first, second, errors) => {
  expect(strengthErrors({ ...prepareMedication(medication()), strengths_array: [first, second] })).toEqual(
    errors,
  );
});
