/*
 * Checks the catalog's searches through the app's calls, and then the catalog's own data through
 * the app's parser. One server answers all the searches, with a caller made for the language that
 * a test needs.
 */
import { MIXT_SUFFIX } from '@/modules/Fields/medicationDisplay';
import { medicationParser } from '@/modules/Meds/medicationParser';
import { TestServer } from '@/testing/server/TestServer';
import { serverLanguages } from '../frame/languages';
import { catalogMedications } from './medications';

const server = new TestServer();

// Capitals and a missing umlaut don't matter, a part inside a name is enough, as in the Korean
// case, and a German caller can use an English name. Just that last match comes with a
// translated_value.
test.each([
  ['de', 'MIGRANE', { matched_value: 'Migräne', matched_language: 'de' }],
  [
    'de',
    'back pain',
    { fid: 79, matched_value: 'Back pain', matched_language: 'en', translated_value: 'Rückenschmerzen' },
  ],
  ['zh-hans', '痛风', { matched_value: '痛风', matched_language: 'zh-hans' }],
  ['ko', '풍', { matched_value: '통풍', matched_language: 'ko' }],
])('in %s, "%s" finds its condition', async (language, value, found) => {
  expect(await server.caller(undefined, language)('coreFindConditionPost', { value })).toEqual([
    { fid: expect.any(Number), ...found },
  ]);
});

// The start of the Russian name finds all four brands for a Spanish caller, a leading space is
// ignored, and .* is taken as text and not as a pattern.
test.each([
  ['ибупро', ['Generic', 'Advil', 'Ibuflam', 'Motrin']],
  [' advil', ['Advil']],
  ['.*', []],
])('"%s" finds the brands %j', async (value, brands) => {
  const found = await server.caller(undefined, 'es')('coreFindMedicationPost', { value });
  expect(found).toMatchObject(
    brands.map((brand_name) => ({
      brand_name,
      common_name: 'Ibuprofen',
      common_name_translation: 'Ibuprofeno',
    })),
  );
});

test("the brand search keeps to one medication's brands", async () => {
  // The letters ri occur in Generic and Motrin, but not in Advil or Ibuflam.
  expect(
    await server.caller()('coreFindMedicationBrandPost', { value: 'ri', common_name: 'Ibuprofen' }),
  ).toEqual(['Generic', 'Motrin']);
});

test('the app can read every strength, form and mixture', () => {
  for (const { names, forms, strengths } of catalogMedications) {
    const parsed = medicationParser({
      common_name: names.en,
      top_dosage_units: forms,
      top_strengths: strengths,
    });
    // The parsed parts, joined again, must give the catalog's own strings in the same order.
    expect(parsed.dosages.map((dosage) => dosage.strengths_concatenated + dosage.strength_unit)).toEqual(
      strengths,
    );
    // The parser may list more units after the catalog's forms, so only the first ones are
    // compared.
    expect(parsed.dosage_units_in_order.slice(0, forms.length).map(({ value }) => value)).toEqual(forms);
    // Other names loop over an empty list. A mixture must split into exactly two parts, so its
    // name holds one hyphen or Chinese comma in every language.
    for (const language of names.en.endsWith(' mixt') ? serverLanguages : []) {
      expect(names[language]).toContain(MIXT_SUFFIX[language]);
      expect(names[language].split(/[-、]/)).toHaveLength(2);
    }
  }
});
