/*
 * Runs the offline thunks and the medication buffer against an example store, then compares the
 * profile's lists, the open editor's data and the queued deletions. The store from setUp holds two
 * conditions and two medications, one of them open in its editor, so a change to a condition can
 * be followed into the stored and the open copy alike. The last table needs no store and checks
 * how a stored medication is split up for its editor.
 */
import type { EditedPainCondition } from '@/modules/Meds/model';
import type { ProfileState } from '@/modules/Profile/model';
import { profileShape } from '@/modules/Profile/storedShape';
import { medication, painCondition } from '@/testing/exampleMeds';
import { exampleStore } from '@/testing/exampleStore';
import {
  addMedicationOfflineMeds,
  addPainConditionOfflineMeds,
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
  editPainConditionOfflineMeds,
} from './actions';
import { loadMedication } from './loadStored';
import {
  addTemporaryMedicationInfo,
  editTemporaryMedicationAddDosage,
  editTemporaryMedicationPurpose,
  editTemporaryMedicationSelectMedication,
} from './medicationBuffer';
import { prepareMedication } from './prepareMedication';

/**
 * Both members belong to the name: an edit under the same name keeps them, another name drops
 * them.
 */
const looks = { icon_code: 'migraine', localized_values: { de: 'Migräne' } };
const migraine = painCondition({ fid: 78, value: 'Migraine', ...looks });
/**
 * The negative fid marks a condition named on this device. As -1 is taken, the next offline fid in
 * these tests is -2.
 */
const knee = painCondition({ fid: -1, value: 'Knee', flag_created: true });
const common_name_translations = [{ language: 'de', value: 'Tablette' }];
/**
 * Its purposes refer to both conditions by fid, so replacing either one has to rewrite this list.
 * The other medication points to 12, which is neither of them, and has to stay as it is.
 */
const pill = medication({ nid: 5, fid: 50, strength: '200', purpose: [78, -1], common_name_translations });
const other = medication({ nid: 6, fid: 60, strength: '400', purpose: [12] });

/** With `pill` open in its editor. */
function setUp(user: { user_id: number } | null = { user_id: 7 }) {
  const content = { condition: [migraine, knee], medications: [pill, other] };
  const { dispatch, getState } = exampleStore({ auth: { user }, profile: { content } });
  dispatch(
    addTemporaryMedicationInfo({ data: pill, type_of_action: 'edit', scene_key_to_return_after_save: '' }),
  );
  return {
    dispatch,
    // Functions rather than values, so that each call reads the state after the latest dispatch.
    content: () => getState().profile.content,
    open: () => getState().meds.temporary_medication_info?.data,
    queues: () => getState().meds.deleted,
  };
}

beforeEach(() => jest.useFakeTimers());

test('a medication can become no copy of another, but be saved as it is', async () => {
  const { dispatch, content } = setUp();
  // The content of pill under a new nid is a duplicate. Below, strength 400 turns pill into a copy
  // of the other medication.
  await expect(dispatch(addMedicationOfflineMeds({ ...pill, nid: -1 }))).rejects.toThrow();
  await expect(dispatch(editMedicationOfflineMeds({ ...pill, strength: '400' }))).rejects.toThrow();
  expect(content().medications).toEqual([pill, other]);
  // As the editor held it before a sync settled it.
  await dispatch(editMedicationOfflineMeds({ ...pill, fid: -4, flag_created: true }));
  // The stored fid 50 wins over the editor's -4, because the edit puts the stored fid over the one
  // it was given.
  expect(content().medications?.[0]).toMatchObject({ fid: 50, flag_created: false, flag_updated: true });
});

test('lists that were stored as null take a new dosage and a new purpose', () => {
  const nulls = { ...medication({ nid: 5 }), purpose: null, dosage: null };
  // The nulls pass through profileShape, loadMedication and the buffer's actions, and have to be
  // lists by the end of that way.
  const stored = profileShape({ content: { medications: [nulls] } }, () => {}) as ProfileState;
  const { dispatch, getState } = exampleStore({ profile: stored });
  dispatch(loadMedication(5, null));
  dispatch(editTemporaryMedicationAddDosage({ value: '1' }));
  dispatch(editTemporaryMedicationPurpose(78));
  const edited = { dosage: [{ value: '1' }], purpose: [78] };
  expect(getState().meds.temporary_medication_info?.data).toMatchObject(edited);
});

test('an edit of something that a sync removed meanwhile is kept', async () => {
  const { dispatch, content } = setUp();
  // The profile has no nid 9, so the edit becomes an addition. Strength 600 matches neither 200
  // nor 400 and is not refused.
  await dispatch(editMedicationOfflineMeds({ ...pill, nid: 9, strength: '600' }));
  await dispatch(editPainConditionOfflineMeds({ fid: 90, original_fid: 90, value: 'Gout' }));
  expect(content().medications?.[2]).toMatchObject({ nid: 9, flag_created: true });
  expect(content().condition?.[2]).toMatchObject({ fid: 90, flag_created: true });
});

test('only a condition that the user named takes an offline fid', async () => {
  const { dispatch, content } = setUp();
  // A fid from the catalog is kept as given. The null in the next call takes -2 and leaves
  // original_fid null.
  await dispatch(addPainConditionOfflineMeds({ fid: 79, original_fid: 79, value: 'Gout' }));
  await dispatch(addPainConditionOfflineMeds({ fid: null, value: 'Elbow' }));
  expect(content().condition?.slice(2)).toMatchObject([{ fid: 79 }, { fid: -2, original_fid: null }]);
});

test('an edited condition keeps its translations and glyph, and its medications stay as they are', async () => {
  const { dispatch, content, queues } = setUp();
  // The fid and the name stay the same, so this is a plain change: nothing is replaced, queued for
  // deletion or rewritten in the medications.
  await dispatch(
    editPainConditionOfflineMeds({ fid: 78, original_fid: 78, value: 'Migraine', diagnosed: '01-Jan-2020' }),
  );
  expect(content().condition?.[0]).toMatchObject({ ...looks, diagnosed: '01-Jan-2020', flag_updated: true });
  expect(content().medications).toEqual([pill, other]);
  expect(queues()).toBeUndefined();
});

// Each row replaces one condition, either by 79 from the catalog or by a name without a fid, which
// gets -2. Only the replaced fid changes, in its own place: [78, -1] becomes [79, -1] in the first
// row and [78, -2] in the last.
test.each<[Omit<EditedPainCondition, 'value'>, number[]]>([
  [{ original_fid: 78, fid: 79 }, [79, -1]],
  [{ original_fid: 78, fid: null }, [-2, -1]],
  [{ original_fid: -1, fid: 79 }, [78, 79]],
  [{ original_fid: -1, fid: null }, [78, -2]],
])('medications follow a replaced condition: %j', async (ids, purpose) => {
  const { dispatch, content, open, queues } = setUp();
  await dispatch(editPainConditionOfflineMeds({ ...ids, value: 'Gout' }));
  // The rewritten medication carries its former self as synced.
  expect(content().medications).toMatchObject([{ ...pill, purpose, synced: pill }, other]);
  expect(open()?.purpose).toEqual(purpose);
  expect(queues()?.condition).toMatchObject([{ fid: ids.original_fid }]);
  // The new name must not inherit the glyph of the old one.
  expect(content().condition?.find(({ value }) => value === 'Gout')).not.toHaveProperty('icon_code');
});

test.each([
  [{ user_id: 7 }, { condition: [{ fid: 78 }, { fid: -1 }], medications: [{ nid: 6 }] }],
  [null, undefined],
])('deletions wait for the server only when somebody is signed in: %j', async (user, deleted) => {
  const { dispatch, content, open, queues } = setUp(user);
  // The queue is reached in three ways: a deleted condition, a replaced one and a deleted
  // medication. The nid is given as the string "6" while the stored one is a number, and the two
  // must still match.
  await dispatch(deletePainConditionOfflineMeds(78));
  await dispatch(editPainConditionOfflineMeds({ original_fid: -1, fid: 79, value: 'Gout' }));
  await dispatch(deleteMedicationOfflineMeds('6'));
  // The purposes [78, -1] first lose 78, then -1 becomes 79.
  expect(content()).toMatchObject({ condition: [{ fid: 79 }], medications: [{ purpose: [79] }] });
  expect(open()?.purpose).toEqual([79]);
  // The queues are wrapped in an object because toMatchObject does not accept undefined as the
  // expected value.
  expect({ deleted: queues() }).toMatchObject({ deleted });
});

const mixture = 'Hydrocodone bitartrate - acetaminophen mixt';

test('another name brings its own ingredients and drops the old translations', () => {
  const { dispatch, open } = setUp();
  dispatch(editTemporaryMedicationSelectMedication({ common_name: mixture, brand_name: 'Generic' }));
  // The new name has two ingredients but only one strength was there, so "200" stays with the
  // first and the second gets null.
  expect(open()).toMatchObject({ strengths_array: ['200', null], common_name_translations: undefined });
});

// For two ingredients "5.0/325/1" gives "5" and "325", and the third part is dropped. One
// ingredient takes only the first part, so " 0.50 /2" gives "0.5". Text without a number gives
// null, as null does.
test.each([
  [mixture, '5.0/325/1', ['Hydrocodone bitartrate', 'Acetaminophen'], ['5', '325']],
  ['ibuprofen ', ' 0.50 /2', ['ibuprofen '], ['0.5']],
  ['Ibuprofen', 'strong', ['Ibuprofen'], [null]],
  ['Ibuprofen', null, ['Ibuprofen'], [null]],
])(
  '%j with strength %j is prepared for its editor',
  (common_name, given, medication_names, strengths_array) => {
    // The units are stored blank so that the defaults "mg" and "units" have to be filled in.
    const stored = medication({ common_name, strength: given, strength_units: '', dosage_units: '' });
    expect(prepareMedication(stored)).toMatchObject({
      medication_names,
      strengths_array,
      strength_units: 'mg',
      dosage_units: 'units',
    });
  },
);
