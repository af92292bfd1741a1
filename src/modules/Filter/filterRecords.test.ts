/*
 * Tests the two steps of filtering apart from each other: `filterRecords` judges the kinds and
 * criteria on any date, and `applyDateRange` judges the dates alone. Entries are recognised by
 * their notes, so an expected result is a string of notes in the order of the input. The criteria
 * come from the reducer's starting state, and a case overrides only what it is about.
 */
import { dayOf } from '@/core/dates/clock';
import type { DiaryRecord } from '@/modules/Records/model';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import { applyDateRange, filterRecords } from './filterRecords';
import type { FilterCriteria } from './model';
import { FilterReducer } from './reducer';

const HOUR = 3_600_000;
/**
 * The Z fixes the reading to UTC; without it, a date with a time would be parsed in the time zone
 * of the machine.
 */
const utc = (text: string) => Date.parse(`${text}Z`);
const state = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' });
const notes = (records: readonly DiaryRecord[]) => records.map(({ note }) => note).join(' ');

describe('filterRecords', () => {
  // Location 9 is in two entries of the diary and location 1 in just one of them, which makes the
  // modes `any`, `all` and `none` give different results.
  const head = { field: 'location', id: 9 } as const;
  const back = { field: 'location', id: 1 } as const;
  const walk = { field: 'meaningful_activities', id: 2 } as const;
  // The first entry was made at 08:15:59.999 UTC, two hours behind its own clock, which showed
  // 10:15:59.999. The three pain records thus fall into the minutes 10:15, 10:16 and 10:14, on
  // both sides of the time criterion and right on it.
  const diary = [
    painRecord({
      note: 'head',
      severity: 3,
      fields: { location: [9] },
      recordTime: utc('2024-03-14T08:15:59.999'),
      timeOffset: 2 * HOUR,
      lengthOfPainValue: 600,
      lengthOfPainType: 'Constant',
      medications: { 12: { typeOfMedication: 'alleviating' } },
    }),
    painRecord({
      note: 'both',
      severity: 7,
      fields: { location: [1, 9], alleviating_factor: [4], ineffective_factor: [5] },
      recordTime: utc('2024-03-14T10:16:00'),
      timeOffset: 0,
      lengthOfPainValue: 1200,
      medications: { 12: { typeOfMedication: 'ineffective' }, '-3': { typeOfMedication: 'aggravating' } },
    }),
    painRecord({
      note: 'nowhere',
      severity: 8,
      fields: {},
      recordTime: utc('2024-03-14T10:14:59'),
      timeOffset: 0,
    }),
    dailyReflection({ note: 'good', score: 8, fields: { meaningful_activities: [2] } }),
    dailyReflection({ note: 'bad', score: 2, fields: {} }),
  ];
  const quarterPastTen = 10 * HOUR + 15 * 60_000;

  // Reflections appear in most results because criteria for pain records do not judge them. With
  // location 1 and a score from 6, the pain records shrink to `both` and the reflections to
  // `good`, each by its own criterion.
  test.each<[string, Partial<FilterCriteria>, string]>([
    ['nothing chosen', {}, 'head both nowhere good bad'],
    ['only pain records', { daily_reflections: false }, 'head both nowhere'],
    ['no kind at all', { pain_records: false, daily_reflections: false }, ''],
    ['any of two items', { fields: [head, back] }, 'head both good bad'],
    ['all of two items', { mode: 'all', fields: [head, back] }, 'both good bad'],
    ['none of two items', { mode: 'none', fields: [head, back] }, 'nowhere good bad'],
    ['one criterion for each kind', { fields: [back], score: 6 }, 'both good'],
    ['all, with a criterion for reflections only', { mode: 'all', scoreEnd: 5 }, 'head both nowhere bad'],
    ['an activity', { fields: [walk] }, 'head both nowhere good'],
    ['both ends of a severity range', { severity: 3, severityEnd: 7 }, 'head both good bad'],
    ['the minute on the own clock', { time_mode: '=', time: quarterPastTen }, 'head good bad'],
    ['an earlier minute', { time_mode: '<', time: quarterPastTen }, 'nowhere good bad'],
    ['a later minute', { time_mode: '>', time: quarterPastTen + 59_999 }, 'both good bad'],
    ['a longer pain', { duration_mode: '>', duration: 600 }, 'both good bad'],
    ['the same length of pain', { duration_mode: '=', duration: 600 }, 'head good bad'],
    ['a type of pain', { type_of_pain: ['Constant', 'Breakthrough'] }, 'head good bad'],
    ['an intervention that helped', { factors: { 4: { id: 4, type: ['alleviating'] } } }, 'both good bad'],
    ['one that made it worse', { factors: { 4: { id: 4, type: ['aggravating'] } } }, 'good bad'],
    [
      'a medication with one effect',
      { medications: { 12: { id: 12, type: ['alleviating'] } } },
      'head good bad',
    ],
    [
      'all medications, each with any of its effects',
      {
        mode: 'all',
        medications: {
          12: { id: 12, type: ['alleviating', 'ineffective'] },
          '-3': { id: -3, type: ['aggravating'] },
        },
      },
      'both good bad',
    ],
  ])('%s', (_case, criteria, expected) => {
    // An override replaces a whole property: a case that names `fields` gets exactly that list.
    expect(notes(filterRecords(diary, { ...state.current, ...criteria }))).toBe(expected);
  });

  test('an entry without a severity or score is no 0', () => {
    const unrated = { note: 'unrated', severity: null, score: null };
    const entries = [
      painRecord(unrated),
      dailyReflection(unrated),
      painRecord({ note: 'none', severity: 0 }),
    ];
    // Ends of 5 turn both ranges into real tests. In JavaScript `0 <= null` and `null <= 5` are
    // true, so without a check for null the unrated entries would pass along with the real 0.
    expect(notes(filterRecords(entries, { ...state.current, severityEnd: 5, scoreEnd: 5 }))).toBe('none');
  });
});

describe('applyDateRange', () => {
  // Takes the time that the entry's own clock showed and works back to the instant: 00:30 at an
  // offset of two hours is stored as 22:30 UTC of the day before. Adding the offset again gives
  // the reading back.
  const record = (reading: string, timeOffset = 0) =>
    painRecord({ note: reading, recordTime: utc(reading) - timeOffset, timeOffset });
  const select = (dateRange: FilterCriteria['dateRange'], now: string, readings: string[], offset?: number) =>
    notes(
      applyDateRange(
        readings.map((reading) => record(reading, offset)),
        { ...state.current, dateRange },
        utc(now),
      ),
    );

  // The two numbers are the bounds of the slice that should remain. From 15 March, seven days back
  // is 8 March, and thirty days back is 14 February, as 2024 is a leap year. No range at all
  // behaves like `30days`.
  test.each([
    [
      '7days',
      ['2024-03-07T23:59:59.999', '2024-03-08T00:00', '2024-03-15T23:59:59.999', '2024-03-16T00:00'],
      1,
      3,
    ],
    ['30days', ['2024-02-13T23:59', '2024-02-14T00:00', '2024-03-15T12:00', '2024-03-16T00:00'], 1, 3],
    [undefined, ['2024-02-13T23:59', '2024-02-14T00:00', '2024-03-15T12:00', '2024-03-16T00:00'], 1, 3],
    ['alltime', ['1999-01-01T00:00', '2030-01-01T00:00'], 0, 2],
  ] as const)('%s', (dateRange, readings, from, to) => {
    expect(select(dateRange, '2024-03-15T12:00', [...readings])).toBe(readings.slice(from, to).join(' '));
  });

  // The records were made at home and elsewhere; what counts is the day that their own clock showed.
  test.each([
    ['Europe/Berlin', '2024-04-03T12:00', '2024-03-27'],
    ['Europe/Berlin', '2024-10-30T12:00', '2024-10-23'],
    ['Australia/Sydney', '2024-10-09T02:00', '2024-10-02'],
    ['Africa/Cairo', '2024-05-03T12:00', '2024-04-26'],
    ['Africa/Cairo', '2024-11-03T12:00', '2024-10-27'],
  ])('a range in %s at %s begins with the whole %s', (zone, now, firstDay) => {
    // In each of these cases the clocks change within the week. Going back seven times 24 hours
    // would miss the same time of day by an hour, and near midnight that could be another day.
    inTimeZone(zone, () => {
      // The last millisecond before the range, such as 2024-03-26T23:59:59.999. The Z is cut off
      // because `utc` adds its own.
      const dayBefore = new Date(utc(`${firstDay}T00:00`) - 1).toISOString().slice(0, -1);
      // The offset moves the instant but not the reading, so the same entries have to remain for
      // each of them.
      for (const offset of [-5 * HOUR, 0, 2 * HOUR, 11 * HOUR]) {
        const readings = [dayBefore, `${firstDay}T00:00`, `${firstDay}T00:30`, `${firstDay}T23:59`];
        expect(select('7days', now, readings, offset)).toBe(readings.slice(1).join(' '));
      }
    });
  });

  test('a custom range includes both ends', () => {
    const criteria = {
      ...state.current,
      dateRange: 'custom',
      days: { first: dayOf(utc('2024-02-10T00:00')), last: dayOf(utc('2024-02-16T00:00')) },
    } as const;
    // One millisecond separates the entries at either end: the last one of 9 February is out, the
    // last one of 16 February is in.
    const readings = [
      '2024-02-09T23:59:59.999',
      '2024-02-10T00:00',
      '2024-02-16T23:59:59.999',
      '2024-02-17T00:00',
    ];
    // No current time is passed, as fixed days do not depend on it.
    expect(
      notes(
        applyDateRange(
          readings.map((reading) => record(reading)),
          criteria,
        ),
      ),
    ).toBe(readings.slice(1, 3).join(' '));
  });
});
