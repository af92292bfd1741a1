/*
 * Tests the casing helpers with mixed case, numbers, separators and empty text, and German on its
 * own.
 */
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { capitalize, toCapitalCase, toSentenceCase } from './textCase';

test.each([
  ['hELLO wORLD', 'Hello world'],
  [42, '42'],
  ['', ''],
])('sentence case of %p is %p', (value, expected) => {
  expect(toSentenceCase(value)).toBe(expected);
  // Both functions agree here because the language is English; `capitalize` itself ignores the
  // language.
  expect(capitalize(String(value))).toBe(expected);
});

test('German nouns keep their capitals', () => {
  SharedStrings.setLanguage('de');
  expect(toSentenceCase('neue Notiz')).toBe('Neue Notiz');
  // The language is shared by all callers, so it is set back afterwards.
  SharedStrings.setLanguage('en');
});

test.each([
  ['back/neck pain', undefined, 'Back/Neck Pain'],
  ['PAIN guide', undefined, 'PAIN Guide'],
  ['a-b', '-', 'A-B'],
  ['', undefined, ''],
])('capital case of %p with the separator %p is %p', (text, separator, expected) => {
  expect(toCapitalCase(text, separator)).toBe(expected);
});
