/*
 * Checks how entries are grouped into days and how the gaps between those days are measured. Days
 * are plain numbers, so small ones will do, except in the large example diary. Its expected counts
 * come from sorting all the days, a simpler and slower way than the single pass under test.
 */
import { dayOf, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { exampleDiary } from '@/testing/exampleDiary';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { gapAfter, getRecordsForDays } from './recentDays';

const HOUR = 3_600_000;
/**
 * Takes the day and hour that the entry's own clock shows. The offset is subtracted to get the
 * timestamp, so day 9, 23:00 at -5 hours is 04:00 UTC on day 10 and still belongs to day 9.
 */
const at = (day: number, hour: number, timeOffset = 0) => ({
  recordTime: day * MILLISECONDS_IN_DAY + hour * HOUR - timeOffset,
  timeOffset,
});

test('a day holds what was noted on it by each entry’s own clock, latest first', () => {
  const [early, late, abroad] = [at(9, 8), at(9, 20), at(9, 23, -5 * HOUR)].map((time) => painRecord(time));
  const [first, second] = [at(9, 19), at(9, 22)].map((time) => dailyReflection(time));
  expect(getRecordsForDays([late!, second!, early!, abroad!, first!])).toEqual([
    { day: 9, reflection: second, painRecords: [abroad, late, early] },
  ]);
});

test('the three newest days are found whole, in whatever order the diary was written', () => {
  const written = exampleDiary({ size: 200, fields: getDefaultFields(), end: Date.UTC(2024, 2, 14) });
  const days = written
    .filter(({ type }) => type === 'PainRecord')
    .map((entry) => dayOf(entry.recordTime + entry.timeOffset));
  const expected = [...new Set(days)]
    .sort((one, other) => other - one)
    .slice(0, 3)
    .map((day) => [day, days.filter((each) => each === day).length]);
  // Steps of 77 reach each entry exactly once as long as the length is a multiple of neither 7 nor
  // 11.
  const shuffled = written.map((_, index) => written[(index * 77) % written.length]!);
  for (const list of [written, [...written].reverse(), shuffled]) {
    expect(getRecordsForDays(list).map(({ day, painRecords }) => [day, painRecords.length])).toEqual(
      expected,
    );
  }
});

// Today is day 100 throughout. An entry on 99 leaves only today empty, which is no gap.
test.each([
  ['tomorrow', 101, undefined, undefined],
  ['today', 100, undefined, undefined],
  ['yesterday', 99, undefined, undefined],
  ['the day before yesterday', 98, undefined, { first: 99, last: 100, isOngoing: true }],
  ['the day before another', 97, 98, undefined],
  ['two days before another', 96, 98, { first: 97, last: 97, isOngoing: false }],
])('the gap after %s', (_case, day, newerDay, gap) => {
  expect(gapAfter(day, newerDay, 100)).toEqual(gap);
});
