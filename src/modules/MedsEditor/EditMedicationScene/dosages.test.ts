/*
 * Checks how dosages are put into words and which fields of an edited schedule are stored. The
 * first import is there for its effect alone. The texts are compared literally, in English except
 * where a test switches the language, so a changed catalog text can fail these tests too.
 */
import '@/start/catalogs';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import type { FrequencyInfo } from '@/core/frequency';
import { formLabel } from '@/modules/Meds/formLabel';
import { amountLine, formOf, scheduleLine, toStoredSchedule } from './dosages';

// The language is shared by all tests here, so the Russian cases would otherwise change the texts
// of those after them.
afterEach(() => setAppLanguage('en'));

// Each row gives the amount, its schedule and the two expected lines. "1.0" becomes "1" and takes
// the singular, "0,5" gets the decimal mark of the language, and "1-2" stays as written because it
// is no number. "yearly" is not a known frequency, so it appears raw with its count.
test.each<[string, FrequencyInfo, string, string]>([
  [
    '2',
    { frequency: 'hourly', repeat_every: '8', time_start: '08:00', time_end: '20:00' },
    '2 tablets, between 08:00 and 20:00',
    'Every 8 hours',
  ],
  ['1.0', { frequency: 'hourly', time_end: '20:00' }, '1 tablet, before 20:00', 'Hourly'],
  [
    '0,5',
    { frequency: 'weekly', repeat_every: 1, time: '07:30', days_of_week: ['Monday', 'Friday'] },
    '0.5 tablets, 07:30',
    'Every week, Monday, Friday',
  ],
  [
    '1-2',
    { frequency: 'monthly', repeat_every: 2, day_of_month: 15 },
    '1-2 tablets',
    'Every 2 months, on day 15 of the month',
  ],
  ['3', { frequency: 'monthly', day_of_month: 15 }, '3 tablets', 'Monthly on day 15 of the month'],
  ['3', {}, '3 tablets', ''],
  ['3', { frequency: 'yearly', repeat_every: 2, time: '07:30' }, '3 tablets, 07:30', 'yearly (2)'],
])('%j tablets at %j read "%s" and "%s"', (value, frequency_info, amount, schedule) => {
  expect(amountLine({ value, frequency_info }, 'tablets')).toBe(amount);
  expect(scheduleLine({ value, frequency_info })).toBe(schedule);
});

// Russian uses the same plural form for 1 and 21, but the number is left out only for exactly 1.
test.each([
  [1, 'Каждый день'],
  [21, 'Каждый 21 день'],
])('in Russian, every %d days reads "%s"', (repeat_every, text) => {
  setAppLanguage('ru');
  expect(scheduleLine({ value: 1, frequency_info: { frequency: 'daily', repeat_every } })).toBe(text);
});

// "mL" must keep its case although "tablets" gets a capital, and "vials" falls back to the last
// form.
test('millilitres do not become megalitres', () => {
  expect(['mL', 'tablets', 'vials'].map((unit) => formLabel(formOf(unit)))).toEqual([
    'mL',
    'Tablets',
    'Units',
  ]);
});

test('what was entered for another frequency is not stored', () => {
  const edited = {
    repeat_every: 2,
    time_start: '08:00',
    time: '09:00',
    days_of_week: ['Monday'],
    day_of_month: 1,
  } as const;
  // A daily schedule has a single time, so the start time, the weekdays and the day of the month
  // are dropped.
  expect(toStoredSchedule({ ...edited, frequency: 'daily' })).toEqual({
    frequency: 'daily',
    repeat_every: 2,
    time: '09:00',
  });
});

// `meal` stands for a field this code does not know. It survives while the frequency stays daily
// and goes when it becomes weekly. The missing `repeat_every` becomes 1, and missing weekdays
// become an empty list.
test.each([
  ['daily', { frequency: 'daily', repeat_every: 1, time: '09:00', meal: 'dinner' }],
  ['weekly', { frequency: 'weekly', repeat_every: 1, time: '09:00', days_of_week: [] }],
])(
  'edited to %s, a daily schedule keeps what only a newer app knows while it fits',
  (frequency, expected) => {
    const stored = { frequency: 'daily', repeat_every: 1, time: null, meal: 'dinner' };
    expect(toStoredSchedule({ frequency, time: '09:00' }, stored)).toEqual(expected);
  },
);
