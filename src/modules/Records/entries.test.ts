/*
 * Checks when a new record counts as empty, when a record covers a whole day, and which field
 * values are offered as the most common.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import { painRecord } from '@/testing/exampleRecords';
import { createEmpty, isAllDayChecked, isEmpty } from './entries';
import type { PainRecord } from './model';
import { getMostCommonFields } from './overlays';

const HOUR = 3_600_000;

// A time by itself is no content, but one marked with `time_set` is, as are a "none" about
// medications and a severity below 1.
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

// 23:00 UTC is midnight at an offset of one hour. A whole day has to start at its own midnight and
// last the full 86,400 seconds.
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

describe('the most common values', () => {
  const fields = getDefaultFields();
  const chosen = (...ids: number[]) => painRecord({ fields: { location: ids } });

  // Ids 1 and 3 are used twice each. Id 3 is met first, yet 1 leads because it is earlier in the
  // list.
  test('come by use, then by place in the list', () => {
    const records = [chosen(3, 1), chosen(1, 3), chosen(9)];
    expect(getMostCommonFields(records, fields)).toEqual({ location: ['Back', 'Back (Mid)', 'Head'] });
  });

  // Four interventions leave room for two of the three locations.
  test('are six in all, interventions first', () => {
    const factors = painRecord({ fields: { location: [1, 2, 3], alleviating_factor: [5, 6, 7, 8] } });
    expect(getMostCommonFields([factors], fields)).toEqual({
      alleviating_factor: ['Heat', 'Ice', 'Inactivity', 'Massage'],
      location: ['Back', 'Back (Lower)'],
    });
  });
});
