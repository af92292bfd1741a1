/*
 * Runs actions through the profile reducer without a store and checks the state that comes out.
 * Each starting state holds just what its case needs, and several expectations look at one part of
 * the result alone.
 */
import { appOpen } from '@/core/store/actions';
import { medication } from '@/testing/exampleMeds';
import type { ProfileContent, ProfileRecord, ProfileState } from './model';
import { ProfileReducer } from './reducer';

function profile(content: ProfileContent = {}): ProfileState {
  return { content };
}

// The typed number is divided by the units in a kilogram: 150 / 68.04 is about 2.2046 for "p", 10
// / 63.50 about 0.1575 for "s". An absent unit divides by 1, and empty text parses to NaN, which
// becomes null.
test.each([
  ['150', 'p', 68.03893641534596],
  ['10', 's', 63.504159522448724],
  ['72.5', undefined, 72.5],
  ['', 'k', null],
])('the weight "%s" in unit %s is %d kilograms', (text, weight_units, weight) => {
  // Starting at 80 keeps each result different from the stored weight, since an equal one would
  // leave no edit.
  const state = profile({ weight_units, weight: 80 });
  expect(ProfileReducer(state, { type: 'SET_WEIGHT', payload: text }).edits).toEqual({ weight });
});

test('a load takes over the record but no older agreement', () => {
  const state: ProfileState = {
    ...profile({ eula_version: 3, name: 'Old' }),
    avatar_requesting: true,
  };
  const record = {
    record_id: 8,
    content: {
      eula_version: 2,
      medications: [medication({ strength_units: 'mcg' }), medication({ strength_units: undefined })],
    },
  };
  // The higher version wins, 3 over 2, and one that neither side has counts as 0. The old name and
  // the picture request go. The search fields are copied as undefined, which toEqual ignores.
  expect(ProfileReducer(state, { type: 'GET_MY_PROFILE_SUCCESS', payload: record })).toEqual({
    record_id: 8,
    content: {
      eula_version: 3,
      privacy_notice_version: 0,
      medications: [medication({ strength_units: 'µg' }), medication({ strength_units: 'mg' })],
    },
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
  // The record is empty, so these values can only come from the old state.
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

test.each([{}, { content: null }, { content: { medications: null } }])(
  '%j from the server is an empty list',
  (record) => {
    const loaded = ProfileReducer(undefined, {
      type: 'GET_MY_PROFILE_SUCCESS',
      payload: record as ProfileRecord,
    });
    // Adding to the loaded state shows that a null list doesn't get in the way of the next change.
    const added = ProfileReducer(loaded, {
      type: 'ADD_OFFLINE_MEDICATION_TO_PROFILE',
      payload: medication(),
    });
    expect(added.content.medications).toEqual([medication()]);
  },
);

test('unlinking a provider forgets its id only', () => {
  const state = profile({ providers: { google_id: '1', facebook_id: '2' } });
  // Without "as const" the type would widen to string and match no action.
  const unlink = { type: 'DISCONNECT_FROM_PROVIDER', payload: 'google' } as const;
  expect(ProfileReducer(state, unlink).content.providers).toEqual({ facebook_id: '2' });
  expect(ProfileReducer(profile(), unlink).content.providers).toEqual({});
});
