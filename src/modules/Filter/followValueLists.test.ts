/*
 * Checks that criteria and calendar overlays follow the value lists when values are deleted,
 * renamed by a sync, hidden or edited. `device` builds a store with the filter middleware and
 * ticks the values; the tests then dispatch list actions and read everything through `state`,
 * which first runs the timers, as the insights reach the store after a delay.
 */
import type { SectionField } from '@/core/server/operations/sectionFields';
import {
  addOfflineMedicationToFields,
  changeShow,
  deleteField,
  deleteOfflineMedicationFromFields,
  editOfflineMedicationInFields,
} from '@/modules/Fields/actions';
import { FACTOR_FIELDS } from '@/modules/Fields/model';
import { checkOverlay } from '@/modules/Records/overlays';
import { exampleDevice } from '@/testing/exampleDevice';
import { medication } from '@/testing/exampleMeds';
import { painRecord } from '@/testing/exampleRecords';
import { checkFactor, checkField, checkMedication } from './actions';
import { filterRecordsMiddleware } from './middleware';

const now = Date.parse('2024-03-15T12:00Z');

beforeEach(() => jest.useFakeTimers({ now }));

/** A location, an intervention and a medication are criteria and overlays; the one record holds none of them. */
function device() {
  const { store, dispatch } = exampleDevice(
    [painRecord({ recordTime: now })],
    undefined,
    filterRecordsMiddleware,
  );
  dispatch(addOfflineMedicationToFields(medication({ nid: -1 })));
  // Read after the dispatch, so that the medication just added is the last of
  // `alleviating_factor`.
  const { location, alleviating_factor } = store.getState().fields;
  const [place, heat, pill] = [location[1]!, alleviating_factor[2]!, alleviating_factor.at(-1)!];
  dispatch(checkField('location', place.id));
  dispatch(checkFactor('ineffective', heat.id));
  dispatch(checkMedication('aggravating', -1));
  dispatch(checkOverlay('location', place.id, place.name));
  dispatch(checkOverlay('ineffective_factor', heat.id, heat.name));
  // A medication is offered under all three effects, so it is ticked as an overlay for each.
  FACTOR_FIELDS.forEach((type) => dispatch(checkOverlay(type, pill.id, pill.name)));
  const state = () => {
    jest.runAllTimers();
    const { filter, records, fields } = store.getState();
    return { ...filter, overlays: records.overlays, fields };
  };
  const syncLocations = (...location: SectionField[]) =>
    dispatch({ type: 'SYNC_CUSTOM_LISTS_SUCCESS', custom_lists: { location } });
  // Guards the setup: were the record shown already, its appearance after the deletions would
  // prove nothing.
  expect(state().filteredRecords).toEqual([]);
  return { dispatch, state, syncLocations, place, heat, pill };
}

test('deleted values and medications stop being criteria and overlays, and the results follow', async () => {
  const { dispatch, state, place, heat } = device();
  await dispatch(deleteField('location', place.id));
  await dispatch(deleteField('alleviating_factor', heat.id));
  // The medication is still a criterion here, and it alone keeps the record out.
  expect(state().filteredRecords).toEqual([]);
  dispatch(deleteOfflineMedicationFromFields(-1));

  const { current, overlays, filteredRecords } = state();
  expect([current.fields, current.factors, current.medications]).toEqual([[], {}, {}]);
  expect(Object.values(overlays).flat()).toEqual([]);
  expect(filteredRecords).toHaveLength(1);
});

test('a sync renames an overlay with its value, and removes it with its value', () => {
  const { state, syncLocations, place } = device();
  const onServer = { value_type: 'custom', fid: 9 } as const;
  const before = state().parsedRecords;
  // The same name alters no criterion or overlay, yet a sync that changes the lists must bring new
  // insights. It also ties `fid` 9 to the place, which the next sync relies on.
  syncLocations({ ...onServer, value: place.name });
  expect(state().parsedRecords).not.toBe(before);

  syncLocations({ ...onServer, value: 'Left knee' });
  expect(state().overlays.location).toEqual(['Left knee']);
  expect(state().current.fields).toHaveLength(1);

  // Another `fid` is another value: the place is gone rather than renamed, and its criterion goes
  // with the overlay.
  syncLocations({ value_type: 'custom', fid: 10, value: 'Elbow' });
  expect(state().overlays.location).toEqual([]);
  expect(state().current.fields).toEqual([]);
});

test('hiding, a new id and an edit remove nothing', () => {
  const { dispatch, state, place, heat, pill } = device();
  dispatch(changeShow('location', place.id, false));
  dispatch(changeShow('alleviating_factor', pill.id, false));
  // The criterion has to move to the new id along with the lists; left at -1, it would be dropped
  // as a medication that is no longer offered.
  dispatch({ type: 'MED_NID_CHANGED', payload: { old_nid: -1, nid: 500 }, shouldFilter: true });
  dispatch(editOfflineMedicationInFields(medication({ nid: 500, strength: '400' })));

  const { current, overlays, fields } = state();
  const { name } = fields.alleviating_factor[pill.id]!;
  // Shows that the new strength did change the name; with the old one, the overlays below would
  // match without having followed.
  expect(name).not.toBe(pill.name);
  expect(current.fields).toHaveLength(1);
  expect(current.medications).toEqual({ 500: { id: 500, type: ['aggravating'] } });
  expect(overlays).toEqual({
    location: [place.name],
    alleviating_factor: [name],
    aggravating_factor: [name],
    ineffective_factor: [heat.name, name],
  });
});
