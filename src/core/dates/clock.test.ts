import { inTimeZone } from '@/testing/inTimeZone';
import { clockReading, dayOf, endOfDay, startOfDay, wallTime } from './clock';

const read = (text: string) => Date.parse(`${text}Z`);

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

test.each(['Europe/Berlin', 'Australia/Sydney', 'Africa/Cairo', 'America/Havana'])(
  'in %s every day of a year begins and ends on itself',
  (zone) => {
    inTimeZone(zone, () => {
      const first = dayOf(read('2024-01-01T00:00'));
      for (let day = first; day < first + 366; day += 1) {
        expect(
          [startOfDay(day) - 1, startOfDay(day), endOfDay(day)].map((time) => dayOf(clockReading(time))),
        ).toEqual([day - 1, day, day]);
      }
    });
  },
);
