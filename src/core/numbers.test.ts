/*
 * Checks how typed numbers are read in English and German, that displayed numbers survive being
 * read again, and how stored amounts are tidied. The language is a setting shared through
 * `SharedStrings`, which `readNumber` and `withDecimalMark` look up at each call, so a test sets
 * it before it calls them.
 */
import { SharedStrings } from './catalogs/SharedStrings';
import { shortestDecimal, tidyAmount } from './decimals';
import { readNumber, withDecimalMark } from './numbers';

// Without this, the next row would have its English column read in German.
afterEach(() => SharedStrings.setLanguage('en'));

test.each([
  ['1.5', '1.5', '1.5'],
  ['1,5', '1.5', '1.5'],
  ['.5', '0.5', '0.5'],
  [',5', '0.5', '0.5'],
  ['1½', '1.5', '1.5'],
  ['1 ¼', '1.25', '1.25'],
  ['¾', '0.75', '0.75'],
  ['1·5', '1.5', '1.5'],
  ['1٫5', '1.5', '1.5'],
  ['١٫٥', '1.5', '1.5'],
  ['１，５', '1.5', '1.5'],
  ['2。5', '2.5', '2.5'],
  ['007', '7', '7'],
  ['10,', '10', '10'],
  ['0,0000001', '0.0000001', '0.0000001'],
  ['0.125', '0.125', '0.125'],
  // Three decimals may be thousands, unless the language couldn't write those so.
  ['1,125', null, '1.125'],
  ['1.125', '1.125', null],
  ['1,000', null, null],
  ['12.500', null, null],
  ['1.000,5', null, null],
  ['1 000', null, null],
  ['1/2', null, null],
  ['1-2', null, null],
  ['-5', null, null],
  ['2,,5', null, null],
  ['1,5½', null, null],
  ['5 mg', null, null],
  ['1e3', null, null],
  [' ', '', ''],
  [',', '', ''],
])('%j is read as %j in English and as %j in German', (typed, english, german) => {
  expect(readNumber(typed)).toBe(english);
  SharedStrings.setLanguage('de');
  expect(readNumber(typed)).toBe(german);
});

// In German "3.125" is shown as "3,125", which has to come back as "3.125" and not as thousands.
test('what is shown is read back as the same number', () => {
  for (const language of SharedStrings.getAvailableLanguages()) {
    SharedStrings.setLanguage(language);
    for (const number of ['3.125', '0.5', '1000']) expect(readNumber(withDecimalMark(number))).toBe(number);
  }
  SharedStrings.setLanguage('de');
  // Only points between digits change; the one that ends the text stays.
  expect(withDecimalMark('Co-codamol - 12.5/500.25mg.')).toBe('Co-codamol - 12,5/500,25mg.');
});

// "0,5" is no number here but is still shown as "0.5", while the ambiguous "2.500" is shown
// untouched.
test.each([
  ['05.50', '5.5', '5.5'],
  ['0,5', null, '0.5'],
  ['2.500', null, '2.500'],
  ['1-2', null, '1-2'],
  [null, null, ''],
])('the stored amount %j is the number %j, and shows as %j', (stored, number, tidy) => {
  expect(shortestDecimal(stored)).toBe(number);
  expect(tidyAmount(stored)).toBe(tidy);
});
