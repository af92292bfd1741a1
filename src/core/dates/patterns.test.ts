import { deviceSettings } from '@/platform/fakes/settingsModule';
import { setAppLanguage } from '../catalogs/setAppLanguage';
import { getDateAndMonthFormat, getDateFormat, getTimeFormat, setFormats } from './patterns';

test('the library presets serve until the device has answered', () => {
  expect([getDateFormat('full'), getTimeFormat('short')]).toEqual(['LLLL', 'LT']);
  expect(getDateAndMonthFormat()).toBe('MMM DD');
});

test.each([
  ['en', 'MMM DD, YYYY', 'MMM DD'],
  ['de', 'DD. MMM YYYY', 'DD MMM'],
  ['es', 'DD MMM YYYY', 'DD MMM'],
  ['fr', 'DD MMM YYYY', 'DD MMM'],
  ['ko', 'YYYY MMM DD', 'MMM DD'],
  ['ru', 'DD MMM YYYY', 'DD MMM'],
  ['zh-rCN', 'YYYY MMM DD', 'MMM DD'],
])('the language %s brings its order of day and month', async (language, medium, dayAndMonth) => {
  deviceSettings.uses24Hours = false;
  setAppLanguage(language);
  await Promise.resolve();
  expect(getDateFormat('medium')).toBe(medium);
  expect(getDateAndMonthFormat()).toBe(dayAndMonth);
  expect(getTimeFormat('short')).toBe('h:mm A');
});

test('an empty pattern falls back to the medium one', () => {
  const patterns = { full: '', long: 'd MMMM yyyy', medium: 'd MMM yyyy', short: 'dd.MM.yy' };
  setFormats(patterns, patterns);
  expect(getDateFormat('full')).toBe('D MMM YYYY');
  expect(getTimeFormat('full')).toBe('d MMM yyyy');
});
