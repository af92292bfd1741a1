/*
 * Runs MedsReducer on small hand-made states and checks what each action leaves behind. A table
 * covers edits of the open medication; the tests after it follow ids as they change, in the
 * editors and in the queue of deletions. Local ids are negative here and server ids positive, and
 * the reducer treats the two differently when a condition is replaced.
 */
import type { AppAction } from '@/core/store/types';
import { medication, medicationInfo, painCondition } from '@/testing/exampleMeds';
import type { EditedMedication, MedsState, OpenPainConditionInfo } from './model';
import { MedsReducer } from './reducer';

/**
 * Has no editor buffer and no queue, so an edit applied to it must return this very object.
 */
const closed: MedsState = { offline_id: 1, offline_fid: -1, offline_nid: -1 };

function editing(members: Partial<EditedMedication>): MedsState {
  return { ...closed, temporary_medication_info: medicationInfo(members) };
}

const conditionInfo: OpenPainConditionInfo = {
  data: { fid: -4, original_fid: -4, value: 'Sciatica' },
  type_of_action: 'edit',
  scene_key_to_return_after_save: 'conditions',
  new_created: false,
  was_changed: false,
  saving: false,
};

/**
 * Local id -4 becomes server id 310; both the table and the deletion test for conditions use this
 * action.
 */
const substitute: AppAction = {
  type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID',
  payload: { old_fid: -4, new_fid: 310 },
};
const dosage = (value: string) => ({ value });

/**
 * Each row holds the end of the test's name, the medication before, the action, and the members
 * expected after it.
 */
const edits: [string, Partial<EditedMedication>, AppAction, Partial<EditedMedication>][] = [
  [
    'adds a purpose',
    { purpose: [7] },
    { type: 'EDIT_TEMPORARY_MEDICATION_PURPOSE', payload: 4 },
    { purpose: [7, 4] },
  ],
  [
    'drops a purpose wherever it stands',
    { purpose: [4, 7, 4] },
    { type: 'EDIT_TEMPORARY_MEDICATION_PURPOSE', payload: 4 },
    { purpose: [7] },
  ],
  ['follows a condition to its server id', { purpose: [-4, 7] }, substitute, { purpose: [310, 7] }],
  [
    'clears a way of taking that is chosen again',
    { take_as_value: 'needed' },
    { type: 'EDIT_TEMPORARY_MEDICATION_TAKE_AS_VALUE', payload: 'needed' },
    { take_as_value: null },
  ],
  [
    'sets one ingredient’s strength',
    { strengths_array: ['5', '325'] },
    { type: 'EDIT_TEMPORARY_MEDICATION_STRENGTH', payload: { index: 1, strength: null } },
    { strengths_array: ['5', null] },
  ],
  [
    'replaces a dosage',
    { dosage: [dosage('1'), dosage('2')] },
    { type: 'EDIT_TEMPORARY_MEDICATION_EDIT_DOSAGE', payload: { dosage_index: 0, dosage: dosage('3') } },
    { dosage: [dosage('3'), dosage('2')] },
  ],
  [
    'deletes a dosage',
    { dosage: [dosage('1'), dosage('2')] },
    { type: 'EDIT_TEMPORARY_MEDICATION_DELETE_DOSAGE', payload: 0 },
    { dosage: [dosage('2')] },
  ],
];

// The row's last member is matched partially, so only the members it names are compared. The
// second expectation uses toBe because an edit without an open medication must keep the reference,
// not merely equal content.
test.each(edits)('the medication editor %s', (_, before, action, after) => {
  const info = MedsReducer(editing(before), action).temporary_medication_info;
  expect(info).toMatchObject({ was_changed: true, data: after });
  expect(MedsReducer(closed, action)).toBe(closed);
});

// The id -3 stands in both places and becomes 812 in both, while -4 stays. An id change is no edit
// by the user, so was_changed has to remain false.
test('a medication keeps its new id in the editor and among the deletions to send', () => {
  const medications = [medication({ nid: -3 }), medication({ nid: -4 })];
  const state = { ...editing({ nid: -3 }), deleted: { medications } };
  const renamed = MedsReducer(state, {
    type: 'MED_NID_CHANGED',
    payload: { old_nid: -3, nid: 812 },
    shouldFilter: true,
  });
  expect(renamed.temporary_medication_info).toMatchObject({ was_changed: false, data: { nid: 812 } });
  expect(renamed.deleted?.medications).toMatchObject([{ nid: 812 }, { nid: -4 }]);
});

test('a condition keeps its new id in the editor and among the deletions to send', () => {
  const state: MedsState = {
    ...closed,
    temporary_pain_condition_info: conditionInfo,
    deleted: { condition: [painCondition({ fid: -4 })] },
  };
  const renamed = MedsReducer(state, substitute);
  expect(renamed.temporary_pain_condition_info).toMatchObject({
    was_changed: false,
    data: { fid: 310, original_fid: 310 },
  });
  expect(renamed.deleted?.condition).toMatchObject([{ fid: 310 }]);
});

// 78 is positive, hence known to the server. Renaming the queued entry to 79 would delete the
// wrong condition there.
test('a condition that another one replaced is still deleted on the server', () => {
  const state = { ...closed, deleted: { condition: [painCondition({ fid: 78 })] } };
  const replaced = MedsReducer(state, {
    type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID',
    payload: { old_fid: 78, new_fid: 79 },
  });
  expect(replaced.deleted?.condition).toMatchObject([{ fid: 78 }]);
});

// original_fid is already -4 in the data, and picking 79 must not overwrite it: it tells later
// which condition was replaced.
test('another condition picked in the editor keeps the id that the edit began with', () => {
  const picked = MedsReducer(
    { ...closed, temporary_pain_condition_info: conditionInfo },
    {
      type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SUBSTITUTE_FID_AND_VALUE',
      payload: { fid: 79, value: 'Back Pain' },
    },
  );
  expect(picked.temporary_pain_condition_info?.data).toMatchObject({
    fid: 79,
    original_fid: -4,
    value: 'Back Pain',
  });
});

// Queues one of each kind, then removes the medication: its list becomes empty, and the queued
// condition is untouched.
test('deletions wait until each was sent', () => {
  const queued = [
    { type: 'DELETE_OFFLINE_MEDICATION_MEDS', payload: medication() },
    { type: 'DELETE_OFFLINE_PAIN_CONDITION_MEDS', payload: painCondition() },
    { type: 'REMOVE_DELETED_MEDICATION', payload: medication().nid },
  ] satisfies AppAction[];
  expect(queued.reduce<MedsState>(MedsReducer, closed).deleted).toEqual({
    condition: [painCondition()],
    medications: [],
  });
});
