import dayjs from 'dayjs';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { getConsecutiveDays } from './consecutiveDays';
import { createEmpty, isAllDayChecked, isEmpty } from './entries';
import { getTodayReflection } from './getTodayReflection';
import type { PainRecord } from './model';
import { getMostCommonFields } from './overlays';

const DAY = 86_400_000;
const HOUR = 3_600_000;

test.each<[Partial<PainRecord>, boolean]>([
  [{}, true],
  [{ lengthOfPainType: 'none', recordTime: 5 }, true],
  [{ no_medications: true }, false],
  [{ durationType: 'all_day' }, false],
  [{ fields: { environment: [0] } }, false],
  [{ medications: { 4: { typeOfMedication: 'alleviating' } } }, false],
  [{ severity: 0.4 }, false],
  [{ note: 'x' }, false],
  [{ time_set: true }, false],
])('a new record with %j is empty: %s', (change, empty) => {
  expect(isEmpty({ ...createEmpty(0), ...change })).toBe(empty);
});

test.each([
  ['2024-03-02T23:00Z', HOUR, 86_400, true],
  ['2024-03-02T23:00Z', HOUR, 86_399, false],
  ['2024-03-02T23:00Z', 0, 86_400, false],
])(
  'a record from %s at offset %i lasting %i seconds is all day: %s',
  (time, timeOffset, lengthOfPainValue, allDay) => {
    const record = painRecord({ recordTime: Date.parse(time), timeOffset, lengthOfPainValue });
    expect(isAllDayChecked(record)).toBe(allDay);
  },
);

test.each([
  [[], 0],
  [[0], 0],
  [[1], 1],
  [[0, 1, 2], 2],
  [[3, 1, 2, 1], 3],
  [[0, 2, 3], 0],
  [[-3, -1, 0, 1], 1],
])('entries made %j days ago are a run of %i days', (daysAgo, days) => {
  const now = Date.UTC(2024, 2, 14, 12);
  const records = daysAgo.map((ago) => ({ recordTime: now - ago * DAY, timeOffset: 0 }));
  expect(getConsecutiveDays(records, now)).toBe(days);
});

test('the reflection of a day is found among the entries', () => {
  const day = dayjs('2024-03-14T23:00');
  const at = (time: string) => dailyReflection({ recordTime: dayjs(time).valueOf() });
  const list = [painRecord({ recordTime: day.valueOf() }), at('2024-03-13T23:59'), at('2024-03-14T12:00')];
  expect(getTodayReflection(list, day)).toBe(list[2]);
  expect(getTodayReflection(list.slice(0, 2), day)).toBeUndefined();
});

describe('the most common values', () => {
  const fields = getDefaultFields();
  const chosen = (...ids: number[]) => painRecord({ fields: { location: ids } });

  test('come by use, then by place in the list', () => {
    const records = [chosen(3, 1), chosen(1, 3), chosen(9)];
    expect(getMostCommonFields(records, fields)).toEqual({ location: ['Back', 'Back (Mid)', 'Head'] });
  });

  test('are six in all, interventions first', () => {
    const factors = painRecord({ fields: { location: [1, 2, 3], alleviating_factor: [5, 6, 7, 8] } });
    expect(getMostCommonFields([factors], fields)).toEqual({
      alleviating_factor: ['Heat', 'Ice', 'Inactivity', 'Massage'],
      location: ['Back', 'Back (Lower)'],
    });
  });
});
