/*
 * Checks how catalog strengths such as "5/325mg" are split into figures and unit, and in which
 * order units and forms are offered. The helper parse reduces the parser's result to plain pairs
 * and values that the tables can compare.
 */
import { medicationParser } from './medicationParser';
import { getStrengthUnits } from './units';

/**
 * The word "mixt" makes the parser count the parts around " - ", here two, so a strength needs at
 * least two figures.
 */
const mixture = 'Hydrocodone bitartrate - acetaminophen mixt';

function parse(common_name: string, top_strengths?: string[], top_dosage_units?: string[]) {
  const { dosages, strength_units_in_order, dosage_units_in_order } = medicationParser({
    common_name,
    top_strengths,
    top_dosage_units,
  });
  return {
    dosages: dosages.map((dosage) => [dosage.strengths_concatenated, dosage.strength_unit]),
    strengthUnits: strength_units_in_order.map(({ value }) => value),
    forms: dosage_units_in_order.map(({ value }) => value),
  };
}

// '//325mg' splits into three parts, enough for two ingredients, but is dropped because two of
// them are empty. "mixture" is not the word "mixt", so that name counts as one ingredient and
// '325mg' passes.
test.each([
  ['a plain strength', 'Gabapentin', '7.5mg', ['7.5', 'mg']],
  ['a unit with a slash', 'Morphine', '10mg/mL', ['10', 'mg/mL']],
  ['no unit', 'Gabapentin', '500', ['500', 'mg']],
  ['a blank before the unit', 'Gabapentin', '500 mg', ['500', 'mg']],
  ['micrograms as "mcg"', 'Fentanyl', '25mcg', ['25', 'µg']],
  ['micrograms as "ug"', 'Fentanyl', '25ug', ['25', 'µg']],
  ['micrograms with the Greek letter', 'Fentanyl', '25\u03bcg', ['25', 'µg']],
  ['micrograms in a volume', 'Fentanyl', '50 mcg/mL', ['50', 'µg/mL']],
  ['a mixture', mixture, '5/325mg', ['5/325', 'mg']],
  ['a mixture with one strength missing', mixture, '325mg', undefined],
  ['a mixture without figures', mixture, '//325mg', undefined],
  ['a name that only looks like a mixture', 'Alpha - beta mixture', '325mg', ['325', 'mg']],
])('reads %s', (_, name, text, dosage) => {
  expect(parse(name, [text]).dosages).toEqual(dosage ? [dosage] : []);
});

test('skips a gap among the strengths, and reads a bare number', () => {
  // JSON.parse returns any, which lets null and a number past the string[] type.
  expect(parse('Gabapentin', JSON.parse('[null, "5mg", 500]')).dosages).toEqual([
    ['5', 'mg'],
    ['500', 'mg'],
  ]);
});

test('offers the medication’s own units first', () => {
  const parsed = parse('Diclofenac', ['100mg', '5%'], ['capsules', 'vials']);
  expect(parsed.strengthUnits).toEqual(['mg', '%', 'µg', 'g']);
  expect(parsed.forms.slice(0, 3)).toEqual(['capsules', 'applications', 'drops']);
  // 'capsules' moves to the front without appearing twice, and 'vials', which is not among the
  // known forms, adds nothing.
  expect(parsed.forms).toHaveLength(11);
});

test('offers the whole tables when the catalog knows nothing', () => {
  const { strengthUnits, forms } = parse('Diclofenac');
  expect([strengthUnits, forms[0]]).toEqual([['mg', '%', 'µg', 'g'], 'applications']);
});

// A missing unit falls back to mg, while one outside the table, such as IU, is shown as it stands.
test.each([
  ['µg', 'µg'],
  [undefined, 'mg'],
  ['IU', 'IU'],
])('the unit %s shows as %s', (unit, shown) => {
  expect(getStrengthUnits(unit)).toBe(shown);
});
