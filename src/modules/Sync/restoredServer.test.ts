/*
 * Checks what happens to two phones of one account when their server goes back to an earlier
 * backup. The usual course is to write a diary, back up the server, change things, restore, and
 * then let the phones sync in a chosen order until they agree. That order matters, because the
 * first phone to sync meets the old server while the other may hold newer, older or unsent data.
 * The expectations cover what has to come back, what must not appear twice and which of two
 * versions wins.
 */
import { sync } from '@/core/server/sync';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { addField, changeShow, editField } from '@/modules/Fields/actions';
import { deleteMedicationOfflineMeds, editMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { updateMyProfile } from '@/modules/Profile/serverActions';
import { deleteRecord } from '@/modules/Records/actions';
import * as user from '@/testing/server/diaryUser';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  conditionOn,
  entryOn,
  idOf,
  medicationOn,
  offline,
  settle,
  stopTheClock,
  twoPhones,
} from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

const notesOn = (phone: TestPhone) => user.viewOf(phone).entries.map(({ note }) => note);
/**
 * Starts from the medication as the phone has it now, so that successive edits build on each
 * other.
 */
const editMedication = (phone: TestPhone, changes: object) =>
  phone.dispatch(editMedicationOfflineMeds({ ...medicationOn(phone), ...changes }));

function setWeight(phone: TestPhone, weight: string) {
  // Set as text, but read back from the profile as a number by the tests.
  phone.dispatch({ type: 'SET_WEIGHT', payload: weight });
  phone.dispatch({ type: 'SAVE_MY_PROFILE' });
}

/** Two phones of one account, and a server of which a backup is made before or after a diary was written. */
async function story({ isBackedUpFirst = false } = {}) {
  const phones = await twoPhones();
  const { server, one, agree } = phones;
  // backUp hands back a function that puts the server into the state of this moment. This one is
  // taken before the diary is written, so restoring it loses the whole diary.
  const restoreFirst = server.backUp();
  await user.writeDiary(one);
  await agree();
  // Taken once both phones agree, so restoring it loses only what a test does later.
  const restoreSecond = server.backUp();
  await settle(60_000);
  async function restore() {
    await settle(60_000);
    // The same backup can be restored more than once, which some tests rely on.
    (isBackedUpFirst ? restoreFirst : restoreSecond)();
    await settle(60_000);
  }
  return { ...phones, restore };
}

/** Changes something of everything, as a user does. */
async function changeDiary(phone: TestPhone) {
  // From here on the entry has to be looked up as 'Changed', no longer as 'Kept'.
  user.writeEntry(phone, { note: 'Changed' }, entryOn(phone, 'Kept'));
  await phone.dispatch(deleteRecord(entryOn(phone, 'Deleted')));
  user.writeRecord(phone, { note: 'New' });
  // Later lookups of this symptom need the name 'Sharp'.
  phone.dispatch(editField('symptom', idOf(phone, 'symptom', 'Dull'), 'Sharp'));
  phone.dispatch(changeShow('location', 2, false));
  await editMedication(phone, { dosage: [{ value: '7' }], med_notes: 'After a meal' });
  await user.addMedication(phone, { strength: '5' });
  user.editCondition(phone, conditionOn(phone), { diagnosed: '01-Jan-2020' });
  setWeight(phone, '65');
  // Only this phone syncs. The other one knows nothing of the changes until a test syncs it or
  // lets both agree.
  await user.syncFully(phone);
}

test.each([
  ['all of it', true],
  ['the latest changes', false],
])('a restored server that lacks %s gets it back, and nothing twice', async (_name, isBackedUpFirst) => {
  const { server, one, other, agree, restore } = await story({ isBackedUpFirst });
  await changeDiary(one);
  const before = await agree();
  await restore();
  expect(await agree()).toEqual(before);
  // The weight was set on the first phone, so finding it here shows that it also reached the
  // second.
  expect(other.state.profile.content.weight).toBe(65);
  await restore();
  // After the second restore the other phone goes first. It merely received the changes, yet it
  // has to be able to give them back.
  await user.syncFully(other);
  expect(await agree()).toEqual(before);
  server.close();
});

test('a phone that was away leaves what was written after the restore, and adds what only it held', async () => {
  const { server, one, other, agree, restore } = await story();
  await changeDiary(one);
  await agree();
  user.writeRecord(other, { note: 'Only there' });
  await user.addMedication(other, { strength: '9' });
  // The first phone doesn't sync between this and the restore, so the new entry and medication
  // survive on the other phone alone.
  await user.syncFully(other);
  await restore();

  // Gives the old server its data back first, so that the edits below are made after the restore
  // and are newer than what the other phone holds.
  await user.syncFully(one);
  user.writeEntry(one, { note: 'Latest' }, entryOn(one, 'Changed'));
  await editMedication(one, { dosage: [{ value: '8' }] });
  one.dispatch(changeShow('location', 2, true));
  setWeight(one, '60');
  await user.syncFully(one);
  // Noted before the other phone returns, as the state that it must not disturb.
  const { values } = user.viewOf(one);
  const view = await agree();
  expect(notesOn(other)).toEqual(['Fine', 'Latest', 'New', 'Only there']);
  expect(view.medications).toMatchObject([
    { name: 'Ibuprofen 1 tablets', dosages: ['8'] },
    { name: 'Ibuprofen 5 tablets' },
    { name: 'Ibuprofen 9 tablets' },
  ]);
  // The 9mg medication is the other phone's own contribution. Without it, the values must be
  // exactly those that the first phone had.
  expect(view.values.filter((value) => !value.includes('9mg'))).toEqual(values);
  // 60 was set after the restore and wins over the 65 that the other phone still had.
  expect(other.state.profile.content.weight).toBe(60);
  server.close();
});

describe('an entry that was deleted after the backup', () => {
  test.each([
    ['goes again', false, []],
    ['stays when somebody has edited it since', true, ['Edited']],
  ])('%s', async (_name, isEdited, notes) => {
    const { server, one, other, agree, restore } = await story();
    // Offline through the deletion and the restore, so this phone still has the entry and hasn't
    // heard that it was deleted.
    other.network.isOffline = true;
    await one.dispatch(deleteRecord(entryOn(one, 'Deleted')));
    await user.syncFully(one);
    await restore();
    other.network.isOffline = false;
    // The edit comes after the deletion, and only then is the entry worth keeping.
    if (isEdited) user.writeEntry(other, { note: 'Edited' }, entryOn(other, 'Deleted'));
    // The phone that missed the deletion syncs first, so the server has the entry again when the
    // deleting phone comes back.
    await user.syncFully(other);
    await agree();
    expect(notesOn(one)).toEqual([...notes, 'Fine', 'Kept']);
    server.close();
  });
});

test('an entry that was edited and deleted after the backup is not brought back by a phone that missed both', async () => {
  const { server, one, other, agree, restore } = await story();
  // Written after the backup, so the restored server has never held it, while both phones know it
  // from the agreement.
  user.writeRecord(one, { note: 'New' });
  await agree();
  other.network.isOffline = true;
  user.writeEntry(one, { note: 'Edited' }, entryOn(one, 'New'));
  await user.syncFully(one);
  await one.dispatch(deleteRecord(entryOn(one, 'Edited')));
  await user.syncFully(one);
  await restore();
  // The phone that knows of the deletion syncs first. The other one then finds no such entry on
  // the server and must not take its own copy for something that was lost.
  await user.syncFully(one);
  other.network.isOffline = false;
  await user.syncFully(other);
  await agree();
  // Just the entries of the original diary remain; neither 'New' nor 'Edited' returns.
  expect(notesOn(other)).toEqual(['Deleted', 'Fine', 'Kept']);
  server.close();
});

test('a medication that was deleted after the backup is back on the phone that deleted it, too', async () => {
  const { server, one, agree, restore } = await story();
  await one.dispatch(deleteMedicationOfflineMeds(medicationOn(one).nid));
  await user.syncFully(one);
  await restore();
  await user.syncFully(one);
  // Unlike the deletion of an entry, this one is not repeated: the copy from the backup wins on
  // both phones.
  expect((await agree()).medications).toHaveLength(1);
  server.close();
});

test('a medication that was deleted and added anew after the backup keeps its new dosage', async () => {
  const { server, one, agree, restore } = await story();
  await one.dispatch(deleteMedicationOfflineMeds(medicationOn(one).nid));
  // Synced between the two steps, so the server sees a deletion and then an addition, not one
  // edit.
  await user.syncFully(one);
  await user.addMedication(one, { strength: '1', dosage: [{ value: '7' }] });
  await user.syncFully(one);
  await restore();
  await user.syncFully(one);
  // The backup holds the same medication with its old dosage. One medication with dosage 7 means
  // that the two were matched and the newer dosage won.
  expect((await agree()).medications).toMatchObject([{ dosages: ['7'] }]);
  server.close();
});

test('what another phone writes after the restore takes nothing from this one', async () => {
  const { server, one, other, agree, restore } = await story();
  await changeDiary(one);
  const before = user.viewOf(one);
  await restore();
  user.addCondition(other, { fid: 79, value: 'Backache' });
  other.dispatch(addField('symptom', 'Since'));
  // This phone hasn't seen the first one's changes, and it syncs first. So the server already has
  // newer writing on it when those changes come back.
  await user.syncFully(other);
  // Runs before the first phone's next full sync, so the profile meets the older server on its
  // own. The weight of 65 must survive that.
  await one.dispatch(updateMyProfile());
  const { conditions, medications, values } = await agree();
  expect(medications).toEqual(before.medications);
  // The new condition is added in front, and the earlier ones stay as they were.
  expect(conditions).toEqual([{ value: 'Backache', diagnosed: null }, ...before.conditions]);
  // Sorted again, because the added value belongs somewhere in the middle of the list.
  expect(values).toEqual([...before.values, 'symptom: Since'].sort());
  expect(other.state.profile.content.weight).toBe(65);
  server.close();
});

test('an entry that was changed before the restore and since holds what either says', async () => {
  const { server, one, other, agree, restore } = await story();
  const change = async (phone: TestPhone, text: string, symptom: number) => {
    const entry = entryOn(phone, 'Kept');
    // Adds to the symptoms that the entry has on this phone, so each phone's version holds the
    // original one and its own.
    const fields = { ...entry.fields, symptom: [...(entry.fields.symptom ?? []), symptom] };
    user.writeEntry(phone, { note: `Kept\n\n${text}`, fields }, entry);
    await user.syncFully(phone);
  };
  await change(one, 'Lost', 1);
  await restore();
  // The other phone still has the entry as it was before 'Lost' was added, so neither version
  // contains the other.
  await change(other, 'Since', 2);
  const [entry] = (await agree()).entries.filter(({ note }) => note.includes('Kept'));
  // The shared beginning 'Kept' appears once, followed by both additions, and the symptoms are the
  // union of both versions.
  expect(entry).toMatchObject({
    note: 'Kept\n\nLost\n\nSince',
    values: ['symptom: Anxiety', 'symptom: Bleeding', 'symptom: Dull'],
  });
  server.close();
});

test('changes that were unsent when the server went back go up with those that it lost', async () => {
  const { server, one, other, agree, restore } = await story();
  await changeDiary(one);
  // These edits touch things that changeDiary has already changed and sent, so for each of them
  // the phone holds a lost version and a newer unsent one.
  await offline(one, async () => {
    user.writeEntry(one, { note: 'Changed again' }, entryOn(one, 'Changed'));
    one.dispatch(editField('symptom', idOf(one, 'symptom', 'Sharp'), 'Stabbing'));
    await editMedication(one, { med_notes: 'At night' });
    setWeight(one, '62');
  });
  // Noted with the unsent edits in it, so the agreement below must include them and not just the
  // lost changes.
  const before = user.viewOf(one);
  await restore();
  expect(await agree()).toEqual(before);
  expect(other.state.profile.content.weight).toBe(62);
  server.close();
});

test('what a run sent before it was cut short is sent again', async () => {
  const { server, one, agree, restore } = await story();
  user.writeRecord(one, { note: 'New' });
  const isSent = () => one.network.calls.some(({ name }) => name === 'syncCreateRecordsPost');
  // Loses a fetch of records once a creation is among the calls, which cuts the run short after it
  // has sent something.
  one.network.loseRequest(({ name }) => name === 'syncGetAllRecordsPost' && isSent());
  await expect(one.dispatch(sync())).rejects.toBeDefined();
  // The phone already takes the entry as sent, so the unsent flag alone can't bring it back after
  // the restore.
  expect(entryOn(one, 'New')).toMatchObject({ flag_updated: false });
  await restore();
  // Restarted before it syncs again, so what it needs for sending the entry anew must outlast the
  // restart.
  await one.restart();
  // The three entries of the diary and the new one.
  expect((await agree()).entries).toHaveLength(4);
  server.close();
});

test('what a restored server got back is sent again when it goes back a second time before the run has ended', async () => {
  const { server, one, agree, restore } = await story();
  await changeDiary(one);
  const before = await agree();
  await restore();
  const isSent = () => one.network.calls.some(({ name }) => name === 'syncCreateRecordsPost');
  one.network.loseRequest(({ name }) => name === 'syncGetAllRecordsPost' && isSent());
  // This run is interrupted while it is giving the data back, and the server then loses that data
  // again.
  await expect(one.dispatch(sync())).rejects.toBeDefined();
  await restore();
  await user.syncFully(one);
  // Checked before the phones agree, because the first phone must be right without help from the
  // other.
  expect(user.viewOf(one)).toEqual(before);
  expect(await agree()).toEqual(before);
  server.close();
});

test('a repair that gets no answer leaves nothing unsent once a sync has succeeded', async () => {
  const { one } = await twoPhones();
  user.writeRecord(one, { note: 'Sent' });
  await user.syncFully(one);
  user.writeEntry(one, { note: 'Changed' }, entryOn(one, 'Sent'));
  // The refusal of the update is what sets off the repair during the next sync.
  one.network.refuse('syncUpdateRecordsPost', 204);
  // This body is the request for everything, with which the repair starts. Losing it leaves the
  // repair without an answer.
  one.network.loseRequest(({ body }) => body === '{"last_updated":0}');
  await expect(one.dispatch(sync())).rejects.toBeDefined();
  // The edit hasn't reached the server, so the failed run must still count as having left
  // something unsent.
  expect(hasUnsentData(one.state)).toBe(true);
  await user.syncFully(one);
  // A later success has to clear whatever the broken-off repair left behind, not only send the
  // edit.
  expect(hasUnsentData(one.state)).toBe(false);
});
