/*
 * Pins down how a stored instant plus its offset becomes a displayed clock, and how the all-day
 * and daily reflection rules read a clock. The expected texts stay the same while the device's
 * zone varies, so a result that leaned on that zone would fail. The interface language is shared
 * state, which one test changes and puts back.
 */
import dayjs from 'dayjs';
import { inTimeZone } from '@/testing/inTimeZone';
import { languages } from '../catalogs/languages';
import { SharedStrings } from '../catalogs/SharedStrings';
import { getOffset } from './clock';
import { formatMoment, isAllDay, shouldShowDailyReflection } from './moments';

const hour = 3_600_000;
const shown = (time: number | string, offset?: number) =>
  formatMoment(time, offset)?.format('YYYY-MM-DD HH:mm:ss');

test('the offset follows the daylight-saving rules of the instant', () => {
  inTimeZone('Europe/Berlin', () => {
    expect(getOffset(Date.UTC(2024, 0, 15))).toBe(hour);
    expect(getOffset(Date.UTC(2024, 6, 15))).toBe(2 * hour);
  });
  inTimeZone('America/New_York', () => expect(getOffset(Date.UTC(2024, 0, 15))).toBe(-5 * hour));
});

describe('formatMoment', () => {
  const zones = ['Asia/Tokyo', 'Europe/Berlin', 'America/New_York', 'Asia/Kolkata', 'UTC'];

  test.each(zones)('shows the clock of the place where the entry was made, on a device in %s', (zone) => {
    inTimeZone(zone, () => {
      const time = Date.UTC(2024, 4, 6, 0, 0);
      expect(shown(time, 9 * hour)).toBe('2024-05-06 09:00:00');
      expect(shown(time, -5 * hour)).toBe('2024-05-05 19:00:00');
      expect(shown(time)).toBe('2024-05-06 00:00:00');
      expect(shown(String(time), 9 * hour)).toBe('2024-05-06 09:00:00');
    });
  });

  test('shows both sides of a clock change at home', () => {
    inTimeZone('Europe/Berlin', () => {
      // At 01:00 UTC Berlin jumps from 02:00 to 03:00, so the second before it still has the
      // one-hour offset.
      const change = Date.UTC(2024, 2, 31, 1);
      expect(shown(change - 1000, hour)).toBe('2024-03-31 01:59:59');
      expect(shown(change, 2 * hour)).toBe('2024-03-31 03:00:00');
    });
  });

  test('a clock change at home leaves the times of a journey alone', () => {
    inTimeZone('Europe/Berlin', () => {
      // Seven hours earlier is 17:30 UTC on 30 March, and nine hours on top make 02:30 on the
      // 31st.
      const time = Date.UTC(2024, 2, 31, 0, 30);
      expect(shown(time, 9 * hour)).toBe('2024-03-31 09:30:00');
      // In Berlin this hour is skipped.
      expect(shown(time - 7 * hour, 9 * hour)).toBe('2024-03-31 02:30:00');
    });
  });

  // Zero is falsy like the others, so the epoch itself counts as no time.
  test.each([0, null, undefined, ''])('has nothing to show for %p', (time) => {
    expect(formatMoment(time)).toBeNull();
  });

  test('speaks the interface language of the moment', () => {
    const months = languages.map((language) => {
      SharedStrings.setLanguage(language);
      return formatMoment(Date.UTC(2024, 4, 6))?.format('MMMM');
    });
    // Put back before the expectation, so that a failure can't leave another language to later
    // tests.
    SharedStrings.setLanguage('en');
    expect(months).toEqual(['May', 'Mai', 'mayo', 'mai', '5월', 'май', '五月']);
  });
});

test.each([
  ['00:00', 86_400, true],
  ['00:00', 86_399, false],
  ['00:00:30', 86_400, true],
  ['01:00', 86_400, false],
])('an entry from %s that lasts %i s covers its day: %s', (start, seconds, expected) => {
  // Subtracting the offset turns 00:00 into 15:00 UTC of the day before, and `isAllDay` adds it
  // back. A start within the first minute passes, but the length must match exactly.
  const offset = 9 * hour;
  const time = Date.parse(`2024-05-06T${start.padEnd(8, ':00')}Z`) - offset;
  expect(isAllDay(time, offset, seconds)).toBe(expected);
});

// Both bounds are exclusive: 18:45:00 and 02:00:00 themselves are outside.
test.each([
  ['18:44:59', false],
  ['18:45:00', false],
  ['18:45:01', true],
  ['23:59:59', true],
  ['00:00:00', true],
  ['01:59:59', true],
  ['02:00:00', false],
  ['11:59:59', false],
  ['12:00:00', false],
])('the daily reflection is offered at %s: %s', (time, expected) => {
  expect(shouldShowDailyReflection(dayjs(`2024-03-31T${time}`))).toBe(expected);
});
