/*
 * Runs chains of actions through FieldsReducer, starting from the built-in lists, and looks at the
 * items that come out. The tests go from the user's edits to the clearing of flags after an
 * upload, then to the merge of the server's lists and to medications among the factors. Two things
 * run through them: an item keeps its id, and what didn't change stays the same object.
 */
import type { SectionField } from '@/core/server/operations/sectionFields';
import type { Medication } from '@/modules/Meds/model';
import {
  addOfflineMedicationToFields,
  deleteOfflineMedicationFromFields,
  editOfflineMedicationInFields,
} from './actions';
import { getDefaultFields } from './defaults';
import type { FieldItem, FieldsAction, FieldsState, FieldType } from './model';
import { FieldsReducer } from './reducer';

/**
 * Every test starts from this one object, so the reducer must return new states and leave it
 * unchanged. It is also what the identity checks compare with.
 */
const fresh = getDefaultFields();

function run(state: FieldsState, ...actions: FieldsAction[]): FieldsState {
  return actions.reduce<FieldsState>(FieldsReducer, state);
}

const add = (fieldType: FieldType, fieldName: string): FieldsAction => ({
  type: 'ADD_FIELD',
  payload: { fieldType, fieldName },
});
const rename = (fieldType: FieldType, fieldId: number, fieldName: string): FieldsAction => ({
  type: 'EDIT_FIELD',
  payload: { fieldType, fieldId, fieldName },
});
const remove = (fieldType: FieldType, fieldId: number): FieldsAction => ({
  type: 'DELETE_FIELD',
  payload: { fieldType, fieldId },
});
const show = (fieldType: FieldType, fieldId: number, show: boolean): FieldsAction => ({
  type: 'CHANGE_SHOW',
  payload: { fieldType, fieldId, show },
});
/**
 * Empty slots are dropped, so a test can pass the result of a list lookup directly.
 */
const clear = (...sent: (FieldItem | null | undefined)[]): FieldsAction => ({
  type: 'SYNC_CUSTOM_LISTS_CLEAR_FLAGS',
  payload: { sent: sent.filter((item) => item != null) },
});

// Each row holds the type, the number of slots and how many are shown. The slot counts matter
// further down: a new value gets the next id, hence 17 for alleviating factors, 18 for aggravating
// ones and 22 for symptoms.
test('a fresh model holds the built-in values, and every factor its twin', () => {
  const sizes = Object.entries(fresh).map(([type, list]) => [
    type,
    list.length,
    list.filter((item) => item?.show).length,
  ]);
  expect(sizes).toEqual([
    ['location', 34, 5],
    ['symptom', 22, 8],
    ['character', 21, 7],
    ['aggravating_factor', 18, 9],
    ['alleviating_factor', 17, 8],
    ['ineffective_factor', 17, 8],
    ['environment', 7, 4],
    ['meaningful_activities', 17, 6],
  ]);
});

describe('the user’s edits', () => {
  const uploaded = run(fresh, add('alleviating_factor', 'Tea'));
  // Stands for the item after its upload, with the server id it was given. Clearing the flags with
  // it leaves "Tea" known to the server and without pending changes, in both twin lists.
  const sent = { ...(uploaded.alleviating_factor[17] as FieldItem), fid: 70 };
  const known = run(uploaded, clear(sent));

  // Some rows act on the alleviating list and others on its twin, since a change has to carry over
  // from either side. A value deleted before its upload loses flag_created but stays in slot 17 as
  // deleted.
  test.each<[string, FieldsState, FieldsAction, Partial<FieldItem>]>([
    [
      'a new value',
      fresh,
      add('alleviating_factor', 'Tea'),
      { name: 'Tea', position: 1, flag_created: true },
    ],
    ['another name', known, rename('ineffective_factor', 17, 'Cake'), { name: 'Cake', flag_updated: true }],
    ['hidden', known, show('alleviating_factor', 17, false), { show: 0, flag_update_show: true }],
    ['deleted', known, remove('ineffective_factor', 17), { deleted: true, flag_deleted: true }],
    [
      'deleted before the upload',
      uploaded,
      remove('alleviating_factor', 17),
      { deleted: true, flag_created: false },
    ],
    [
      'moved',
      known,
      {
        type: 'CHANGE_POSITIONS',
        payload: { fieldType: 'alleviating_factor', fields: [{ id: 17, position: 9 }] },
      },
      { position: 9, flag_update_show: true },
    ],
  ])('%s: both twins follow', (_case, state, action, expected) => {
    const next = run(state, action);
    expect(next.alleviating_factor[17]).toMatchObject({ ...expected, id: 17, type: 'alleviating_factor' });
    expect(next.ineffective_factor[17]).toMatchObject({ ...expected, id: 17, type: 'ineffective_factor' });
    // A list that the action doesn't concern must stay the very same array, not an equal copy.
    expect(next.location).toBe(state.location);
  });

  // The old slot 17 stays deleted but no longer tells the server so. The new item at 18 carries
  // the same server id and goes up as an update.
  test('a name that is in use again takes back its deletion', () => {
    const state = run(known, remove('alleviating_factor', 17), add('alleviating_factor', 'Tea'));
    expect(state.alleviating_factor.slice(17)).toMatchObject([
      { name: 'Tea', deleted: true, flag_deleted: false },
      { name: 'Tea', fid: state.alleviating_factor[17]?.fid, flag_updated: true },
    ]);
  });

  test.each<[string, FieldsAction]>([
    ['an unknown list', add('medication' as FieldType, 'Tea')],
    ['an unknown list’s value', rename('medication' as FieldType, 0, 'Tea')],
    ['an empty slot', remove('location', 99)],
    [
      'the same position',
      { type: 'CHANGE_POSITIONS', payload: { fieldType: 'location', fields: [{ id: 0, position: 0 }] } },
    ],
  ])('%s changes nothing', (_case, action) => {
    // Compares by identity: an action without effect must return the state it was given.
    expect(run(fresh, action)).toBe(fresh);
  });
});

describe('what changes while an upload runs goes up next time', () => {
  const created = run(fresh, add('symptom', 'Itch'));
  // A snapshot from before the changes made in the meantime, as the upload took it, plus the
  // server id from the answer.
  const sent = { ...(created.symptom[22] as FieldItem), fid: 70 };
  const settled = { fid: 70, flag_created: false, flag_updated: false, flag_update_show: false };

  // Clearing compares the item with its snapshot. After a rename the names differ, so flag_created
  // falls but flag_updated rises. After a deletion flag_deleted rises, because the server now
  // holds a value that is gone here. Adding the name again doesn't revive slot 22.
  test.each<[string, FieldsAction[], Partial<FieldItem>]>([
    ['nothing', [], settled],
    ['the name', [rename('symptom', 22, 'Tickle')], { ...settled, name: 'Tickle', flag_updated: true }],
    ['shown or hidden', [show('symptom', 22, false)], { ...settled, show: 0, flag_update_show: true }],
    ['deleted', [remove('symptom', 22)], { ...settled, deleted: true, flag_deleted: true }],
    [
      'deleted and added again',
      [remove('symptom', 22), add('symptom', 'Itch')],
      { ...settled, deleted: true, flag_deleted: true },
    ],
  ])('%s', (_what, meanwhile, expected) => {
    // "Later" is added after the snapshot and isn't among the sent items, so it must keep
    // flag_created.
    const state = run(created, ...meanwhile, add('symptom', 'Later'), clear(sent));
    expect(state.symptom[22]).toMatchObject(expected);
    expect(state.symptom.at(-1)).toMatchObject({ name: 'Later', flag_created: true });
  });

  // The flag falls only if show and position are both as they were sent: 500 matches the snapshot,
  // 501 doesn't.
  test.each([
    [500, false],
    [501, true],
  ])('a value sent at position 500 that now stands at %i stays flagged: %s', (position, flagged) => {
    const move = (position: number): FieldsAction => ({
      type: 'CHANGE_POSITIONS',
      payload: { fieldType: 'symptom', fields: [{ id: 1, position }] },
    });
    const moved = run(fresh, move(500));
    const state = run(moved, move(position), clear(moved.symptom[1]));
    expect(state.symptom[1]).toMatchObject({ position, flag_update_show: flagged });
  });
});

describe('merge of the server’s lists', () => {
  // Without an fid a section can only be matched by its name.
  const section = (value: string, fid?: number, members: Partial<SectionField> = {}): SectionField => ({
    ...{ value, fid, value_type: 'custom', isShow: 1, position: 0 },
    ...members,
  });
  const item = (id: number, name: string, members: Partial<FieldItem> = {}): FieldItem => ({
    ...{ id, name, type: 'symptom', show: true, position: 0, systemDefault: false },
    ...members,
  });

  // Ids come from the local list, not from the server's order. In the first row "Itch" and
  // "Nothing" are found by name and keep 2 and 0, "New" gets 3, the length of the list, and the
  // unlisted "Gone" leaves an empty slot. In the last row "Hidden" keeps its position 0 over the
  // server's 5, since show and position go up under one flag.
  test.each<[string, (FieldItem | null)[], SectionField[], (object | null)[]]>([
    [
      'known names keep their ids and glyphs, new ones get free ids',
      [item(0, 'Nothing', { icon_code: 'none', systemDefault: true }), item(1, 'Gone'), item(2, 'Itch')],
      [section('New', 7), section('Itch', 8, { isShow: 0, position: 3 }), section('Nothing', 9)],
      [
        { id: 0, name: 'Nothing', icon_code: 'none', systemDefault: true, fid: 9 },
        null,
        { id: 2, name: 'Itch', show: 0, position: 3, fid: 8 },
        { id: 3, name: 'New', fid: 7, systemDefault: false },
      ],
    ],
    [
      'an id at the end of the list isn’t given again',
      [item(0, 'Itch'), item(1, 'Gone')],
      [section('New')],
      [null, null, { id: 2 }],
    ],
    ['the first value of an empty list gets id 1', [], [section('New')], [null, { id: 1 }]],
    [
      'a live value beats its deleted namesake',
      [item(0, 'Itch'), item(1, 'Itch', { deleted: true })],
      [section('Itch')],
      [{ id: 0 }, null],
    ],
    [
      'the later of two live namesakes wins',
      [item(0, 'Itch'), item(1, 'Itch')],
      [section('Itch')],
      [null, { id: 1 }],
    ],
    [
      'two items of one name become one value',
      [],
      [section('New', 1), section('New', 2)],
      [null, { id: 1, fid: 2 }],
    ],
    [
      'a value renamed on another device keeps its id',
      [item(0, 'Old', { fid: 7 })],
      [section('New', 7)],
      [{ id: 0, name: 'New' }],
    ],
    [
      'what the server doesn’t know yet stays',
      [
        item(0, 'Added', { flag_created: true }),
        item(1, 'Renamed', { fid: 7, flag_updated: true }),
        item(2, 'Hidden', { fid: 8, show: 0, flag_update_show: true }),
        item(3, 'Deleted', { fid: 9, deleted: true, flag_deleted: true }),
      ],
      [section('Before', 7), section('Hidden', 8, { position: 5 }), section('Deleted', 9)],
      [
        { name: 'Added', flag_created: true },
        { name: 'Renamed', fid: 7, flag_updated: true },
        { name: 'Hidden', show: 0, position: 0, flag_update_show: true },
        { name: 'Deleted', deleted: true, flag_deleted: true },
      ],
    ],
  ])('%s', (_case, symptom, sections, expected) => {
    const action = { type: 'SYNC_CUSTOM_LISTS_SUCCESS', custom_lists: { symptom: sections } } as const;
    const state = run({ ...fresh, symptom }, action);
    expect(state.symptom).toMatchObject(expected);
    // The server sent only symptoms, so the other lists must not be touched.
    expect(state.location).toBe(fresh.location);
  });

  test('only what it brings changes', () => {
    const merge = (...sections: SectionField[]): FieldsAction => ({
      type: 'SYNC_CUSTOM_LISTS_SUCCESS',
      custom_lists: { alleviating_factor: sections },
    });
    const merged = run(fresh, merge(section('Heat', 5), section('Ice', 6)));
    // The merge builds new items each time; a repeated answer must still give back the same state,
    // and so must an unchanged item within a changed list.
    expect(run(merged, merge(section('Heat', 5), section('Ice', 6)))).toBe(merged);
    const changed = run(merged, merge(section('Heat', 5), section('Ice', 6, { isShow: 0 })));
    expect(changed.ineffective_factor[5]).toBe(merged.ineffective_factor[5]);
    expect(changed.ineffective_factor[6]).toMatchObject({ name: 'Ice', show: 0 });
  });

  test('the factors that didn’t help follow the ones that did', () => {
    // "Tea" is pending and holds slot 17 although the server doesn't list it, so "Yoga" gets 18.
    // The built-in values that the answer leaves out become empty slots, which the helper below
    // skips.
    const state = run(fresh, add('alleviating_factor', 'Tea'), {
      type: 'SYNC_CUSTOM_LISTS_SUCCESS',
      custom_lists: { alleviating_factor: [section('Heat', 5), section('Yoga', 6)] },
    });
    const names = (type: FieldType) =>
      state[type].flatMap((each) => (each ? [[each.id, each.name, each.type]] : []));
    expect(names('ineffective_factor')).toEqual([
      [5, 'Heat', 'ineffective_factor'],
      [17, 'Tea', 'ineffective_factor'],
      [18, 'Yoga', 'ineffective_factor'],
    ]);
    expect(names('alleviating_factor').map(([id]) => id)).toEqual([5, 17, 18]);
  });
});

describe('a medication among the factors', () => {
  // The negative nid marks a medication that the server doesn't know yet.
  const ibuprofen: Medication = {
    ...{ id: 1, nid: -3, fid: -4, common_name: 'Ibuprofen', brand_name: 'Generic', strength: '200' },
    ...{
      strength_units: 'mg',
      dosage_units: 'tablets',
      dosage: [{ value: '1' }],
      common_name_translation: 'Ibu',
    },
  };
  const added = run(fresh, addOfflineMedicationToFields(ibuprofen));
  // The item's place in each list: the aggravating factors have one more built-in value, hence 18
  // there.
  const factors = (state: FieldsState) => [
    state.alleviating_factor[17],
    state.aggravating_factor[18],
    state.ineffective_factor[17],
  ];

  test('has an item in each list', () => {
    const factor = {
      ...{ name: 'Ibuprofen (Generic) - 200mg', isMedication: true, show: 1, position: 0, fid: -4 },
      medication: [{ medication: 'Ibuprofen', strength: '200mg', units: 'tablets', dosages: ['1'], nid: -3 }],
    };
    expect(factors(added)).toMatchObject([
      { ...factor, id: 17 },
      { ...factor, id: 18 },
      { ...factor, id: 17 },
    ]);
    // The single translation carries no language of its own and is filed under the current one.
    expect(added.alleviating_factor[17]?.translations).toMatchObject([{ language: 'en' }]);
  });

  test('shows its new strength everywhere after an edit, and no outdated translation', () => {
    // The nid comes as text here while the lists hold the number -3, and the item must be found
    // all the same. The missing translation has to replace the old one, or the display would go on
    // reading the old strength from it.
    const edited = { ...ibuprofen, nid: '-3', strength: null, common_name_translation: undefined };
    for (const factor of factors(run(added, editOfflineMedicationInFields(edited)))) {
      expect(factor).toMatchObject({ name: 'Ibuprofen (Generic)', medication: [{ strength: 'mg' }] });
      expect(factor?.translations).toBeUndefined();
    }
  });

  // Tells that the server has given the medication its own id. It isn't one of the FieldsAction
  // types, so the tests below pass it to the reducer directly and not through the helper.
  const changed = {
    type: 'MED_NID_CHANGED',
    payload: { old_nid: -3, nid: 812 },
    shouldFilter: true,
  } as const;

  test('stays when a sync ends that began before it was added', () => {
    const sync = {
      type: 'SYNC_CUSTOM_LISTS_SUCCESS',
      custom_lists: { alleviating_factor: [], aggravating_factor: [] },
    } as const;
    // Both lists arrive empty. With nid -3 the item survives as one the server hasn't heard of;
    // with 812 its absence means that the server no longer has it, and the slot is emptied.
    expect(factors(run(added, sync))).toEqual(factors(added));
    expect(factors(run(FieldsReducer(added, changed), sync))).toEqual([null, null, null]);
  });

  test('is found by its server id, and leaves an empty slot behind', () => {
    const removed = run(FieldsReducer(added, changed), deleteOfflineMedicationFromFields(812));
    expect(factors(removed)).toEqual([null, null, null]);
    // Slot 17 isn't given out again, because records may still refer to it: "Tea" gets 18, in the
    // twin list too.
    expect(run(removed, add('ineffective_factor', 'Tea')).alleviating_factor[18]?.name).toBe('Tea');
  });
});
