/*
 * Checks the conversion between clock readings and instants around clock changes, then walks
 * through whole years to see that no day leaks into its neighbour.
 */
import { inTimeZone } from '@/testing/inTimeZone';
import { clockReading, dayOf, endOfDay, startOfDay, wallTime } from './clock';

const read = (text: string) => Date.parse(`${text}Z`);

// In Berlin 02:30 is skipped on 31 March. The offset of the day before, one hour, gives 01:30 UTC,
// when the clock shows 03:30; that of the day after gives 00:30 UTC, which shows 01:30. Neither
// fits, so the first is kept.
test.each([
  ['Europe/Berlin', 'an ordinary time', '2024-07-01T09:00', '2024-07-01T07:00'],
  ['Europe/Berlin', 'a skipped hour', '2024-03-31T02:30', '2024-03-31T01:30'],
  ['Europe/Berlin', 'an hour shown twice', '2024-10-27T02:30', '2024-10-27T00:30'],
  ['Australia/Sydney', 'the hour before a change', '2024-10-06T01:30', '2024-10-05T15:30'],
  ['Australia/Sydney', 'the hour after a change', '2024-10-06T03:30', '2024-10-05T16:30'],
  ['Australia/Sydney', 'an hour shown twice', '2024-04-07T02:30', '2024-04-06T15:30'],
  ['Africa/Cairo', 'a skipped midnight', '2024-04-26T00:00', '2024-04-25T22:00'],
  ['America/Havana', 'a skipped midnight', '2024-03-10T00:00', '2024-03-10T05:00'],
])('%s: %s', (zone, _case, reading, instant) => {
  inTimeZone(zone, () => expect(wallTime(read(reading))).toBe(read(instant)));
});

test.each([
  ['Europe/Berlin', 2024],
  ['Australia/Sydney', 2024],
  ['Africa/Cairo', 2024],
  ['America/Havana', 2024],
  // The years in which these zones rounded their offsets to minutes.
  ['Asia/Riyadh', 1947],
  ['Africa/Monrovia', 1972],
])('in %s every day of %i begins and ends on itself', (zone, year) => {
  inTimeZone(zone, () => {
    const first = dayOf(Date.UTC(year, 0, 1));
    // In a year of 365 days the last round is 1 January of the next.
    for (let day = first; day < first + 366; day += 1) {
      expect(
        [startOfDay(day) - 1, startOfDay(day), endOfDay(day)].map((time) => dayOf(clockReading(time))),
      ).toEqual([day - 1, day, day]);
    }
  });
});
