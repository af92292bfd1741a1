/*
 * Runs the sync of medications and pain conditions from end to end, with phones that share one
 * account on a test server. A test takes one or two phones, mostly with the common story already
 * synced, changes something through the app's own actions, and compares what agree returns or what
 * a phone holds afterwards. Edits stay on the phone until a run sends them, so several can pile up
 * before one sync. Where timing matters, a request is refused, lost or held, or a change is made
 * while a call is under way. The expected values show whether two states were joined, replaced or
 * kept apart.
 */
import { sync } from '@/core/server/sync';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import {
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
  toggleShowPainConditionOfflineMeds,
} from '@/modules/MedsEditor/actions';
import { updateMyProfile } from '@/modules/Profile/serverActions';
import * as user from '@/testing/server/diaryUser';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  conditionOn,
  medicationOn,
  stopTheClock,
  syncAround,
  twoPhones,
  uploadsOf,
} from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

const daily = (value: string) => ({ dosage: [{ value, frequency_info: { frequency: 'daily' } }] }) as const;
/**
 * The action takes a whole medication, so the changes are laid over what the phone holds at the
 * moment of the call. An edit made during a sync therefore starts from the state of that moment.
 */
const edit = (phone: TestPhone, changes: Partial<Medication>, place = 0) =>
  phone.dispatch(editMedicationOfflineMeds({ ...medicationOn(phone, place), ...changes }));
/**
 * The record names the medication by the nid that the phone has for it now. For one that isn't on
 * the server yet this is an offline id, which the sync has to follow up in the record.
 */
const take = (phone: TestPhone, note: string, place = 0) =>
  user.writeRecord(phone, {
    note,
    medications: { [medicationOn(phone, place).nid]: { typeOfMedication: 'alleviating' as const } },
  });

/** A condition, a medication for it, and a record that names the medication. */
async function story() {
  const phones = await twoPhones();
  user.addCondition(phones.one, { fid: 78, value: 'Migraine', diagnosed: '01-Jan-2020' });
  // The purpose names the condition by its fid, 78. Tests that delete or replace 78 look at what
  // becomes of this link.
  await user.addMedication(phones.one, { ...daily('2'), purpose: [78], med_notes: 'With food' });
  take(phones.one, 'Taken');
  // Without this sync the changes that the tests make next would be part of a first upload, and
  // not edits or deletions of something the server has.
  await phones.agree();
  return phones;
}

test('an ordinary edit replaces what the server has, also when the fetch holds the profile', async () => {
  const { one, other, agree } = await story();
  // Changes the profile on the server, so that the next run of the first phone meets a newer
  // profile while its own edits are still unsent.
  user.addCondition(other, { value: 'Old knee' });
  await user.syncFully(other);
  // An empty list and null are values to send, not gaps to fill from the server. The dose goes
  // from 2 to 1 and must not end as both, as it does when two phones enter the same medication.
  await edit(one, { ...daily('1'), purpose: [], med_notes: null });
  user.editCondition(one, conditionOn(one), { diagnosed: null });
  expect(await agree()).toMatchObject({
    medications: [{ dosages: ['1'], purposes: [], notes: null }],
    conditions: [{ value: 'Migraine', diagnosed: null }, {}],
  });
});

test('choices that only a newer app knows reach every phone, and outlast an edit there', async () => {
  const { account, one, other, agree } = await twoPhones();
  const dosage = [{ value: '1', frequency_info: { frequency: 'yearly', season: 'spring' } }];
  const choices = { take_as_value: 'before sport', dosage };
  await user.addMedication(other, choices);
  await agree();
  // This phone changes only the note. If it sent the medication as far as it understands it, the
  // season and the unknown choice would be lost for the other phone too.
  await edit(one, { med_notes: 'With food' });
  await agree();
  expect(medicationOn(other)).toMatchObject({ ...choices, med_notes: 'With food' });
  // Asks the server as well, since a phone could still show choices that the server has lost.
  expect(await account.call('syncGetRecordPost', { type: 'user_profile_record' })).toMatchObject({
    content: { medications: [{ ...choices, med_notes: 'With food' }] },
  });
});

test('what only a newer app can read stays as a phone had it, and is sent nothing until it can be read', async () => {
  const { server, account, one, agree } = await story();
  const before = user.viewOf(one);
  // Writes into the table directly, past the server's calls. The json(?) makes SQLite store the
  // value as JSON; as a bare parameter, an object would end up as a string.
  const setOnServer = (path: string, value: unknown) =>
    server.db.run(
      "UPDATE documents SET content = json_set(content, ?, json(?)) WHERE kind = 'profile'",
      `$.${path}`,
      JSON.stringify(value),
    );
  // An object where the app expects text makes both items unreadable for it.
  const odd = { from: 1, to: 2 };
  setOnServer('medications[0].strength', odd);
  setOnServer('conditions[0].value', odd);
  const stored = () => server.db.all("SELECT content FROM documents WHERE kind = 'profile'");
  await account.call('syncUpdateRecordPost', { record_type: 'user_profile_record', content: {} });
  // Taken after the empty update, so that whatever that call itself does to the document belongs
  // to the starting point.
  const untouched = stored();
  await user.syncFully(one);
  expect(user.viewOf(one)).toEqual(before);

  // Both edits stay on the phone: leaveUnreadable finds the nid and the fid among the unreadable
  // ones and marks the items as tried, so no phase of the run picks them up.
  await edit(one, { med_notes: 'After food' });
  user.editCondition(one, conditionOn(one), { diagnosed: '02-Jan-2020' });
  await user.syncFully(one);
  await one.dispatch(updateMyProfile());
  expect(uploadsOf(one)).toEqual([]);
  expect(stored()).toEqual(untouched);

  // Once the values are text again, the edits that waited go up without being entered anew.
  setOnServer('medications[0].strength', '200');
  setOnServer('conditions[0].value', 'Migraine');
  expect(await agree()).toMatchObject({
    medications: [{ name: 'Ibuprofen 200 tablets', notes: 'After food' }],
    conditions: [{ diagnosed: '02-Jan-2020' }],
  });
});

test('what was entered on both phones becomes one, and records and purposes follow', async () => {
  const { account, one, other, agree } = await twoPhones();
  const colour = { colour: 'red' };
  user.addCondition(one, { value: 'Old knee', diagnosed: '01-Jan-2020' });
  await user.addMedication(one, { ...daily('2'), ...colour, med_notes: 'With food' });
  await user.syncFully(one);
  const [condition] = one.state.profile.content.condition!;
  // Sent past the phone, as a newer app would do it, so the phone's own state has no colour from
  // this.
  await account.call('syncEditConditionPost', { condition: { ...condition!, ...colour } });
  // The second phone enters the same things before its sync, so they have to be matched by
  // content. The doses 2 and 1 are joined to both, the date and the note come from the first
  // phone, the purpose from the second, and the record must move to the common medication.
  user.addCondition(other, { value: 'Old knee' });
  await user.addMedication(other, { ...daily('1'), purpose: [conditionOn(other).fid] });
  take(other, 'Taken');
  expect(await agree()).toMatchObject({
    conditions: [{ diagnosed: '01-Jan-2020' }],
    medications: [{ dosages: ['1', '2'], notes: 'With food', purposes: ['Old knee'] }],
    entries: [{ medications: ['alleviating: Ibuprofen 200 tablets'] }],
  });
  // The second phone doesn't know it.
  expect([medicationOn(other), conditionOn(other)]).toMatchObject([colour, colour]);
  // Without a fid this is a replacement by a condition with a new name. The colour has to move to
  // it, although this app knows nothing of that field.
  user.editCondition(other, conditionOn(other), { value: 'Left knee', fid: null });
  await agree();
  expect(conditionOn(one)).toMatchObject({ value: 'Left knee', ...colour });
});

test.each<[string, (phone: TestPhone) => unknown, object[]]>([
  ['edited', (phone) => edit(phone, { strength: '400' }), [{ name: 'Ibuprofen 400 tablets' }]],
  ['deleted', (phone) => phone.dispatch(deleteMedicationOfflineMeds(medicationOn(phone).nid)), []],
  [
    'edited, and loaded with the profile,',
    (phone) => edit(phone, { strength: '400' }).then(() => phone.dispatch(updateMyProfile())),
    [{ name: 'Ibuprofen 400 tablets' }],
  ],
])('a medication that is %s while it is being added stays so', async (_case, change, medications) => {
  const { one, agree } = await twoPhones();
  await user.addMedication(one);
  // The change falls into the time of the call that adds the medication. Its answer describes the
  // state before: taking it over would bring back strength 200, or a medication that the user has
  // just deleted.
  await syncAround(one, 'syncAddMedicationPost', () => change(one));
  expect((await agree()).medications).toMatchObject(medications);
});

test('a profile that is loaded while a medication is being added shows it once', async () => {
  const { one, agree } = await twoPhones();
  await user.addMedication(one);
  await syncAround(one, 'syncAddMedicationPost', async () => {
    await one.dispatch(updateMyProfile());
    // The loaded profile may already hold the medication under the server's id while the phone
    // still has it under its offline id. They must count as one.
    expect(user.viewOf(one).medications).toHaveLength(1);
    await edit(one, { med_notes: 'With food' });
  });
  expect((await agree()).medications).toMatchObject([{ notes: 'With food' }]);
});

test('a loaded profile leaves what is unsent alone, and so does the close of a run', async () => {
  const { one, agree } = await story();
  await one.dispatch(sync());
  await one.dispatch(deletePainConditionOfflineMeds(78));
  await one.dispatch(deleteMedicationOfflineMeds(medicationOn(one).nid));
  await user.addMedication(one, { strength: '400' });
  const unsent = user.viewOf(one);
  // Moves the clock on by two seconds while the changes are still unsent, so that a timer the
  // finished run has set within that time fires now and would show if it touched them.
  jest.advanceTimersByTime(2000);
  await one.dispatch(updateMyProfile());
  // The server still has the deleted condition and medication and knows nothing of the one with
  // strength 400, so a plain takeover of the loaded profile would undo all three changes.
  expect(user.viewOf(one)).toEqual(unsent);
  expect(await agree()).toMatchObject({ conditions: [], medications: unsent.medications });
});

test.each([
  ['one of the catalog', 79],
  ['one that the user named', null],
])('a condition that is replaced by %s hands its medications on', async (_case, fid) => {
  const { one, agree } = await story();
  // Only the condition is edited. The medication still names 78, and the sync has to turn that
  // into the fid of the new condition.
  user.editCondition(one, conditionOn(one), { fid, value: 'Back Pain' });
  expect(await agree()).toMatchObject({
    conditions: [{ value: 'Back Pain' }],
    medications: [{ purposes: ['Back Pain'] }],
  });
});

test('a condition that is replaced and chosen again, with a lost call between, keeps its medications', async () => {
  const { one, agree } = await story();
  user.editCondition(one, conditionOn(one), { fid: null, value: 'Old knee' });
  // The run breaks off before the server has got the replacement, so the way back to 78 starts
  // from a half-finished change.
  one.network.loseRequest('syncAddConditionPost');
  await expect(user.syncFully(one)).rejects.toBeDefined();
  user.editCondition(one, conditionOn(one), { fid: 78, value: 'Migraine' });
  expect((await agree()).medications).toMatchObject([{ purposes: ['Migraine'] }]);
});

test('what is deleted and entered again is added anew', async () => {
  const { one, agree } = await story();
  await one.dispatch(deletePainConditionOfflineMeds(78));
  await one.dispatch(deleteMedicationOfflineMeds(medicationOn(one).nid));
  user.addCondition(one, { fid: 78, value: 'Migraine' });
  // Looks like the deleted medication but is a new one: it must not be joined with it. Hence only
  // dose 1, no purpose, and an old record that no longer names a medication.
  await user.addMedication(one, daily('1'));
  expect(await agree()).toMatchObject({
    conditions: [{ diagnosed: null }],
    medications: [{ dosages: ['1'], purposes: [] }],
    entries: [{ medications: [] }],
  });
});

test('two medications that swap their strengths stay two, each in its own records', async () => {
  const { one, agree } = await story();
  await user.addMedication(one, { strength: '400' });
  take(one, 'The other', 1);
  await agree();
  // The detour over 600 keeps the two from having the same strength on the phone at any moment.
  // The sync sees only the result: 200 became 400, and 400 became 200.
  await edit(one, { strength: '600' }, 0);
  await edit(one, { strength: '200' }, 1);
  await edit(one, { strength: '400' }, 0);
  // Each record follows its medication by id. Matching by name would leave the strengths in the
  // records as they were.
  expect((await agree()).entries.map(({ medications }) => medications)).toEqual([
    ['alleviating: Ibuprofen 400 tablets'],
    ['alleviating: Ibuprofen 200 tablets'],
  ]);
});

// After 212 the medication is added again with the new dose; after 223 it is deleted.
test.each<[number, string[], object[]]>([
  [212, ['syncEditMedicationPost', 'syncAddMedicationPost'], [{ dosages: ['1'] }]],
  [223, ['syncEditMedicationPost', 'syncDeleteMedicationPost'], []],
])('an edit that is refused with %i is followed up', async (code, uploads, medications) => {
  const { one, agree } = await story();
  await edit(one, daily('1'));
  one.network.refuse('syncEditMedicationPost', code);
  await user.syncFully(one);
  // The exact list also proves that the refused edit isn't repeated within the run.
  expect(uploadsOf(one)).toEqual(uploads);
  expect((await agree()).medications).toMatchObject(medications);
});

test('a refused medication waits for the next run, and keeps its offline id to itself', async () => {
  const { one, agree } = await twoPhones();
  await user.addMedication(one);
  take(one, 'Taken');
  one.network.refuse('syncAddMedicationPost', 212);
  await user.syncFully(one);
  // The record written above still names the medication by its offline id, so that id must stay
  // taken until the server has given another.
  expect([medicationOn(one).flag_created, one.state.meds.offline_nid]).toEqual([true, -2]);
  expect((await agree()).entries[0]?.medications).toHaveLength(1);
});

test.each<[string, (phone: TestPhone) => unknown, string[][]]>([
  [
    'deleted',
    (phone) => phone.dispatch(deleteMedicationOfflineMeds(medicationOn(phone).nid)),
    [['capsules']],
  ],
  ['given another dosage', (phone) => edit(phone, daily('1')), [['tablets', 'capsules']]],
  ['given another strength', (phone) => edit(phone, { strength: '400' }), [['capsules'], ['tablets']]],
])(
  'of two forms that share a list item, one that is %s leaves the other there',
  async (_case, change, forms) => {
    const { one, agree } = await story();
    await user.addMedication(one, { dosage_units: 'capsules' });
    await agree();
    // Gives one array of units for each list item with a medication: [['tablets', 'capsules']] is
    // one item for both forms, [['capsules'], ['tablets']] are two.
    const offered = () =>
      user
        .liveValues(one, 'aggravating_factor')
        .flatMap(({ medication }) => (medication ? [medication.map(({ units }) => units)] : []));
    await change(one);
    // Checked before and after the sync, since the change on the phone and the merge with the
    // server's state must come to the same list.
    expect(offered()).toEqual(forms);
    await agree();
    expect(offered()).toEqual(forms);
  },
);

test('a slow load of the profile doesn’t bring back what a sync has changed meanwhile', async () => {
  const { one } = await story();
  // Holds back the answer, not the request: it was made before the edit and still says dose 2.
  const held = one.network.hold('syncGetRecordPost', 'answer');
  const load = one.dispatch(updateMyProfile());
  await held.reached;
  await edit(one, daily('1'));
  // The edit reaches the server, but the run then fails to fetch the records. The phone has to
  // know by itself that the held answer is out of date.
  const run = syncAround(one, 'syncEditMedicationPost', () =>
    one.network.loseRequest('syncGetAllRecordsPost'),
  );
  await expect(run).rejects.toBeDefined();
  held.release();
  await load;
  expect(user.viewOf(one).medications).toMatchObject([{ dosages: ['1'] }]);
});

test('a condition doesn’t inherit the medications of one that was deleted long ago', async () => {
  const { one, agree } = await story();
  await one.dispatch(deletePainConditionOfflineMeds(78));
  // This sync finishes the deletion. Without it, 78 would be deleted and entered again in one go,
  // and the replacement by 79 could still be linked to the old purpose.
  await agree();
  user.addCondition(one, { fid: 78, value: 'Migraine' });
  user.editCondition(one, conditionOn(one), { fid: 79, value: 'Back Pain' });
  expect((await agree()).medications).toMatchObject([{ purposes: [] }]);
});

describe('a phone that was left open sends only what its user changes', () => {
  // The action toggles, and the story's condition starts as shown, so one call takes isShow from 1
  // to 0.
  const hide = (phone: TestPhone) => phone.dispatch(toggleShowPainConditionOfflineMeds(78));
  const date = (phone: TestPhone, changes: Partial<PainCondition>) =>
    user.editCondition(phone, conditionOn(phone), changes);

  // The first change is made on the other phone and synced, the second on the phone that hasn't
  // heard of it. The result must hold both, so the second phone may send only the fields its user
  // touched.
  test.each<[string, (phone: TestPhone) => unknown, (phone: TestPhone) => unknown, object]>([
    [
      'a dose and a note',
      (phone) => edit(phone, { strength: '400', ...daily('3') }),
      (phone) => edit(phone, { med_notes: 'At night' }),
      { strength: '400', ...daily('3'), med_notes: 'At night' },
    ],
    [
      'two of its dates and a note',
      (phone) => edit(phone, { start_date: '01-Jan-2020', end_date: '01-Mar-2020' }),
      (phone) => edit(phone, { med_notes: null }),
      { start_date: '01-Jan-2020', end_date: '01-Mar-2020', med_notes: null },
    ],
    [
      'a purpose and a dose',
      (phone) => edit(phone, { purpose: [] }),
      (phone) => edit(phone, daily('3')),
      { purpose: [], ...daily('3') },
    ],
    [
      'a date and another one',
      (phone) => date(phone, { first_symptom: '01-Jan-2019' }),
      (phone) => date(phone, { diagnosed: null }),
      { first_symptom: '01-Jan-2019', diagnosed: null, isShow: 1 },
    ],
    ['hiding and a date', hide, (phone) => date(phone, { diagnosed: null }), { diagnosed: null, isShow: 0 }],
    [
      'a date and hiding',
      (phone) => date(phone, { diagnosed: '02-Feb-2020' }),
      hide,
      { diagnosed: '02-Feb-2020', isShow: 0 },
    ],
  ])('%s, also when the first request is lost', async (_case, there, here, expected) => {
    const { one, other, agree } = await story();
    await there(other);
    await user.syncFully(other);
    await here(one);
    one.network.loseRequest(({ name }) => Boolean(name?.startsWith('syncEdit')));
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    // What the user changed must survive the restart field by field. If only the whole item were
    // kept, the repeated edit would overwrite the other phone's change.
    await one.restart();
    await agree();
    // Condition and medication are spread into one object, so that a row can expect fields of
    // either.
    for (const phone of [one, other])
      expect({ ...conditionOn(phone), ...medicationOn(phone) }).toMatchObject(expected);
  });
});

test('an edit that an older app left unsent goes up as it is', async () => {
  const { one, agree } = await story();
  // Holds the whole medication and the flag, but nothing about which fields were changed, so all
  // of it has to count as the user's wish.
  const payload = { ...medicationOn(one), ...daily('3'), med_notes: null, flag_updated: true };
  one.dispatch({ type: 'EDIT_OFFLINE_MEDICATION_IN_PROFILE', payload });
  expect((await agree()).medications).toMatchObject([{ dosages: ['3'], notes: null }]);
});
