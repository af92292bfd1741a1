/*
 * Checks how an editor's changes are told apart from what it merely opened, and how they are laid
 * over an entry that a sync has replaced in the meantime. Some cases call `hasChanges` on drafts
 * built by hand; the others go through the store: open, sync, change, save. Three versions matter
 * throughout: the entry as opened, the draft, and the entry as stored at saving. Only differences
 * between the first two may reach the third.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord, recordAnswers, reflectionAnswers } from '@/testing/exampleRecords';
import { saveDailyReflection, saveRecord, setRecordToEdit } from './actions';
import { hasChanges, toDraft } from './applyEdits';
import { checkField, checkMedication, checkNoMedications, checkNothing, setCurrentNote } from './editing';
import { setCurrentSeverity, setReflectionScore } from './editing';
import { createEmpty, createEmptyReflection } from './entries';
import type { DiaryRecord, PainRecord, RecordDraft } from './model';

const taken = { typeOfMedication: 'alleviating' } as const;
/**
 * Has a list and a medication, so that the rows below can leave them alone, add to them or take
 * them out.
 */
const stored = painRecord({ idOnServer: 7, fields: { location: [1, 2] }, medications: { 4: taken } });

// Content counts, not identity or form: an equal medication in a new object is no change, and an
// empty list equals a missing one.
test.each<[string, Partial<PainRecord>, boolean]>([
  ['nothing', {}, false],
  ['the time alone', { recordTime: 5 }, true],
  ['how the length is given', { durationType: 'all_day' }, true],
  ['whether medication was taken', { no_medications: true }, true],
  ['a choice taken back', { durationType: null, no_medications: false }, false],
  ['a list that the stored one lacks', { fields: { ...stored.fields, symptom: [1] } }, true],
  ['an empty list that the stored one lacks', { fields: { ...stored.fields, symptom: [] } }, false],
  ['a medication checked anew', { medications: { 4: { ...taken } } }, false],
  ['everything taken out', { fields: {}, medications: {}, severity: 0 }, true],
])('an editor asks before it drops a change of %s, or not', (_what, change, asks) => {
  // The spread keeps the draft's `as_opened`, which `hasChanges` compares with; without it, only
  // emptiness would be tested.
  expect(hasChanges({ ...toDraft(stored), ...change } as RecordDraft)).toBe(asks);
});

test.each([
  ...Object.entries(recordAnswers).map((answer) => [...answer, painRecord(), createEmpty(0)] as const),
  ...Object.entries(reflectionAnswers).map(
    (answer) => [...answer, dailyReflection(), createEmptyReflection(0)] as const,
  ),
])('leaving asks when only %s was answered', (name, answer, entry, empty) => {
  // A stored entry is compared with its opened copy, whereas the new one below has no such copy
  // and goes through `isEmpty`. Each answer has to count on both ways.
  expect(hasChanges({ ...toDraft(entry), [name]: answer } as RecordDraft)).toBe(true);
  // A unit says nothing without a length.
  expect(hasChanges({ ...empty, [name]: answer })).toBe(name !== 'lengthOfPainUnit');
});

/** Opens an entry, lets a sync bring another device's version of it, and goes on. */
function editDuringSync(entry: DiaryRecord, elsewhere: Partial<DiaryRecord>) {
  const device = exampleDevice([entry]);
  void device.dispatch(setRecordToEdit(entry));
  // The later `localUpdated` makes this the newer version. The editor keeps the copy it opened, so
  // the two now differ.
  const record = { ...entry, ...elsewhere, localUpdated: entry.localUpdated + 1000 } as DiaryRecord;
  device.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: [record] } });
  return device;
}

const reflection = dailyReflection({ idOnServer: 7 });

test.each([
  [stored, setCurrentSeverity(9), saveRecord, { severity: 9 }],
  [reflection, setReflectionScore(9), saveDailyReflection, { score: 9 }],
])('saving changes only what was changed: $0.type', (entry, change, save, changed) => {
  const { dispatch, diary } = editDuringSync(entry, { note: 'from the other phone' });
  dispatch(change);
  void dispatch(save());
  expect(diary().list).toMatchObject([{ ...changed, note: 'from the other phone', flag_updated: true }]);
});

test.each([
  [stored, saveRecord],
  [reflection, saveDailyReflection],
])('what was only looked at stays as it is stored: $0.type', (entry, save) => {
  const { dispatch, diary } = editDuringSync(entry, { note: 'from the other phone' });
  // `toBe` demands the very same array: `applyEdits` returns nothing, so no save action is
  // dispatched, and neither a stamp nor a flag changes.
  const before = diary().list;
  expect(hasChanges(diary().current.record ?? diary().current.reflection)).toBe(false);
  void dispatch(save());
  expect(diary().list).toBe(before);
});

// Writing the same note again is no change, so the second row lets the entry stay deleted. The
// first one stores the whole draft anew.
test.each([
  [setCurrentNote('written here'), ['written here']],
  [setCurrentNote(stored.note), []],
])('of an entry that was deleted elsewhere, only what was written meanwhile stays: %j', (change, notes) => {
  const { dispatch, diary } = editDuringSync(stored, { deleted: true });
  dispatch(change);
  void dispatch(saveRecord());
  expect(diary().list.map(({ note }) => note)).toEqual(notes);
});

// `Math.round(null)` is 0, which is a severity of its own, so `saveRecord` and `whole` both have
// to pass null by.
test('an entry without a severity has none after another change, until one is set', () => {
  const entry = painRecord({ severity: null });
  const { dispatch, diary } = exampleDevice([entry]);
  void dispatch(setRecordToEdit(entry));
  dispatch(setCurrentNote('new'));
  void dispatch(saveRecord());
  expect(diary().list).toMatchObject([{ severity: null, note: 'new' }]);
  dispatch(setCurrentSeverity(0));
  void dispatch(saveRecord());
  expect(diary().list).toMatchObject([{ severity: 0 }]);
});

describe('answers that exclude each other, given on two devices', () => {
  // Lists store positions, so "Nothing" is looked up by name instead of relying on its place.
  const nothing = getDefaultFields().symptom.findIndex((item) => item?.name === 'Nothing');
  // Each row gives the other device's change, the one made here and the merged result. With 5 and
  // 6 alleviating there and 5 ineffective here, 5 moves to the ineffective list and 6 stays.
  test.each([
    [
      'a value outlasts "Nothing"',
      { fields: { symptom: [3] } },
      [checkNothing('symptom', nothing, true)],
      { fields: { symptom: [3] } },
    ],
    [
      'also when it is the later one',
      { fields: { symptom: [nothing] } },
      [checkField('symptom', 3, true)],
      { fields: { symptom: [3] } },
    ],
    [
      'an intervention has the later effect',
      { fields: { alleviating_factor: [5, 6] } },
      [checkField('ineffective_factor', 5, true)],
      { fields: { alleviating_factor: [6], ineffective_factor: [5] } },
    ],
    [
      'a medication outlasts "no medications"',
      { medications: { 5: taken } },
      [checkNoMedications(true)],
      { medications: { 5: taken }, no_medications: false },
    ],
    [
      'also when it is the later one',
      { no_medications: true },
      [checkMedication({ nid: 5 })],
      { medications: { 5: taken }, no_medications: false },
    ],
  ])('%s', (_what, elsewhere, changes, expected) => {
    // Both sides start from empty fields, so whatever is in the result came from one of the two
    // devices.
    const { dispatch, diary } = editDuringSync(painRecord({ idOnServer: 7, fields: {} }), elsewhere);
    changes.forEach((change) => dispatch(change as never));
    void dispatch(saveRecord());
    expect(diary().list).toMatchObject([expected]);
    // `toMatchObject` ignores additional keys, so a list left behind as undefined would otherwise
    // go unnoticed.
    expect(Object.values(diary().list[0]!.fields)).not.toContain(undefined);
  });
});
