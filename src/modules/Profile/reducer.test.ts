import { appOpen } from '@/core/store/actions';
import type { AppAction } from '@/core/store/types';
import { medication, painCondition } from '@/testing/exampleMeds';
import type { ProfileContent, ProfileRecord, ProfileState } from './model';
import { ProfileReducer } from './reducer';

function profile(content: ProfileContent = {}): ProfileState {
  return { content };
}

test.each([
  ['150', 'p', 68.03893641534596],
  ['10', 's', 63.504159522448724],
  [' 72.5 kg', undefined, 72.5],
  ['72,5', 'k', 72.5],
  ['', 'k', undefined],
  ['heavy', 'k', undefined],
])('the weight "%s" in unit %s is %d kilograms', (text, weight_units, weight) => {
  const { content, changed } = ProfileReducer(profile({ weight_units }), {
    type: 'SET_WEIGHT',
    payload: text,
  });
  expect([content.weight, changed]).toEqual([weight, true]);
});

test('a load takes over the record but no older agreement', () => {
  const state: ProfileState = {
    ...profile({ eula_version: 3, name: 'Old' }),
    changed: true,
    avatar_requesting: true,
  };
  const record = {
    record_id: 8,
    content: {
      eula_version: 2,
      medications: [medication({ strength_units: 'mcg' }), medication({ strength_units: undefined })],
    },
  };
  expect(ProfileReducer(state, { type: 'GET_MY_PROFILE_SUCCESS', payload: record })).toEqual({
    record_id: 8,
    content: {
      eula_version: 3,
      privacy_notice_version: 0,
      medications: [medication({ strength_units: 'µg' }), medication({ strength_units: 'mg' })],
    },
    should_save: false,
  });
});

test('a start ends the wait for a picture that was asked for before it', () => {
  expect(ProfileReducer({ ...profile(), avatar_requesting: true }, appOpen()).avatar_requesting).toBe(false);
});

test('a load leaves an open search as it is', () => {
  const searches = {
    medications: [{ common_name: 'Ibuprofen', brand_name: 'Advil' }],
    medication_requesting: true,
    conditions: [{ fid: 78, matched_value: 'Arthritis', matched_language: 'en' }],
    pain_condition_requesting_failure: 'No connection',
  };
  const state = { ...profile(), ...searches };
  expect(ProfileReducer(state, { type: 'GET_MY_PROFILE_SUCCESS', payload: {} })).toMatchObject(searches);
});

test('a failed search for medications ends that search', () => {
  const searching = ProfileReducer(profile(), { type: 'SEARCH_MEDICATION_REQUEST' });
  expect(
    ProfileReducer(searching, { type: 'SEARCH_MEDICATION_FAILURE', payload: 'No connection' }),
  ).toMatchObject({
    medication_requesting: false,
    medication_requesting_failure: 'No connection',
  });
});

const lists = {
  condition: [painCondition({ fid: 12, value: 'Sciatica' }), painCondition({ fid: -2, value: 'Knee' })],
  medications: [medication({ nid: -7, purpose: [12, 5, 12] }), medication({ nid: 31, purpose: undefined })],
};
const [sciatica, knee] = lists.condition;
const [first, second] = lists.medications;

const changes: [string, AppAction, ProfileContent][] = [
  [
    'replaces a condition by one of the catalog',
    {
      type: 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE',
      payload: painCondition({ fid: 40, original_fid: 12 }),
    },
    {
      condition: [painCondition({ fid: 40, original_fid: 12 }), knee!],
      medications: [{ ...first!, purpose: [40, 5, 40], new_purposes: [40] }, second!],
    },
  ],
  [
    'replaces a condition by one without a server id',
    {
      type: 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE',
      payload: painCondition({ fid: -3, original_fid: 12 }),
    },
    {
      condition: [painCondition({ fid: -3, original_fid: 12 }), knee!],
      medications: [{ ...first!, purpose: [-3, 5, -3], new_purposes: [-3] }, second!],
    },
  ],
  [
    'deletes a condition with its purposes',
    { type: 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE', payload: 12 },
    { condition: [knee!], medications: [{ ...first!, purpose: [5] }, second!] },
  ],
  [
    'hides a condition',
    { type: 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: -2 },
    { ...lists, condition: [sciatica!, { ...knee!, isShow: 0, flag_updated: true }] },
  ],
  [
    'takes the stored condition from the server',
    { type: 'EDIT_PAIN_CONDITION_SUCCESS', payload: painCondition({ fid: 900 }), sent: lists.condition![1]! },
    { ...lists, condition: [sciatica!, painCondition({ fid: 900 })] },
  ],
  [
    'takes the stored medication from the server',
    { type: 'EDIT_MEDICATION_SUCCESS', payload: medication({ nid: 812 }), sent: first! },
    { ...lists, medications: [medication({ nid: 812 }), second!] },
  ],
  [
    'gives only the ids to a medication that was edited during its upload',
    {
      type: 'EDIT_MEDICATION_SUCCESS',
      payload: medication({ nid: 812, fid: 9 }),
      sent: medication({ nid: '-7' }),
    },
    {
      ...lists,
      medications: [{ ...first!, nid: 812, fid: 9, flag_created: false, flag_updated: true }, second!],
    },
  ],
  [
    'ignores a medication that is gone',
    { type: 'EDIT_MEDICATION_SUCCESS', payload: medication({ nid: 812 }), sent: medication({ nid: -8 }) },
    lists,
  ],
  [
    'moves purposes to the condition’s server id',
    { type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID', payload: { old_fid: 5, new_fid: 6 } },
    { ...lists, medications: [{ ...first!, purpose: [12, 6, 12] }, second!] },
  ],
  [
    'deletes a medication named by its id as text',
    { type: 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE', payload: '31' },
    { ...lists, medications: [first!] },
  ],
];

test.each(changes)('the profile %s', (_, action, content) => {
  expect(ProfileReducer(profile(lists), action).content).toEqual(content);
});

test('a condition without a mark counts as shown', () => {
  const state = profile({ condition: [painCondition({ fid: 5, isShow: undefined })] });
  const hidden = ProfileReducer(state, { type: 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: 5 });
  expect(hidden.content.condition?.[0]?.isShow).toBe(0);
});

test.each([{}, { content: null }, { content: { medications: null } }])(
  '%j from the server is an empty list',
  (record) => {
    const loaded = ProfileReducer(undefined, {
      type: 'GET_MY_PROFILE_SUCCESS',
      payload: record as ProfileRecord,
    });
    const added = ProfileReducer(loaded, {
      type: 'ADD_OFFLINE_MEDICATION_TO_PROFILE',
      payload: medication(),
    });
    expect(added.content.medications).toEqual([medication()]);
  },
);

test('unlinking a provider forgets its id only', () => {
  const state = profile({ providers: { google_id: '1', facebook_id: '2' } });
  const unlink = { type: 'DISCONNECT_FROM_PROVIDER', payload: 'google' } as const;
  expect(ProfileReducer(state, unlink).content.providers).toEqual({ facebook_id: '2' });
  expect(ProfileReducer(profile(), unlink).content.providers).toEqual({});
});
