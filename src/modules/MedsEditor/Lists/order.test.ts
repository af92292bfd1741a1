/*
 * Pins down the order of both lists with fixed days and names.
 */
import { sortConditions } from '@/modules/Meds/conditions';
import { medication, painCondition } from '@/testing/exampleMeds';
import { groupMedications, medicationTitle } from './medicationRows';

// The clock stands at 14 March 2024, 10:00, as months count from 0. Advil ends that day and is
// already previous, Zomig ends a day later and is current, and the unreadable "soon" doesn't end a
// medication.
test('a medication is a previous one from its end date on, and each group is sorted by name', () => {
  const { current, previous } = groupMedications(
    [
      medication({ brand_name: 'Zomig', strength: null, end_date: '15-Mar-2024' }),
      medication({ brand_name: 'Advil', end_date: '14-Mar-2024' }),
      medication({
        brand_name: 'Generic',
        common_name: 'Calcitonin',
        strength_units: 'IU',
        end_date: 'soon',
      }),
    ],
    new Date(2024, 2, 14, 10).getTime(),
  );
  // The arrow function matters: passed directly to map, medicationTitle would take the index as
  // its commonName.
  expect(current.map((each) => medicationTitle(each))).toEqual(['Calcitonin - 200 IU', 'Zomig']);
  expect(previous.map((each) => medicationTitle(each))).toEqual(['Advil - 200 mg']);
});

test('conditions are sorted by diagnosis, then by first symptom, then by name', () => {
  const sorted = [
    { value: 'F', diagnosed: '01-Feb-2021' },
    { value: 'E', diagnosed: '15-Dec-2020', first_symptom: '01-Jan-2019' },
    { value: 'D', diagnosed: '15-Dec-2020' },
    { value: 'C', first_symptom: '01-Jan-2023' },
    { value: 'A', translated_value: 'Z' },
    { value: 'B' },
  ].map((members) => painCondition(members));
  // Reversed input proves that the sort does the work. Missing dates come last, and A precedes B
  // although its translation is "Z".
  expect(sortConditions([...sorted].reverse())).toEqual(sorted);
});
