/*
 * Checks which names count as taken and which items the user may rename, on a list with a
 * built-in, a deleted, an empty and an own slot.
 */
import { FieldNames } from './fieldNames';
import type { FieldItem } from './model';
import { findOwnValue, isNameTaken } from './ownValues';

const value = (id: number, name: string, members: Partial<FieldItem> = {}): FieldItem => ({
  ...{ id, name, type: 'location', show: true, position: 0, systemDefault: false },
  ...members,
});
const list = [
  value(0, 'Head', { systemDefault: true, show: 0 }),
  value(1, 'Toe', { deleted: true, flag_deleted: true }),
  null,
  value(3, 'Knee'),
];

test.each([
  ['Knee', true],
  ['knee', false],
  ['Toe', false],
  ['Head', true],
  ['Kopf', true],
])('%s is taken: %s', (name, taken) => {
  // "Kopf" is taken only because German shows the stored "Head" that way, so the language must be
  // set first.
  FieldNames.setLanguage('de');
  expect(isNameTaken(list, name)).toBe(taken);
  FieldNames.setLanguage('en');
});

test('only living values of the user can be renamed', () => {
  expect([0, 1, 2, 3, 9, NaN].map((id) => findOwnValue(list, id)?.name)).toEqual([
    ...[undefined, undefined, undefined, 'Knee', undefined, undefined],
  ]);
});
