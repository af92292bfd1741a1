/*
 * Checks the wizard's reducer by folding a few actions over one starting state and comparing
 * lists, flags and counters. That state can be shared by the tests because the reducer copies
 * instead of changing in place. The expected ids are absolute numbers that follow from the
 * predefined medications and their strengths, so an edit to those lists shifts them in many tests.
 */
import type { AppAction } from '@/core/store/types';
import type { IntroState } from './model';
import { predefinedData } from './predefined';
import { IntroReducer } from './reducer';
import { isOnboardingDone } from './selectors';

/**
 * An undefined state makes the reducer fall back on its initial one, and `APP_OPEN` changes
 * nothing while `notificationsOffered` is unset.
 */
const fresh = IntroReducer(undefined, { type: 'APP_OPEN', shouldFilter: true, applyDateRange: true });

function after(...actions: AppAction[]): IntroState {
  return actions.reduce<IntroState>(IntroReducer, fresh);
}

function nextIds({ current_id, current_fid, current_nid }: IntroState) {
  return [current_id, current_fid, current_nid];
}

/**
 * The set of temporary ids for one number: 9 gives id 9, fid -9 and nid -9.
 */
const ids = (number: number) => ({ id: number, fid: -number, nid: -number });

const naproxen = {
  common_name: 'Naproxen',
  brand_name: 'Aleve',
  top_dosage_units: ['tablets'],
  top_strengths: ['220mg', '375mg'],
};
const addNaproxen: AppAction = { type: 'ADD_UNSYNC_MEDICATION', payload: naproxen, add_moment: 5 };

test('the wizard starts with common items whose ids follow each other', () => {
  expect(fresh.painConditions.map(({ fid }) => fid)).toEqual([78, 79, 96, 97, 104, 261971]);
  // Each medication comes after its strengths: the five of Pregabalin take 16 to 20, so it is 21
  // itself.
  expect(fresh.medications.map(({ common_name, id, fid, nid }) => [common_name, id, fid, nid])).toEqual([
    ['Duloxetine hydrochloride', 4, -4, -4],
    ['Gabapentin', 8, -8, -8],
    ['Hydrocodone bitartrate - acetaminophen mixt', 11, -11, -11],
    ['Ibuprofen', 15, -15, -15],
    ['Pregabalin', 21, -21, -21],
  ]);
  expect(fresh.medications[2]?.added_strengths).toMatchObject([
    { id: 1, strength: '5/325', strength_units: 'mg', selected: false, ids: ids(9) },
    { id: 2, strength: '10/325', strength_units: 'mg', selected: false, ids: ids(10) },
  ]);
  expect(nextIds(fresh)).toEqual([22, -22, -22]);
  expect([...fresh.painConditions, ...fresh.medications].some(({ checked }) => checked)).toBe(false);
});

test('predefined conditions are named in the language of the start', () => {
  expect(predefinedData('de').conditions[1]).toMatchObject({
    value: 'Back Pain',
    display_value: 'Rückenschmerzen',
  });
});

test('a searched medication comes first, checked, and reserves ids for each strength', () => {
  const state = after(addNaproxen);
  expect(state.medications[0]).toMatchObject({
    ...ids(24),
    checked: true,
    add_moment: 5,
    dosage_units: 'tablets',
    added_strengths: [{ ids: ids(22) }, { ids: ids(23) }],
  });
  // Two strengths took 22 and 23 and the medication 24.
  expect(nextIds(state)).toEqual([25, -25, -25]);
});

test('a strength typed by the user is one more choice', () => {
  const strength = { strength: '500', strength_units: 'mg', selected: true };
  const add = (id: number): AppAction => ({
    type: 'UPDATE_UNSYNC_ADD_MEDICATION_STRENGTH',
    payload: { id, strength },
  });
  const state = after(add(8));
  // Gabapentin has three strengths already, so this is number 4. Its ids come from the counter,
  // not from beside the 5 to 7 of the others.
  expect(state.medications[1]?.added_strengths[3]).toEqual({ ...strength, id: 4, ids: ids(22) });
  expect(nextIds(state)).toEqual([23, -23, -23]);
  // No medication has id 99. `toBe` demands the very same object, so no ids may be used up either.
  expect(after(add(99))).toBe(fresh);
});

// The last case passes the fid of a listed condition on purpose: with `new_created` it must be
// ignored, and 'Back Pain' stays unchecked.
test.each([
  ['a listed condition is only checked', { fid: 79, value: 'Back Pain' }, 6, { fid: 79 }, -22],
  [
    'a found condition keeps its server id',
    { fid: 300, value: 'Gout', matched_value: 'Gicht' },
    7,
    { fid: 300, display_value: 'Gicht' },
    -22,
  ],
  [
    'a new name takes a temporary id',
    { fid: 79, value: 'My knee', new_created: true },
    7,
    { fid: -22, display_value: 'My knee' },
    -23,
  ],
])('%s', (_, payload, count, checked, nextFid) => {
  const state = after({ type: 'ADD_UNSYNC_PAIN_CONDITION', payload });
  expect(state.painConditions).toHaveLength(count);
  // Arrays must match in length here, so this also proves that nothing else is checked.
  expect(state.painConditions.filter((condition) => condition.checked)).toMatchObject([checked]);
  // Only the fid counter may move; a condition needs no id or nid.
  expect(nextIds(state)).toEqual([22, nextFid, -22]);
});

test('a brand joins the choice once and is selected', () => {
  const add = (brand_name: string): AppAction => ({
    type: 'ADD_BRAND_TO_UNSYNC_DEFAULT_MEDICATION',
    payload: { nid: -15, brand_name },
  });
  // 'Nurofen' is new and goes to the end. 'Advil' is there already, so it is only selected.
  const state = after(add('Nurofen'), add('Advil'));
  expect(state.medications[3]).toMatchObject({
    brand_name: 'Advil',
    default_brands: ['Generic', 'Advil', 'Ibuflam', 'Motrin', 'Nurofen'],
  });
});

test('"None" unchecks every medication and keeps what was chosen in it', () => {
  const state = after(
    { type: 'UPDATE_UNSYNC_MEDICATION', payload: 8 },
    { type: 'UPDATE_UNSYNC_SELECT_MEDICATION_STRENGTH', payload: { id: 8, strength_id: 2 } },
    { type: 'CLEAR_UNSYNC_MEDICATION' },
  );
  const gabapentin = state.medications[1];
  // Strength 2 stands at index 1.
  expect([gabapentin?.checked, gabapentin?.added_strengths[1]?.selected]).toEqual([false, true]);
});

test('starting over brings back the predefined items', () => {
  // Equality with `fresh` covers more than the lists: the flags set by the log-in and the
  // counters, by then at 25, must go back too.
  expect(after(addNaproxen, { type: 'LOGIN_FROM_INTRO' }, { type: 'CLEAR_INTRO_STATE' })).toEqual(fresh);
});

// Version 0 is a number but doesn't count as accepted.
test.each<[eula: number | false, wizard: boolean, done: boolean]>([
  [false, true, false],
  [0, true, false],
  [1, false, false],
  [1, true, true],
  [2, true, true],
])('agreement %s and wizard behind the user %s: done %s', (eulaAccepted, wizardSecondStepViewed, done) => {
  expect(isOnboardingDone({ intro: { ...fresh, eulaAccepted, wizardSecondStepViewed } })).toBe(done);
});
