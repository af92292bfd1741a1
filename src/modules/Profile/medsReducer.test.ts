/*
 * Checks how `reduceMeds` changes the profile's conditions and medications. A table runs single
 * actions against the same starting lists, and two further tests cover an answer from the server
 * and a missing `isShow`.
 */
import type { AppAction } from '@/core/store/types';
import { medication, painCondition } from '@/testing/exampleMeds';
import { reduceMeds } from './medsReducer';
import type { ProfileContent } from './model';

const sciatica = painCondition({ fid: 12, value: 'Sciatica' });
const knee = painCondition({ fid: -2, value: 'Knee' });
/**
 * 12 stands here twice, so a change that reaches only the first occurrence fails. The missing
 * purposes of `second` check that such a medication comes through unchanged.
 */
const first = medication({ nid: -7, purpose: [12, 5, 12] });
const second = medication({ nid: 31, purpose: undefined });
const lists = { condition: [sciatica, knee], medications: [first, second] };

// Replacing condition 12 by 40 counts as an edit of `first`, which is marked as updated and keeps
// its old version in `synced`. Deleting a condition or getting its server id only rewrites the
// purposes.
test.each<[string, AppAction, ProfileContent]>([
  [
    'replaces a condition by one of the catalog',
    { type: 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: painCondition({ fid: 40, original_fid: 12 }) },
    {
      condition: [painCondition({ fid: 40, original_fid: 12 }), knee],
      medications: [{ ...first, purpose: [40, 5, 40], flag_updated: true, synced: first }, second],
    },
  ],
  [
    'deletes a condition with its purposes',
    { type: 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE', payload: 12 },
    { condition: [knee], medications: [{ ...first, purpose: [5] }, second] },
  ],
  [
    'hides a condition',
    { type: 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: -2 },
    { ...lists, condition: [sciatica, { ...knee, isShow: 0, flag_updated: true, synced: knee }] },
  ],
  [
    'ignores the answer for a medication that is gone',
    { type: 'EDIT_MEDICATION_SUCCESS', payload: { old_nid: -8, nid: 812, fid: 9 } },
    lists,
  ],
  [
    'moves purposes to the condition’s server id',
    { type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID', payload: { old_fid: 5, new_fid: 6 } },
    { ...lists, medications: [{ ...first, purpose: [12, 6, 12] }, second] },
  ],
  [
    'deletes a medication named by its id as text',
    { type: 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE', payload: '31' },
    { ...lists, medications: [first] },
  ],
])('the profile %s', (_, action, content) => {
  // `toMatchObject` ignores additional properties of objects, but arrays must agree in length and
  // order.
  expect(reduceMeds(lists, action)).toMatchObject(content);
});

test('an answer settles what was sent, and not what was changed meanwhile', () => {
  const sent = { ...first, flag_created: true, synced: first, sent_over: null };
  // The text "-7" has to find the medication whose `nid` is the number -7.
  const answer = { type: 'EDIT_MEDICATION_SUCCESS', payload: { old_nid: '-7', nid: 812, fid: 9 } } as const;
  const settle = (item: typeof sent) => reduceMeds({ medications: [item] }, answer).medications;
  const stored = { ...first, nid: 812, fid: 9 };
  // Nothing differs from `synced` except the new ids, so the item becomes the stored version and
  // loses its flags.
  expect(settle(sent)).toEqual([stored]);
  // The note was changed after sending. The server now has the medication, so it no longer counts
  // as created but as updated, measured against `stored`. `toEqual` treats the undefined
  // `sent_over` as absent.
  const unsent = { med_notes: 'With food', flag_created: false, flag_updated: true, synced: stored };
  expect(settle({ ...sent, med_notes: 'With food' })).toEqual([{ ...stored, ...unsent }]);
});

test('a condition without a mark counts as shown', () => {
  const content = { condition: [painCondition({ fid: 5, isShow: undefined })] };
  const hidden = reduceMeds(content, { type: 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: 5 });
  expect(hidden.condition?.[0]?.isShow).toBe(0);
});
