/*
 * Covers the date and time patterns, which live in module variables that every test here shares.
 * They start as library presets, and setting a language or calling `setFormats` replaces them for
 * the tests that follow.
 */
import { deviceSettings } from '@/platform/fakes/settingsModule';
import { setAppLanguage } from '../catalogs/setAppLanguage';
import { getDateAndMonthFormat, getDateFormat, getTimeFormat, setFormats } from './patterns';

// Has to run first, since nothing restores the presets.
test('the library presets serve until the device has answered', () => {
  expect([getDateFormat('full'), getTimeFormat('short')]).toEqual(['LLLL', 'LT']);
  expect(getDateAndMonthFormat()).toBe('MMM DD');
});

// The order comes from the medium pattern: in "YYYY MMM DD" the M stands at 5 and the D at 9, so
// the month leads.
test.each([
  ['en', 'MMM DD, YYYY', 'MMM DD', 'h:mm A'],
  ['de', 'DD. MMM YYYY', 'DD MMM', 'h:mm A'],
  ['es', 'DD MMM YYYY', 'DD MMM', 'h:mm A'],
  ['fr', 'DD MMM YYYY', 'DD MMM', 'h:mm A'],
  ['ko', 'YYYY MMM DD', 'MMM DD', 'A h:mm'],
  ['ru', 'DD MMM YYYY', 'DD MMM', 'h:mm A'],
  ['zh-rCN', 'YYYY MMM DD', 'MMM DD', 'A h:mm'],
])('the language %s brings its order of day and month', async (language, medium, dayAndMonth, time) => {
  deviceSettings.uses24Hours = false;
  setAppLanguage(language);
  await Promise.resolve();
  expect(getDateFormat('medium')).toBe(medium);
  expect(getDateAndMonthFormat()).toBe(dayAndMonth);
  expect(getTimeFormat('short')).toBe(time);
});

test('an empty pattern falls back to the medium one', () => {
  // Both kinds get the same patterns, which shows that only those for dates are put in capitals.
  const patterns = { full: '', long: 'd MMMM yyyy', medium: 'd MMM yyyy', short: 'dd.MM.yy' };
  setFormats(patterns, patterns);
  expect(getDateFormat('full')).toBe('D MMM YYYY');
  expect(getTimeFormat('full')).toBe('d MMM yyyy');
});
