/*
 * Checks the names, the order and the headers shown for field values, mostly in German, where
 * translation and umlauts make a difference.
 */
import { getFieldName, getSectionHeader, sortFieldsByPostition } from './display';
import { FieldNames } from './fieldNames';
import type { FieldItem } from './model';

// The language is shared by all tests, so each one hands it back as English.
afterEach(() => FieldNames.setLanguage('en'));

function item(name: string, members: Partial<FieldItem> = {}): FieldItem {
  return { id: 0, name, type: 'symptom', show: true, position: 0, systemDefault: false, ...members };
}

test('only built-in values are translated', () => {
  FieldNames.setLanguage('de');
  // The same name twice: only the built-in one is translated, a user's own stays as typed.
  const names = [item('Back (Lower)', { systemDefault: true }), item('Back (Lower)'), item('Mein Knie')];
  expect(names.map(getFieldName)).toEqual(['Rücken (unten)', 'Back (Lower)', 'Mein Knie']);
});

test('values are listed by place, then shown ones, then by name in the order of the language', () => {
  FieldNames.setLanguage('de');
  const items = [
    ...[item('Zittern'), null, item('Ärger'), item('Böse Träume'), item('Ameisen', { show: 0 })],
    ...[item('', { position: 9 }), item('Nothing', { position: -1 }), item('Oben', { position: 2 })],
  ];
  // The null and the nameless item are dropped despite position 9. Nothing leads despite -1, and
  // the hidden Ameisen comes last despite its A.
  expect(sortFieldsByPostition(items).map(({ name }) => name)).toEqual([
    ...['Nothing', 'Oben', 'Ärger', 'Böse Träume', 'Zittern', 'Ameisen'],
  ]);
});

test.each([
  ['alleviating_factor', 'plural', 'Interventions'],
  ['symptom', 'singular', 'Other Associated Symptom'],
  ['timing', undefined, 'Timing'],
  ['unknown', 'plural', 'unknown'],
] as const)('the header of %s (%s) is "%s"', (type, variant, header) => {
  expect(getSectionHeader(type, variant)).toBe(header);
});
