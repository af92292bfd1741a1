/*
 * Checks that editing and duplicating start from the entry in the store, not from the copy a list
 * hands over. Each test gives the thunk a copy that differs from the stored entry, then looks at
 * the draft and at the requested screen.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import type { DiaryRecord } from '../model';
import { duplicateEntry, editEntry } from './cardActions';

jest.mock('@/core/navigation/rootNavigation', () => ({ rootNavigation: { navigate: jest.fn() } }));

// The route carries the server id where there is one, here 70. With a server id of 0 it carries
// the local id as a negative number, so 4 becomes -4.
test.each<[DiaryRecord, string, number]>([
  [painRecord({ id: 4, idOnServer: 70 }), 'editRecord', 70],
  [dailyReflection({ id: 4, idOnServer: 0 }), 'editReflection', -4],
])('an entry is edited as it is stored, not as the list shows it', async (stored, screen, id) => {
  const { dispatch, diary } = exampleDevice([{ ...stored, note: 'corrected' }]);
  await dispatch(editEntry(stored));
  expect(rootNavigation.navigate).toHaveBeenLastCalledWith('common', { screen, params: { id } });
  const { record, reflection } = diary().current;
  expect((record ?? reflection)?.note).toBe('corrected');
});

test('a duplicate is made of the stored entry', async () => {
  const stored = painRecord({ createDate: 7, severity: 8 });
  const { dispatch, diary } = exampleDevice([stored]);
  // The list's copy says 2 and the store says 8, so the 8 expected below can only come from the
  // store.
  await dispatch(duplicateEntry({ ...stored, severity: 2 }));
  expect(diary().current.record).toMatchObject({ id: -1, severity: 8, isDuplicate: true });
  expect(rootNavigation.navigate).toHaveBeenLastCalledWith('common', { screen: 'createRecord' });
});
