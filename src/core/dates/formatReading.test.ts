/*
 * Pins how dates and times look for pairs of interface language and device region, with a faked
 * device. The reading is fixed, so the rows differ only by language, region and clock setting.
 */
import { device } from '@/platform/fakes/locale';
import { languages } from '../catalogs/languages';
import { SharedStrings } from '../catalogs/SharedStrings';
import { type DateStyle, formatReading } from './formatReading';

/**
 * Months count from 0, so this is 5 December, 15:05. An afternoon hour tells the two kinds of
 * clock apart.
 */
const reading = Date.UTC(2026, 11, 5, 15, 5);

/** With ordinary spaces: some languages write narrow ones. */
const shown = (date: DateStyle | 'none', time?: 'short') =>
  formatReading(reading, date, time).replace(/\s/g, ' ');

// The catalog and the fake device are shared by all tests here, so each change has to be undone.
afterEach(() => {
  SharedStrings.setLanguage('en');
  Object.assign(device, { locales: ['en-US'], uses24Hours: null });
});

// "en-IR" is no locale of its own, so English falls back to "en-GB" and puts the day first;
// "de-US" likewise becomes plain "de". "fr-CA" does exist and keeps its order, year first.
test.each([
  ['en', 'en-US', 'Dec 5, 2026', '12/05/2026', 'Dec 5'],
  ['en', 'en-US-u-nu-arab', 'Dec 5, 2026', '12/05/2026', 'Dec 5'],
  ['en', 'en', 'Dec 5, 2026', '12/05/2026', 'Dec 5'],
  ['en', 'en-GB', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'en-CA', 'Dec 5, 2026', '2026-12-05', 'Dec 5'],
  ['en', 'de-DE', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'de-DE-u-ca-buddhist-nu-thai', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'fa-IR', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'ar-EG', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'th-TH-u-ca-buddhist', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['en', 'es-419', '5 Dec 2026', '05/12/2026', '5 Dec'],
  ['de', 'en-US', '5. Dez. 2026', '05.12.2026', '5. Dez.'],
  ['de', 'fa-IR', '5. Dez. 2026', '05.12.2026', '5. Dez.'],
  ['es', 'en-US', '5 dic 2026', '05/12/2026', '5 dic'],
  ['fr', 'fr-CA', '5 déc. 2026', '2026-12-05', '5 déc.'],
  ['ko', 'th-TH', '2026년 12월 5일', '2026. 12. 05.', '12월 5일'],
  ['ru', 'de-DE', '5 дек. 2026 г.', '05.12.2026', '5 дек.'],
  ['zh-rCN', 'zh-Hans-CN', '2026年12月5日', '2026/12/05', '12月5日'],
  ['zh-rCN', 'ar-EG', '2026年12月5日', '2026/12/05', '12月5日'],
])('%s on a device in %s', (language, locale, ...dates) => {
  SharedStrings.setLanguage(language);
  device.locales = [locale];
  expect([shown('medium'), shown('short'), shown('dayAndMonth')]).toEqual(dates);
});

test('no region brings another calendar or other digits', () => {
  const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  for (const language of languages) {
    SharedStrings.setLanguage(language);
    // Tries all 676 pairs of letters, whether or not a region has that code.
    for (const region of letters.flatMap((first) => letters.map((second) => first + second))) {
      device.locales = [`und-${region}`];
      // Sorting leaves the order of the fields open. Without the "u" or "v" flag or with it, \d
      // matches only 0 to 9, so other digits would go missing, and a Buddhist year would read
      // 2569.
      expect(shown('short').match(/\d+/g)?.sort()).toEqual(['05', '12', '2026']);
    }
  }
});

// A setting of true or false outweighs the region's habit; null leaves the choice to the locale
// that the dates use.
test.each([
  ['en', 'en-US', true, '15:05'],
  ['en', 'de-DE', false, '3:05 pm'],
  ['de', 'en-US', true, '15:05'],
  ['zh-rCN', 'zh-Hans-CN', false, '下午3:05'],
  ['ko', 'ko-KR', false, '오후 3:05'],
  // A browser doesn't tell.
  ['en', 'en-US', null, '3:05 PM'],
  ['en', 'de-DE', null, '15:05'],
  ['de', 'en-US', null, '15:05'],
])('%s on a device in %s with a 24-hour clock: %s', (language, locale, uses24Hours, time) => {
  SharedStrings.setLanguage(language);
  Object.assign(device, { locales: [locale], uses24Hours });
  expect(shown('none', 'short')).toBe(time);
});
