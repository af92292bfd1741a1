/*
 * Checks the date and time texts that `dateFormats` derives from `Intl`, locale by locale:
 * patterns, formatted readings and the choice of clock.
 */
import { datePatterns, formatReading, localeUses24Hours } from './dateFormats';

test.each(['en', 'en-GB', 'de', 'es', 'fr', 'ko', 'ru', 'zh-CN', 'pt-BR', 'ar-EG'])(
  'date patterns of %s hold no words',
  (locale) => {
    for (const pattern of Object.values(datePatterns(locale))) {
      // Exactly three fields with punctuation or spaces between them, such as `dd. MMMM yyyy` for
      // the long German style.
      expect(pattern).toMatch(/^(dd|M{2,4}|yyyy)([ .,/-]+(dd|M{2,4}|yyyy)){2}$/);
    }
  },
);

test.each([
  ['medium', 'none', 'en', true, 'Mar 31, 2024'],
  ['medium', 'none', 'de', true, '31. März 2024'],
  ['none', 'short', 'en', false, '3:05 AM'],
  ['none', 'short', 'de', true, '03:05'],
  ['short', 'short', 'fr', true, '31/03/2024 03:05'],
  ['none', 'none', 'en', true, ''],
] as const)('date %s and time %s in %s', (dateStyle, timeStyle, locale, uses24Hours, text) => {
  // Months count from 0, so 2 is March.
  const shown = formatReading(Date.UTC(2024, 2, 31, 3, 5), dateStyle, timeStyle, locale, uses24Hours);
  // `Intl` may put a no-break space before "AM", which `\s` matches too.
  expect(shown.replace(/\s/g, ' ')).toBe(text);
});

test('without a word from the device the language tells the 24-hour clock', () => {
  expect(['en-US', 'de', 'fr'].map(localeUses24Hours)).toEqual([false, true, true]);
});
