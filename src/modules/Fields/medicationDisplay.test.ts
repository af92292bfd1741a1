/*
 * Checks the text a medication factor gets on screen: its one-line form, its split into name and
 * brand, the ingredients of a mixture and a Russian dosage phrase. The catalogs are registered
 * once, then each row sets the app language before it formats, because the display functions read
 * the language from shared state and not from an argument.
 */
import { registerCatalogs } from '@/core/catalogs/catalogIndex';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { Meds } from '@/modules/Meds/texts';
import { formatMedicationField, getMedicationNameAndBrand, getMixtNames } from './medicationDisplay';

const advil = {
  medication: 'Ibuprofen',
  brand: 'Advil',
  strength: '200mg',
  units: 'tablets',
  dosages: [],
  nid: 5,
};
const generic = { ...advil, brand: 'Generic' };

const branded = {
  name: 'Ibuprofen (Advil) - 200mg',
  translations: [{ language: 'es', value: 'Ibuprofeno (Advil) - 200mg' }],
  medication: [advil],
};
const unbranded = { name: 'Ibuprofen (Generic) - 200mg', medication: [generic] };

beforeAll(() => registerCatalogs({ Meds }));
afterAll(() => setAppLanguage('en'));

// With strength "mg" there is no leading digit, so the line ends after the bracket. In French no
// translation matches and the parts come from the medication itself.
test.each([
  ['a translation', 'es', branded, 'Advil (Ibuprofeno) - 200mg', 'Advil 200mg', 'Ibuprofeno'],
  ['no translation', 'fr', branded, 'Advil (Ibuprofen) - 200mg', 'Advil 200mg', 'Ibuprofen'],
  [
    'no strength',
    'en',
    { name: 'Ibuprofen (Advil)', medication: [{ ...advil, strength: 'mg' }] },
    'Advil (Ibuprofen)',
    'Advil',
    'Ibuprofen',
  ],
  ['a Russian unit', 'ru', branded, 'Advil (Ibuprofen) - 200мг', 'Advil 200мг', 'Ibuprofen'],
  ['no brand', 'ru', unbranded, 'Ibuprofen (Дженерик) - 200мг', 'Ibuprofen 200мг', 'Дженерик'],
  ['no brand', 'de', unbranded, 'Ibuprofen (Generikum) - 200mg', 'Ibuprofen 200mg', 'Generikum'],
])('shows a medication with %s', (_, language, factor, line, name, brand) => {
  setAppLanguage(language);
  expect(formatMedicationField(factor)).toBe(line);
  expect(getMedicationNameAndBrand(factor, factor.medication[0]!)).toMatchObject({ name, brand });
});

test('a factor without its medication shows its name, no factor nothing', () => {
  expect(formatMedicationField({ name: 'Ibuprofen (Advil)', medication: [] })).toBe('Ibuprofen (Advil)');
  expect(formatMedicationField(undefined)).toBeUndefined();
});

// The app's zh-rCN has to arrive as zh-hans, the key of the mixture marks; otherwise neither the
// mark nor the "、" would be recognised.
test.each([
  ['fr', "Combi Bitartrate d'hydrocodone - acétaminophène", ["Bitartrate d'hydrocodone", 'acétaminophène']],
  ['zh-rCN', '酒石酸氢可酮、对乙酰氨基酚的联合用药', ['酒石酸氢可酮', '对乙酰氨基酚']],
  ['ko', '히드로코돈타르타르산염-아세트아미노펜 혼합', ['히드로코돈타르타르산염', '아세트아미노펜']],
])('splits a mixture’s name in %s', (language, text, names) => {
  setAppLanguage(language);
  expect(getMixtNames(text)).toEqual(names);
});

// The interval picks the plural form and the second value is what gets printed: 21 takes the same
// form as 1.
test.each([
  [1, '', 'Каждый день'],
  [3, 3, 'Каждые 3 дня'],
  [21, 21, 'Каждый 21 день'],
])('Russian tells a dosage every %d days apart', (interval, shown, text) => {
  setAppLanguage('ru');
  expect(Meds.plurals.medication_instructions_daily_count(interval, shown)).toBe(text);
});
