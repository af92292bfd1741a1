/*
 * Deletes a location that is marked as a calendar overlay and checks that the records state then
 * holds no overlay for locations.
 */
import { exampleDevice } from '@/testing/exampleDevice';
import { checkOverlay } from '@/modules/Records/overlays';
import { deleteField } from './actions';

test('a deleted value is no longer marked in the calendar', async () => {
  const { store, dispatch } = exampleDevice();
  const [, value] = store.getState().fields.location;
  dispatch(checkOverlay('location', value!.id, value!.name));
  await dispatch(deleteField('location', value!.id));
  expect(store.getState().records.overlays.location).toEqual([]);
});
