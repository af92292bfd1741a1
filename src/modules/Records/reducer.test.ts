/*
 * Checks the reducer through its results: the cases build a state with diary(), run actions over
 * it in order and compare the stored entries, the deleted ones, the drafts or the overlays. They
 * cover numbering, merging the server's entries, deletion, the answer to an upload, and changed
 * list values, medications and overlay names. Where toBe is used, the point is that the object
 * itself is unchanged, not just equal. One deletion case goes through withoutDoubles instead of an
 * action.
 */
import type { AppAction } from '@/core/store/types';
import { dailyReflection, diary, painRecord } from '@/testing/exampleRecords';
import type { DiaryRecord, RecordsAction, RecordsState, ServerRecord } from './model';
import { RecordsReducer } from './reducer';
import { withoutDoubles } from './storedShape';

/**
 * Months count from zero here, so this is 15 March. Passing a fixed moment keeps the creation
 * dates of saved entries predictable.
 */
const now = Date.UTC(2024, 2, 15);

/** Entries that differ in number and identity. */
const entry = (id: number, members: Partial<DiaryRecord> = {}) =>
  painRecord({ id, createDate: 100 + id, localUpdated: 1000, ...(members as object) });

/**
 * Has the same createDate and localUpdated as entry() with the same number, so by default the two
 * match and tie. The note shows which copy won.
 */
const fromServer = (id: number, members: Partial<ServerRecord> = {}): ServerRecord =>
  entry(id, { note: 'server', ...(members as object) });

/**
 * The actions apply from left to right, each to the state that the one before it left.
 */
function run(state: RecordsState, ...actions: AppAction[]): RecordsState {
  return actions.reduce<RecordsState>(RecordsReducer, state);
}

describe('numbers and identities', () => {
  // The number -1 marks an entry that hasn't been stored yet. Its createDate of 99 is replaced on
  // saving.
  const save = (members: Partial<DiaryRecord> = {}): RecordsAction => ({
    type: 'SAVE_RECORD_SUCCESS',
    payload: entry(-1, members),
    now,
  });

  // The next number is one above the highest in the list and among the deleted entries together: 9
  // and 3 give 10, and a deleted 4 gives 5. Gaps aren't filled.
  test.each([
    ['the first entry', diary(), 0],
    ['one after numbers with gaps', diary({ list: [entry(9), entry(3)] }), 10],
    ['one after a deletion', diary({ list: [entry(1)], deleted: [entry(4)] }), 5],
  ])('%s gets a free number', (_case, state, id) => {
    expect(run(state, save()).list.at(-1)?.id).toBe(id);
  });

  test('two entries saved at the same moment stay two', () => {
    // Both saves carry the same now, so the second entry has to move on by one millisecond.
    const state = run(diary(), save(), save({ note: 'second' }));
    const [first, second] = state.list as [DiaryRecord, DiaryRecord];
    expect(first.createDate).not.toBe(second.createDate);
    // Deletion finds its entry by createDate, so it can hit the right one only if the dates
    // differ.
    expect(run(state, { type: 'DELETE_RECORD', payload: second, now }).list).toEqual([first]);
  });

  test('an edit replaces its entry and leaves the others untouched', () => {
    const list = [entry(0), entry(1), entry(2)];
    const state = run(diary({ list }), {
      type: 'SAVE_RECORD_SUCCESS',
      payload: entry(1, { note: 'new' }),
      now,
    });
    expect(state.list[1]).toMatchObject({ id: 1, note: 'new', flag_updated: true });
    expect([state.list[0], state.list[2]]).toEqual([list[0], list[2]]);
    // Identity matters beyond equal content, because only entries that are new objects get written
    // to the device.
    expect(state.list[0]).toBe(list[0]);
  });
});

describe('merge of the server’s entries', () => {
  // The flags of a deletion made here that still has to be uploaded.
  const pending = { deleted: true, flag_deleted: true, flag_updated: true };

  // Each row gives a title, the local state, one server entry and the expected part of the result.
  // Dates follow from the numbers: entry 5 has createDate 105, so in the third row only the server
  // id 40 links it to local entry 3. Times decide the conflicts: 1000 against 1000 goes to the
  // server, a local 2000 beats it, and an edit at 1001 undoes a deletion whose entry was last
  // changed at 1000.
  test.each<[string, Partial<RecordsState>, ServerRecord, object]>([
    [
      'an unknown entry is added with a free number',
      { list: [entry(7)], deleted: [entry(8)] },
      fromServer(0),
      { list: [{ id: 7 }, { id: 9, note: 'server' }] },
    ],
    [
      'the server’s copy wins a tie and keeps the local number',
      { list: [entry(3), entry(5)] },
      fromServer(5),
      { list: [{ id: 3 }, { id: 5, note: 'server' }] },
    ],
    [
      'an entry is known by its server id, too',
      { list: [entry(3, { idOnServer: 40 })] },
      fromServer(5, { idOnServer: 40 }),
      { list: [{ id: 3, createDate: 105, note: 'server' }] },
    ],
    [
      'what is newer here stays and goes up again',
      { list: [entry(3, { localUpdated: 2000, note: 'here' })] },
      fromServer(3, { idOnServer: 40 }),
      { list: [{ id: 3, note: 'here', idOnServer: 40, localUpdated: 2000, flag_updated: true }] },
    ],
    [
      'an entry deleted elsewhere goes',
      { list: [entry(3, { idOnServer: 40 }), entry(4), entry(5)] },
      fromServer(3, { idOnServer: 40, deleted: true }),
      { list: [{ id: 4 }, { id: 5 }], deleted: [{ id: 3, idOnServer: 40 }] },
    ],
    [
      'a deletion that the server doesn’t know yet holds',
      { deleted: [entry(3, pending)] },
      fromServer(3, { idOnServer: 40 }),
      { list: [], deleted: [{ ...pending, id: 3, idOnServer: 40 }] },
    ],
    [
      'a deletion loses to an edit that it didn’t know of',
      { deleted: [entry(3, pending)] },
      fromServer(3, { localUpdated: 1001 }),
      { list: [{ id: 3, note: 'server' }], deleted: [] },
    ],
  ])('%s', (_case, state, record, expected) => {
    const action = { type: 'SYNC_RECORDS_SUCCESS', payload: { records: [record] }, now } as const;
    // toMatchObject ignores additional members but requires arrays of equal length, so an expected
    // [] really means empty.
    expect(run(diary(state), action)).toMatchObject(expected);
  });

  test('an answer without entries changes nothing', () => {
    const state = diary({ list: [entry(1)] });
    expect(run(state, { type: 'SYNC_RECORDS_SUCCESS', payload: {} })).toBe(state);
  });
});

test.each<[string, (state: RecordsState) => RecordsState]>([
  ['here', (state) => run(state, { type: 'DELETE_RECORD', payload: state.list[0]!, now })],
  [
    'elsewhere',
    (state) => {
      // 9000 is later than the 1000 of the local entry, so the server's deletion is the newer
      // change.
      const records = [{ ...state.list[0]!, deleted: true, localUpdated: 9000 }];
      return run(state, { type: 'SYNC_RECORDS_SUCCESS', payload: { records }, now });
    },
  ],
  [
    'by an earlier version of the app',
    (state) => withoutDoubles({ ...state, list: [], deleted: [{ ...state.list[0]!, deleted: true }] }),
  ],
])('nothing that an entry said outlives it when it is deleted %s', (_where, remove) => {
  // The number 77 is in the severity, the location and the medication key 777, so one pattern can
  // find a leftover of each.
  const answers = { note: 'secret', severity: 77, fields: { location: [77] }, medications: { 777: {} } };
  // The synced copy holds the same answers, so it must not survive the deletion either.
  const synced = entry(3, answers as never);
  const { list, deleted } = remove(
    diary({ list: [entry(3, { ...answers, idOnServer: 40, synced } as never)] }),
  );
  expect(list).toEqual([]);
  // Number, server id and creation date have to remain, since later answers are matched by them.
  expect(deleted).toMatchObject([{ id: 3, idOnServer: 40, createDate: 103, deleted: true }]);
  // Searching the JSON text reaches nested members that a comparison by name could miss.
  expect(JSON.stringify(deleted)).not.toMatch(/secret|77/);
});

describe('after an upload', () => {
  const sent = entry(3, { flag_created: true, flag_updated: true });
  // changed brings the ids that the server gave, and flagsToClear holds the entries as they were
  // sent.
  const answered: RecordsAction = {
    type: 'SYNC_RECORDS_CLEAR_FLAGS',
    payload: { changed: [{ ...sent, idOnServer: 40 }], flagsToClear: [sent] },
  };

  test('what was sent is settled, and no other entry gets its server id', () => {
    // This entry waits for upload too but isn't named in the answer, so it must come through as
    // the same object.
    const other = entry(0, { flag_created: true, flag_updated: true });
    const { list } = run(diary({ list: [other, sent] }), answered);
    expect(list[0]).toBe(other);
    expect(list[1]).toMatchObject({ idOnServer: 40, flag_created: false, flag_updated: false });
  });

  test('an entry edited meanwhile goes up again', () => {
    // The edit is dated 2000 and the sent copy 1000. The answer may therefore settle the creation,
    // but not the edit.
    const edited = { ...sent, note: 'new', localUpdated: 2000 };
    const { list } = run(
      diary({ list: [sent] }),
      { type: 'SAVE_RECORD_SUCCESS', payload: edited, now },
      answered,
    );
    expect(list).toMatchObject([{ note: 'new', idOnServer: 40, flag_created: false, flag_updated: true }]);
  });

  test('an entry deleted meanwhile stays deleted until the server knows', () => {
    const remove: RecordsAction = { type: 'DELETE_RECORD', payload: sent, now };
    const saveAnother: RecordsAction = { type: 'SAVE_RECORD_SUCCESS', payload: entry(-1), now };
    // The order is the point: the entry is deleted and another one saved before the answer to the
    // upload comes in, and then the server still sends the old entry as existing.
    const state = run(diary({ list: [sent] }), remove, saveAnother, answered, {
      type: 'SYNC_RECORDS_SUCCESS',
      payload: { records: [fromServer(3, { idOnServer: 40 })] },
      now,
    });
    // The new entry gets 4 because the deleted 3 still counts, and the server id 40 must not end
    // up on it.
    expect(state.list).toMatchObject([{ id: 4, idOnServer: 0 }]);
    expect(state.deleted).toMatchObject([{ id: 3, idOnServer: 40, flag_deleted: true, flag_updated: true }]);
    const [deleted] = state.deleted as [DiaryRecord];
    // Once the deletion itself has been sent, its flags are cleared and the entry stays among the
    // deleted ones.
    const settled = run(state, { type: 'SYNC_RECORDS_CLEAR_FLAGS', payload: { flagsToClear: [deleted] } });
    expect(settled.deleted).toMatchObject([{ flag_deleted: false, flag_updated: false }]);
  });
});

test('a deleted list value leaves the entries and the editor, and the change goes up', () => {
  // The id 2 is in both lists, which shows that only the list named in the action loses it.
  const fields = { location: [1, 2], symptom: [2] };
  const list = [entry(0, { fields }), entry(1)];
  const state = run(diary({ list, current: { record: entry(0, { fields }) as never } }), {
    type: 'DELETE_FIELD',
    payload: { fieldType: 'location', fieldId: 2 },
  });
  const changed = { fields: { location: [1], symptom: [2] } };
  expect(state.list[0]).toMatchObject({ ...changed, flag_updated: true });
  expect(state.list[1]).toBe(list[1]);
  expect(state.current.record).toMatchObject(changed);
});

describe('medications of the edited record', () => {
  const taken = { typeOfMedication: 'alleviating', dosage: '2' } as const;
  const check = (medtype?: 'aggravating'): RecordsAction => ({
    type: 'CHECK_MEDICATION',
    payload: { medication: { nid: -3 }, medtype },
  });

  // The first row checks a medication that is already taken, which removes it. The second changes
  // the effect and keeps the dosage. The third empties the map although its payload is false.
  test.each<[string, RecordsAction, object]>([
    ['unchecked', check(), {}],
    ['with another effect', check('aggravating'), { '-3': { ...taken, typeOfMedication: 'aggravating' } }],
    ['none taken', { type: 'CHECK_NO_MEDICATIONS', payload: false }, {}],
  ])('%s', (_case, action, medications) => {
    const record = painRecord({ medications: { '-3': taken } });
    expect(run(diary({ current: { record } }), action).current.record?.medications).toEqual(medications);
  });

  test('a new id reaches the stored records as well', () => {
    const record = painRecord({ medications: { '-3': taken } });
    const action = {
      type: 'MED_NID_CHANGED',
      payload: { old_nid: -3, nid: 812 },
      shouldFilter: true,
    } as const;
    // The daily reflection in the list makes sure that entries of the other type get through the
    // change of id.
    const state = run(diary({ list: [record, dailyReflection()], current: { record } }), action);
    expect(state.list[0]).toMatchObject({ medications: { 812: taken } });
    expect(state.current.record?.medications).toEqual({ 812: taken });
  });
});

test('a renamed factor is renamed among both kinds of factor overlays', () => {
  // "Ice" is also a location here, and must keep its name there because that list is no twin of
  // the factors.
  const overlays = { alleviating_factor: ['Heat', 'Ice'], ineffective_factor: ['Ice'], location: ['Ice'] };
  const payload = { field: 'ineffective_factor', oldName: 'Ice', newName: 'Cold' } as const;
  expect(run(diary({ overlays }), { type: 'REPORT_UPDATE_CALENDAR_OVERLAY', payload }).overlays).toEqual({
    ...{ alleviating_factor: ['Heat', 'Cold'], ineffective_factor: ['Cold'], location: ['Ice'] },
  });
});
