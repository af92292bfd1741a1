/*
 * Checks how texts are found, filled in and put in the plural. Most tests use `build`, a small
 * catalog with deliberate gaps, to see which text comes out when a language lacks one. Lookups go
 * by the language set last, so the tests set it before they read. The last test covers `shared`,
 * which is given its language with the call.
 */
import { device } from '@/platform/fakes/locale';
import { pluralFunc, withPlurals } from './plurals';
import { shared } from './shared';
import { StringCatalog } from './StringCatalog';

const en = {
  greeting: 'Hello',
  'only English': 'Only English',
  joined: 'Records between',
  shown: '{0}/{1} records shown',
  every: 'Every {1} {0}',
  bears_one: '{0} bear',
  bears_other: '{0} bears',
  days_one: 'one day',
  days_other: '{0} days',
};
/**
 * A key with null counts as not translated and falls back to English. Languages override just what
 * a test needs.
 */
const untranslated = {
  greeting: null,
  'only English': null,
  joined: null,
  shown: null,
  every: null,
  bears_one: null,
  bears_other: null,
  days_one: null,
  days_other: null,
};
const build = () =>
  new StringCatalog({
    en,
    de: { ...untranslated, greeting: 'Guten Tag' },
    es: untranslated,
    fr: { ...untranslated, joined: '', bears_one: '{0} ours brun', bears_other: '{0} ours bruns' },
    ko: { ...untranslated, days_other: '{0}일' },
    ru: {
      ...untranslated,
      bears_one: '{0} медведь',
      bears_other: '{0} медведя',
      bears_many: '{0} медведей',
      days_one: '{0} день',
      days_other: '{0} дн.',
    },
    'zh-rCN': untranslated,
  });

test.each([
  ['de', 'greeting', 'Guten Tag'],
  ['de', 'only English', 'Only English'],
  ['fr', 'joined', ''],
  ['de', 'unknown', undefined],
  ['de', 'constructor', undefined],
])('in %s the key "%s" reads %p', (language, key, text) => {
  const catalog = build();
  catalog.setLanguage(language);
  expect(catalog.find(key)).toBe(text);
  // On a plain object "constructor" would give an inherited function, so an unknown key is read in
  // its place.
  expect(catalog.all()[key === 'constructor' ? 'unknown' : key]).toBe(text);
});

// A region is dropped when the language itself is known. As a tag set by hand, "zh-Hans-CN" leads
// to English, although the same locale of the device leads to Chinese in the next test.
test.each([
  ['de-AT', 'de'],
  ['es-419', 'es'],
  ['pt-BR', 'en'],
  ['zh-Hans-CN', 'en'],
  ['zh-rCN', 'zh-rCN'],
  ['', 'en'],
])('the tag "%s" chooses %s', (tag, language) => {
  const catalog = build();
  // Starts from Russian, so that a tag without a match is seen to lead to English and not to leave
  // the language as it was.
  catalog.setLanguage('ru');
  catalog.setLanguage(tag);
  expect(catalog.getLanguage()).toBe(language);
});

test('a catalog starts in the language of the device, Simplified Chinese included', () => {
  device.locales = ['zh-Hans-CN', 'de-DE'];
  expect(build().getLanguage()).toBe('zh-rCN');
  // The fake device is shared by the tests of this file, so its locale is set back to English.
  device.locales = ['en-US'];
});

test('placeholders take their values by number, display elements keep their place', () => {
  const catalog = build();
  expect(catalog.formatString(catalog.text('shown'), 3, 10)).toBe('3/10 records shown');
  // The numbers refer to the arguments and not to their place in the text: {1} comes first here
  // and takes "2".
  expect(catalog.formatString(catalog.text('every'), 'days', '2')).toBe('Every 2 days');
  const link = { link: 'sign in' };
  // With an object among the values the result is a list of pieces, where the object stays itself
  // and 2.5 becomes text.
  expect(catalog.formatString('Have an account?\n{0} or {1}', link, 2.5)).toEqual([
    'Have an account?\n',
    link,
    ' or ',
    '2.5',
  ]);
});

describe('plurals', () => {
  // One catalog serves all tests of this group, so `textsOf` sets the language before it asks for
  // a form.
  const catalog = withPlurals(build(), ['bears', 'days']);
  const textsOf = (language: string, key: 'bears' | 'days', counts: number[]) => {
    catalog.setLanguage(language);
    // The count is needed twice, to choose the form and to fill the placeholder.
    return counts.map((count) => catalog.plurals[key](count, count));
  };

  test('Russian has forms for one, a few and many', () => {
    const of = (count: number, word: string) => `${count} ${word}`;
    expect(textsOf('ru', 'bears', [1, 21, 101])).toEqual([1, 21, 101].map((n) => of(n, 'медведь')));
    // The Russian texts have no form of their own for a few, so 2 to 4 and fractions take the
    // general one.
    const few = [2, 3, 4, 22, 104, 1.5];
    expect(textsOf('ru', 'bears', few)).toEqual(few.map((n) => of(n, 'медведя')));
    // 11, 12, 14 and 111 belong here although they end in 1, 2 or 4, and 21 and 101 above don't.
    const many = [0, 5, 11, 12, 14, 20, 111];
    expect(textsOf('ru', 'bears', many)).toEqual(many.map((n) => of(n, 'медведей')));
    // "days" has no form for many in Russian, so 5 falls back to the general one and not to
    // English.
    expect(textsOf('ru', 'days', [5])).toEqual(['5 дн.']);
  });

  test('French takes one for everything below two', () => {
    expect(textsOf('fr', 'bears', [0, 0.5, 1.5])).toEqual(['0 ours brun', '0.5 ours brun', '1.5 ours brun']);
    // NaN isn't below two, so it takes the general form.
    expect(textsOf('fr', 'bears', [2, NaN])).toEqual(['2 ours bruns', 'NaN ours bruns']);
  });

  test('the other languages tell one from the rest, in English where a form is missing', () => {
    expect(textsOf('en', 'bears', [1, 0, 2, 7])).toEqual(['1 bear', '0 bears', '2 bears', '7 bears']);
    // Korean lacks the form for one here, so 1 reads in English while 2 is Korean.
    expect(textsOf('ko', 'days', [1, 2])).toEqual(['one day', '2일']);
  });

  test('registering leaves the language alone and keeps the forms that a key already has', () => {
    // Has the key "bears" too, but with other texts. The group's catalog registered that key
    // first, so "2 bears" must come out below and not "y".
    const later = new StringCatalog({
      en: { bears_one: 'x', bears_other: 'y' },
      de: { bears_one: null, bears_other: null },
      es: { bears_one: null, bears_other: null },
      fr: { bears_one: null, bears_other: null },
      ko: { bears_one: null, bears_other: null },
      ru: { bears_one: null, bears_other: null },
      'zh-rCN': { bears_one: null, bears_other: null },
    });
    later.setLanguage('es');
    const { bears } = pluralFunc(later, ['bears']);
    expect(later.getLanguage()).toBe('es');
    expect(bears(2, 2)).toBe('2 bears');
  });
});

test('a phrase that no language knows shows its key and is noted for the developer', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => undefined);
  expect(shared('Add', 'ko')).not.toBe('Add');
  // A language without a catalog reads the English text, and that isn't worth a note. Only a key
  // that English lacks as well is logged.
  expect(shared('OK', 'pt' as never)).toBe('OK');
  expect(log).not.toHaveBeenCalled();
  expect(shared('Got it' as never, 'de')).toBe('Got it');
  expect(log).toHaveBeenCalledWith('Not found shared string: Got it');
  log.mockRestore();
});
