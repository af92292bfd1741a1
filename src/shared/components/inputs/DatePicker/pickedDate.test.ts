/*
 * Checks the way of a date into the dialog and back, and the date that a dialog opens at. The zone
 * cases build their dates inside inTimeZone, because what a local date means depends on the zone
 * in force. The opening cases fake the clock instead, since openingDate reads the current time.
 */
import dayjs from 'dayjs';
import { inTimeZone } from '@/testing/inTimeZone';
import { openingDate, pickedDate, readingOf } from './pickedDate';

const local = 'YYYY-MM-DD HH:mm';

/** What the dialog returns when it shows this. */
const returned = (shown: string) => new Date(`${shown.replace(' ', 'T')}Z`);

// Berlin is at UTC+2 in July and UTC+1 in January. In the second row 10:30 less the opening offset
// gives 08:30 UTC, where the offset is only one hour; that mismatch sends pickedDate to wallTime.
// In the fourth row the dialog's 00:00 gives way to the opened 10:30.
test.each([
  ['date', '2024-07-01 00:00', '2024-01-15 00:00', '2024-01-15 00:00'],
  ['date', '2024-07-01 10:30', '2024-01-15 10:30', '2024-01-15 10:30'],
  ['date', '2024-01-15 23:30', '2024-07-01 23:30', '2024-07-01 23:30'],
  ['date', '2024-07-01 10:30', '2024-07-02 00:00', '2024-07-02 10:30'],
  ['datetime', '2024-07-01 10:30', '2024-01-15 08:05', '2024-01-15 08:05'],
  ['time', '2024-07-01 10:30', '2024-07-01 08:05', '2024-07-01 08:05'],
  ['time', '2024-03-31 01:30', '2024-03-31 04:00', '2024-03-31 04:00'],
  ['time', '2024-03-31 12:00', '2024-03-31 01:30', '2024-03-31 01:30'],
] as const)('in Berlin a %s dialog opened at %s and set to %s gives %s', (mode, from, shown, expected) => {
  inTimeZone('Europe/Berlin', () => {
    const opened = dayjs(from, local).toDate();
    expect(dayjs(pickedDate(mode, opened, returned(shown))).format(local)).toBe(expected);
  });
});

// The clock goes back at 01:00 UTC, so it shows 02:30 at 00:30 UTC and again at 01:30 UTC. The
// reading 02:30 less the opening offset of one hour gives the second, and the offset there is the
// same, so it stands.
test('a time that the clock shows twice stays the one it was', () => {
  inTimeZone('Europe/Berlin', () => {
    const second = new Date('2024-10-27T01:30:00Z');
    expect(pickedDate('time', second, readingOf(second))).toEqual(second);
    expect(pickedDate('date', second, readingOf(second))).toEqual(second);
  });
});

test.each(['Asia/Riyadh', 'Asia/Dhaka', 'Asia/Tehran', 'Europe/Berlin', 'America/New_York'])(
  'a day in 1940 stays that day in %s',
  (zone) => {
    inTimeZone(zone, () => {
      const day = new Date(1940, 4, 1);
      expect(readingOf(day)).toEqual(new Date('1940-05-01T00:00Z'));
      // The dialog's 10:20 must not leak in: 'date' mode keeps the midnight of the opened date.
      expect(pickedDate('date', new Date(2024, 2, 14), returned('1940-05-01 10:20'))).toEqual(day);
      expect(pickedDate('date', day, readingOf(day))).toEqual(day);
    });
  },
);

describe('the dialog opens', () => {
  // Noon lies between the two midnights below, so a minimum of tomorrow or a maximum of yesterday
  // shuts out now.
  const now = new Date(2024, 4, 6, 12, 0);
  const yesterday = new Date(2024, 4, 5);
  const tomorrow = new Date(2024, 4, 7);
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  test.each([
    ['now without a value', '', 'YYYY-MM-DD', undefined, undefined, now],
    ['now for a text that is no date', 'soon', 'YYYY-MM-DD', undefined, undefined, now],
    ['at the earliest date', null, 'YYYY-MM-DD', tomorrow, undefined, tomorrow],
    ['at the latest date', undefined, 'YYYY-MM-DD', undefined, yesterday, yesterday],
    [
      'at its value, whatever the limits',
      '2024-02-01',
      'YYYY-MM-DD',
      tomorrow,
      undefined,
      new Date(2024, 1, 1),
    ],
    ['at a time of today', '08:05', 'HH:mm', undefined, undefined, new Date(2024, 4, 6, 8, 5)],
    ['at a moment', dayjs(yesterday), 'HH:mm', undefined, undefined, yesterday],
  ] as const)('%s', (_name, value, format, minimum, maximum, expected) => {
    expect(openingDate(value, format, minimum, maximum)).toEqual(expected);
  });
});
