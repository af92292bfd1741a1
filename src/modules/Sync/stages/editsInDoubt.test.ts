/*
 * Lets edits of values, medications and conditions fail on their way to the server, then checks
 * what a later sync makes of them. Two demands are weighed against each other: an edit must be
 * repeated until it arrives, yet repeating it must not undo what another phone did in the
 * meantime. The story helper sets up the shared data, failToSend breaks a sync on phone one and
 * restarts it, and changeAndSync gives the other phone its say.
 */
import { sync } from '@/core/server/sync';
import { deleteField, editField } from '@/modules/Fields/actions';
import type { Medication } from '@/modules/Meds/model';
import {
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
} from '@/modules/MedsEditor/actions';
import * as user from '@/testing/server/diaryUser';
import type { Calls } from '@/testing/server/Network';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  conditionOn,
  medicationOn,
  offline,
  stopTheClock,
  syncAround,
  twoPhones,
} from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

/**
 * Fits the edit calls of all three kinds of item, as their names share this prefix.
 */
const anEdit: Calls = ({ name }) => Boolean(name?.startsWith('syncEdit'));
const valueOn = (phone: TestPhone, place = 0) => user.ownValues(phone, 'symptom')[place]!;
const rename = (phone: TestPhone, name: string, place = 0) =>
  phone.dispatch(editField('symptom', valueOn(phone, place).id, name));
const edit = (phone: TestPhone, changes: Partial<Medication>, place = 0) =>
  phone.dispatch(editMedicationOfflineMeds({ ...medicationOn(phone, place), ...changes }));

/** Two values, a condition, and two medications for it. */
async function story() {
  const phones = await twoPhones();
  const { one, agree } = phones;
  // The condition comes first because both medications name its id 78 as their purpose. Values and
  // strengths are both '1' and '2', so one helper argument can serve for either.
  user.addCondition(one, { fid: 78, value: 'Migraine' });
  for (const name of ['1', '2']) {
    one.dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'symptom', fieldName: name } });
    await user.addMedication(one, { strength: name, purpose: [78] });
  }
  await agree();
  async function failToSend(fault: 'loseAnswer' | 'loseRequest', change: () => unknown, calls = anEdit) {
    await offline(one, change);
    // With 'loseAnswer' the server has made the change, with 'loseRequest' it has not. The phone
    // sees the same failure in both cases.
    one.network[fault](calls);
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    // These notes are for the phone's own use and must not travel in a request.
    expect(one.network.calls.map(({ body }) => body).join()).not.toMatch(/sent_over|renamed_from/);
    // What the phone noted about the failed edit has to survive the restart to be of use in the
    // next sync.
    await one.restart();
  }
  return { ...phones, failToSend };
}

async function changeAndSync(phone: TestPhone, change: () => unknown) {
  // Fetches first, so that the change is made on top of what the server holds and counts as the
  // later one.
  await user.syncFully(phone);
  await offline(phone, change);
  await user.syncFully(phone);
}

describe.each<{
  kind: string;
  set: (phone: TestPhone, to: string) => unknown;
  remove: (phone: TestPhone) => unknown;
  shown: (phone: TestPhone) => unknown[];
}>([
  {
    kind: 'value',
    set: rename,
    remove: (phone) => phone.dispatch(deleteField('symptom', valueOn(phone).id)),
    shown: (phone) => user.ownValues(phone, 'symptom').map(({ name }) => name),
  },
  {
    kind: 'medication',
    set: (phone, strength) => edit(phone, { strength }),
    remove: (phone) => phone.dispatch(deleteMedicationOfflineMeds(medicationOn(phone).nid)),
    shown: (phone) => phone.state.profile.content.medications!.map(({ strength }) => strength),
  },
  {
    kind: 'condition',
    // The day is all that varies: '10' becomes '10-Jan-2020', and shown cuts it back to '10', so
    // the tests can treat the three kinds alike.
    set: (phone, day) => user.editCondition(phone, conditionOn(phone), { diagnosed: `${day}-Jan-2020` }),
    remove: (phone) => phone.dispatch(deletePainConditionOfflineMeds(78)),
    shown: (phone) => user.viewOf(phone).conditions.map(({ diagnosed }) => diagnosed?.slice(0, 2)),
  },
])('the edit of a $kind', ({ set, remove, shown }) => {
  test.each([
    ['change', (phone: TestPhone) => set(phone, '20')],
    ['deletion', remove],
  ])('that lost its answer doesn’t undo a later %s on another phone', async (_case, change) => {
    const { one, other, agree, failToSend } = await story();
    await failToSend('loseAnswer', () => set(one, '10'));
    await changeAndSync(other, () => change(other));
    // Taken before phone one syncs again. Its edit to 10 did arrive, then the other phone set 20
    // or deleted the item, so sending 10 once more would show up as a difference from this view.
    const later = user.viewOf(other);
    expect(await agree()).toEqual(later);
  });

  test.each(['loseAnswer', 'loseRequest'] as const)('is sent until it arrives, after %s', async (fault) => {
    const { one, agree, failToSend } = await story();
    await failToSend(fault, () => set(one, '10'));
    // After a lost answer the server already holds the 10 from this same phone. That must not pass
    // for another phone's change, or the 30 would be dropped.
    await failToSend('loseRequest', () => set(one, '30'));
    await agree();
    expect(shown(one)[0]).toBe('30');
  });
});

test('an unsent record follows its value and its medication to the names that win', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseAnswer', () => edit(one, { strength: '10' }));
  // Names the call for values, so that the medication's edit, should it go out again in this sync,
  // is not the one that fails.
  await failToSend('loseAnswer', () => rename(one, '10'), 'syncEditSectionFieldsPost');
  // The record is written while this phone still says 10 for both. It refers to them by id, so it
  // has to show 20 once the other phone's names have won.
  await offline(one, () =>
    user.writeRecord(one, {
      fields: { symptom: [valueOn(one).id] },
      medications: { [medicationOn(one).nid]: { typeOfMedication: 'alleviating' as const } },
    }),
  );
  await changeAndSync(other, () => Promise.all([rename(other, '20'), edit(other, { strength: '20' })]));
  expect((await agree()).entries).toMatchObject([
    { values: ['symptom: 20'], medications: ['alleviating: Ibuprofen 20 tablets'] },
  ]);
});

test.each([1, 2, 3, 4])('swapped names stay swapped when call %i loses its answer', async (lost) => {
  const { one, agree, failToSend } = await story();
  async function swap() {
    // The spare name '3' keeps the two apart at every step: 1 and 2 become 3 and 2, then 3 and 1,
    // then 2 and 1. The result is '22' and '11', name and strength joined.
    for (const [name, place] of [
      ['3', 0],
      ['1', 1],
      ['2', 0],
    ] as const) {
      await rename(one, name, place);
      await edit(one, { strength: name }, place);
    }
  }
  let calls = 0;
  await failToSend(
    'loseAnswer',
    swap,
    (call) => Boolean(call.name?.startsWith('syncEdit')) && ++calls === lost,
  );
  await agree();
  expect([0, 1].map((place) => valueOn(one, place).name + medicationOn(one, place).strength)).toEqual([
    '22',
    '11',
  ]);
});

test('an edit that never arrived outlives the deletion of its medication’s purpose', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseRequest', () => edit(one, { med_notes: 'With food' }));
  // The deletion changes the medication's purposes on the server, but that is no rival edit of the
  // medication itself, so the unsent note must still be delivered.
  await changeAndSync(other, () =>
    Promise.all([other.dispatch(deletePainConditionOfflineMeds(78)), rename(other, '20')]),
  );
  expect((await agree()).medications[0]).toMatchObject({ notes: 'With food', purposes: [] });
});

test('a medication isn’t sent again because its purpose was deleted while it was being added', async () => {
  const { one, other, agree } = await story();
  await user.addMedication(one, { strength: '3', purpose: [78] });
  await syncAround(one, 'syncAddMedicationPost', async () => {
    // The other phone can already edit the third medication, so the server has it by now. Sending
    // it again merely because its purpose went would overwrite the new note.
    await changeAndSync(other, () => edit(other, { med_notes: 'With food' }, 2));
    await one.dispatch(deletePainConditionOfflineMeds(78));
  });
  expect((await agree()).medications[2]).toMatchObject({ notes: 'With food', purposes: [] });
});

test('a date that is cleared while the server’s copies are fetched stays cleared', async () => {
  const { one, agree } = await story();
  await offline(one, () => {
    user.addCondition(one, { fid: 79, value: 'Back Pain', diagnosed: '01-Jan-2020' });
    return edit(one, { med_notes: 'With food' });
  });
  // The copies being fetched still carry the date of the second condition, so merging them must
  // not restore it. The first never had one.
  await syncAround(one, 'syncGetRecordPost', () =>
    user.editCondition(one, conditionOn(one, 1), { diagnosed: null }),
  );
  expect((await agree()).conditions).toMatchObject([{ diagnosed: null }, { diagnosed: null }]);
});

test('a medication makes room for the one that takes its name, whatever another phone has done to it', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseRequest', () =>
    edit(one, { strength: '3' }).then(() => edit(one, { strength: '1' }, 1)),
  );
  // On the server the first medication is still called 1. If its move to 3 were dropped because of
  // this note, the second would take the same name, and the two could end up as one.
  await changeAndSync(other, () => edit(other, { med_notes: 'With food' }));
  expect((await agree()).medications).toHaveLength(2);
});
