/*
 * Checks whole sentences in English and the list separator in Chinese. The catalogs are imported
 * first for their side effect, as the sentences are built from them.
 */
import '@/start/catalogs';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import type { FrequencyInfo } from '@/core/frequency';
import { getReminderText } from './getReminderText';

// Counts appear both as '1' and as 1, which must read alike. The hourly case has no time_end,
// which reads as midnight.
test.each<[FrequencyInfo, string]>([
  [{ frequency: 'daily', repeat_every: '1', time: '20:00' }, 'Daily at 8:00 PM'],
  [{ frequency: 'hourly', repeat_every: 1, time_start: '08:05' }, 'Hourly from 8:05 AM to 12:00 AM'],
  [
    { frequency: 'weekly', repeat_every: '2', days_of_week: ['Monday', 'Friday'], time: '09:00' },
    'Every 2 weeks on Monday, Friday at 9:00 AM',
  ],
  [
    { frequency: 'monthly', repeat_every: 3, day_of_month: 31, time: '09:00' },
    'Every 3 months on day 31 at 9:00 AM',
  ],
])('%j', (schedule, text) => {
  expect(getReminderText(schedule).replace(/\s/g, ' ')).toBe(text);
});

test('a list of days takes the comma of its language', () => {
  // The language is set for the whole module, so the test ends by putting English back.
  setAppLanguage('zh-rCN');
  const days_of_week = ['Monday', 'Friday'] as const;
  expect(getReminderText({ frequency: 'weekly', repeat_every: 1, days_of_week, time: '09:00' })).toBe(
    '每周：星期一、星期五 09:00',
  );
  setAppLanguage('en');
});
