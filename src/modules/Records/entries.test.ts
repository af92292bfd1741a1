import dayjs from 'dayjs';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { dailyReflection, painRecord, recordAnswers, reflectionAnswers } from '@/testing/exampleRecords';
import { getConsecutiveDays } from './consecutiveDays';
import { createEmpty, createEmptyReflection, hasChanges, isAllDayChecked, isEmpty, isSame } from './entries';
import { getTodayReflection } from './getTodayReflection';
import type { PainRecord } from './model';
import { getMostCommonFields } from './overlays';
import { bufferTime } from './times';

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

const taken = { typeOfMedication: 'alleviating' } as const;
const stored = painRecord({ fields: { location: [1, 2] }, medications: { 4: taken } });
const opened = { ...stored, recordTime: bufferTime(stored) };

test.each<[string, Partial<PainRecord>, boolean]>([
  ['nothing', {}, true],
  ['the time alone', { recordTime: 5 }, false],
  ['how the length is given', { durationType: 'all_day' }, false],
  ['whether medication was taken', { no_medications: true }, false],
  ['a choice taken back', { durationType: null, no_medications: false }, true],
  ['the order of a list', { fields: { location: [2, 1] } }, false],
  ['a list that the stored one lacks', { fields: { ...stored.fields, symptom: [1] } }, false],
  ['an empty list that the stored one lacks', { fields: { ...stored.fields, symptom: [] } }, true],
  ['a medication checked anew', { medications: { 4: { ...taken } } }, false],
  ['the severity', { severity: 9 }, false],
])('an edited record is still the same, or not: %s', (_what, change, same) => {
  expect(isSame(stored, { ...opened, ...change })).toBe(same);
});

test.each([
  ...Object.entries(recordAnswers).map((answer) => [...answer, painRecord(), createEmpty(0)] as const),
  ...Object.entries(reflectionAnswers).map(
    (answer) => [...answer, dailyReflection(), createEmptyReflection(0)] as const,
  ),
])('leaving asks when only %s was answered', (name, answer, entry, empty) => {
  const edited = { ...entry, recordTime: bufferTime(entry), [name]: answer };
  expect(hasChanges([entry], edited)).toBe(true);
  // A unit says nothing without a length.
  expect(hasChanges([], { ...empty, [name]: answer })).toBe(name !== 'lengthOfPainUnit');
});

test('leaving asks for every change of a stored record, and for a new one that holds something', () => {
  const emptied = { ...opened, fields: {}, medications: {}, severity: 0 };
  expect(hasChanges([stored], opened)).toBe(false);
  expect(hasChanges([stored], emptied)).toBe(true);
  expect(hasChanges([], opened)).toBe(true);
  expect(hasChanges([stored], createEmpty(0))).toBe(false);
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
