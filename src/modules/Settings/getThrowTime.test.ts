/*
 * Checks the firing times of reminders as readable lists. Each row gives a schedule, the moment of
 * creation, the moment of asking and the expected firings; the helper feeds every firing back in
 * as the start of the next search. The rows cover the edges: windows across midnight, clock
 * changes, weeks and months off, days that a month lacks, and counts that give no firing.
 */
import dayjs from 'dayjs';
import type { FrequencyInfo, WeekdayName } from '@/core/frequency';
import { inTimeZone } from '@/testing/inTimeZone';
import { getThrowTime } from './getThrowTime';

/**
 * An end that is not later than the start lies on the next day. No end counts as 00:00, so 08:00
 * with every 5 hours gives 13:00, 18:00 and 23:00, then 08:00 again. Equal times make a window of
 * 24 hours.
 */
const hourly = (time_start: string, time_end: string | null, repeat_every: number): FrequencyInfo => ({
  frequency: 'hourly',
  time_start,
  time_end,
  repeat_every,
});
/**
 * The count may be a text, as the editor stores what was typed.
 */
const daily = (time: string, repeat_every: number | string): FrequencyInfo => ({
  frequency: 'daily',
  time,
  repeat_every,
});
/**
 * The default days stand out of week order, yet the firings must follow the calendar: Monday 05-20
 * comes before Thursday 05-23. With every 2 weeks from 05-08, the week of 05-13 is off.
 */
const weekly = (
  repeat_every: number,
  days_of_week: WeekdayName[] = ['Thursday', 'Monday'],
): FrequencyInfo => ({
  ...daily('09:00', repeat_every),
  frequency: 'weekly',
  days_of_week,
});
/**
 * A day that the month lacks runs on into the next: day 31 of April fires on 05-01.
 */
const monthly = (day_of_month: number, repeat_every: number): FrequencyInfo => ({
  ...daily('08:00', repeat_every),
  frequency: 'monthly',
  day_of_month,
});

const wednesday = '05-15 10:30:12';

/** Times are of 2024, in Berlin. */
function firings(frequency_info: FrequencyInfo, created: string, asked: string, count: number): string {
  // Parsing and formatting both use the local zone, so both must run in here. Berlin skips 02:30
  // on 03-31 and has it twice on 10-27.
  return inTimeZone('Europe/Berlin', () => {
    const instant = (time: string) => dayjs(`2024-${time}`).valueOf();
    const reminder = { frequency_info, created_at: instant(created) };
    let after: number | null = instant(asked);
    return Array.from({ length: count }, () => {
      // A firing must lie more than 5000 ms after the last, so none comes twice, and null stays
      // null. The moment of asking stays the same throughout: created 06-01 but asked 05-15, every
      // 3 days counts from 05-15 and gives 05-18, 05-21.
      after = after && getThrowTime(reminder, after, instant(asked));
      return after ? dayjs(after).format('MM-DD HH:mm') : 'none';
    }).join(', ');
  });
}

// prettier-ignore
test.each<[string, FrequencyInfo, created: string, asked: string, expected: string]>([
  ['within a window', hourly('08:00', '20:00', 4), '01-01', wednesday, '05-15 12:00, 05-15 16:00, 05-15 20:00, 05-16 08:00'],
  ['just before a window', hourly('08:00', '20:00', 4), '01-01', '05-15 07:59:57', '05-15 12:00'],
  ['5001 ms ahead', hourly('08:00', '20:00', 4), '01-01', '05-15 11:59:54.999', '05-15 12:00'],
  ['5000 ms ahead', hourly('08:00', '20:00', 4), '01-01', '05-15 11:59:55', '05-15 16:00'],
  ['across midnight', hourly('22:00', '02:00', 2), '01-01', '05-15 23:10', '05-16 00:00, 05-16 02:00, 05-16 22:00'],
  ['after midnight', hourly('22:00', '02:00', 2), '01-01', '05-15 01:00', '05-15 02:00, 05-15 22:00, 05-16 00:00'],
  ['without an end', hourly('08:00', null, 5), '01-01', wednesday, '05-15 13:00, 05-15 18:00, 05-15 23:00, 05-16 08:00'],
  ['round the clock', hourly('08:00', '08:00', 5), '01-01', '05-15 19:00', '05-15 23:00, 05-16 04:00, 05-16 08:00, 05-16 13:00'],
  ['round the clock, at night', hourly('08:00', '08:00', 5), '01-01', '05-15 01:00', '05-15 04:00, 05-15 08:00'],
  ['round the clock, just before the start', hourly('08:00', '08:00', 5), '01-01', '05-15 07:59:57', '05-15 13:00'],
  ['every day', daily('20:00', '1'), '01-01', wednesday, '05-15 20:00, 05-16 20:00'],
  ['from the day of creation', daily('09:00', 2), '05-14 21:00', wednesday, '05-16 09:00, 05-18 09:00'],
  ['created in the future', daily('09:00', 3), '06-01', wednesday, '05-18 09:00, 05-21 09:00'],
  ['in the hour that summer time skips', daily('02:30', 1), '01-01', '03-30 12:00', '03-31 03:30, 04-01 02:30'],
  ['in the hour that winter time repeats', daily('02:30', 1), '01-01', '10-26 12:00', '10-27 02:30, 10-28 02:30'],
  ['every week', weekly(1), '01-01', wednesday, '05-16 09:00, 05-20 09:00, 05-23 09:00'],
  ['in a week off', weekly(2), '05-08', wednesday, '05-20 09:00, 05-23 09:00, 06-03 09:00'],
  ['in an active week', weekly(2), '05-01', wednesday, '05-16 09:00, 05-27 09:00, 05-30 09:00, 06-10 09:00'],
  ['Sunday ends its week', weekly(2, ['Sunday']), '05-13', wednesday, '05-19 09:00, 06-02 09:00'],
  ['every other month', monthly(15, 2), '01-10', '04-20', '05-15 08:00, 07-15 08:00, 09-15 08:00'],
  ['later today', monthly(15, 1), '01-10', '05-15 07:59', '05-15 08:00, 06-15 08:00'],
  ['day 31', monthly(31, 1), '01-10', '04-20 12:00', '05-01 08:00, 05-31 08:00, 07-01 08:00, 07-31 08:00, 08-31 08:00, 10-01 08:00'],
  ['day 31, asked on the 1st', monthly(31, 1), '01-10', '05-01 07:00', '05-01 08:00, 05-31 08:00'],
  ['day 31, asked in a month off', monthly(31, 2), '02-10', '03-01 12:00', '03-02 08:00, 05-01 08:00'],
  ['day 31, created on the 1st', monthly(31, 1), '05-01 06:00', '05-01 07:00', '05-31 08:00'],
  ['no weekdays', weekly(1, []), '01-01', wednesday, 'none'],
  ['a count of 0', daily('20:00', '0'), '01-01', wednesday, 'none'],
  ['no count', daily('20:00', 'x'), '01-01', wednesday, 'none'],
  ['a count beyond the calendar', daily('09:00', 1e12), '01-01', wednesday, 'none'],
  ['no frequency', { repeat_every: 1 }, '01-01', wednesday, 'none'],
])('%s', (_, schedule, created, asked, expected) => {
  // The expected text also sets how many firings are searched: four times separated by commas mean
  // four steps.
  expect(firings(schedule, created, asked, expected.split(', ').length)).toBe(expected);
});
