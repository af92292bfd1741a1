/*
 * Checks how pending edits combine with a stored list: nothing is applied to a store, each case
 * passes edits and a list to editedItems and compares the result. The second half switches the app
 * language, because sorting by name follows the label a row shows.
 */
import { registerCatalogs } from '@/core/catalogs/catalogIndex';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { Meds } from '@/modules/Meds/texts';
import type { FieldItem } from '../model';
import { moveItem } from '../order';
import {
  editedItems,
  noEdits,
  type PendingEdits,
  withOrder,
  withOrderByName,
  withShow,
} from './pendingEdits';

const value = (id: number, name: string, members: Partial<FieldItem> = {}): FieldItem => ({
  ...{ id, name, type: 'symptom', show: true, position: 0, systemDefault: true },
  ...members,
});
/**
 * The null, the deleted value and the medication must not appear among the values. Anxiety is
 * hidden with 0 instead of false, and the expected names treat both alike.
 */
const stored = [
  value(0, 'Nothing'),
  value(1, 'Cough'),
  null,
  value(3, 'Anxiety', { show: 0 }),
  value(4, 'Bleeding'),
  value(5, 'Gone', { deleted: true }),
  value(6, 'Ibuprofen', { isMedication: true, medication: [] }),
];
/**
 * Its id is in no pending order, so its place becomes the highest pending position plus 1 plus its
 * own 1, above the ordered values.
 */
const added = value(7, 'Zoster', { position: 1 });

/**
 * Hidden names get parentheses, so one array checks both order and visibility.
 */
const listed = (edits: PendingEdits, list = stored) =>
  editedItems(list, edits).map(({ name, show }) => (show ? name : `(${name})`));

const byName = withOrderByName(noEdits, editedItems(stored, noEdits));
/**
 * Unedited, the hidden Anxiety stands last at index 3; moving it to 1 puts it right after Nothing.
 */
const byHand = withOrder(noEdits, moveItem(editedItems(stored, noEdits), { from: 3, to: 1 }));

test.each([
  ['as it is stored', noEdits, stored, ['Nothing', 'Bleeding', 'Cough', '(Anxiety)']],
  [
    'a hidden value keeps its place',
    withShow(noEdits, 4, false),
    stored,
    ['Nothing', '(Bleeding)', 'Cough', '(Anxiety)'],
  ],
  ['by name, hidden ones among the others', byName, stored, ['Nothing', '(Anxiety)', 'Bleeding', 'Cough']],
  ['dragged', byHand, stored, ['Nothing', '(Anxiety)', 'Bleeding', 'Cough']],
  [
    'a value added later goes to the top, and nothing pending is lost',
    withShow(byHand, 1, false),
    [...stored, added],
    ['Nothing', 'Zoster', '(Anxiety)', 'Bleeding', '(Cough)'],
  ],
])('%s', (_case, edits, list, expected) => {
  expect(listed(edits, list)).toEqual(expected);
});

// The cases below leave the app in German or English, so the language is put back.
afterAll(() => setAppLanguage('en'));

test.each([
  ['en', [1, 2, 3]],
  ['de', [2, 3, 1]],
])('in "%s" medications are sorted by what their rows say', (language, ids) => {
  registerCatalogs({ Meds });
  setAppLanguage(language);
  const factor = (id: number, medication: string, brand: string, translation: string) =>
    value(id, `${medication} (${brand}) - 200mg`, {
      systemDefault: false,
      translations: [{ language: 'de', value: translation }],
      medication: [{ medication, brand, strength: '200mg', units: 'tablets', dosages: [], nid: id }],
    });
  const list = [
    factor(3, 'Naproxen', 'Generic', 'Naproxen (Generic) - 200mg'),
    factor(1, 'Acetaminophen', 'Generic', 'Paracetamol (Generic) - 200mg'),
    factor(2, 'Ibuprofen', 'Generic', 'Ibuprofen (Generic) - 200mg'),
  ];
  // In German, id 1 reads Paracetamol and falls behind Ibuprofen and Naproxen, which gives 2, 3,
  // 1.
  const sorted = withOrderByName(noEdits, editedItems(list, noEdits, 'medications'));
  expect(editedItems(list, sorted, 'medications').map(({ id }) => id)).toEqual(ids);
});
