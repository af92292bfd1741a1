/*
 * Puts syncs through lost answers, refusals, unreadable data, restarts and crashes, and checks
 * that the diaries still come out whole. Most tests take two phones in step on one test server,
 * disturb the network, the server's data or the stored texts, sync again and compare what the
 * phones show. `withChangesOfEveryKind` prepares the widest case for the two tests that repeat a
 * mishap at many points. They compare against the outcome of an undisturbed sync, so their setup
 * must come out the same on each call.
 */
import { crashReporter } from '@/core/reporting/crashReporter';
import { sync } from '@/core/server/sync';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { differentAccount, loginAndSync } from '@/modules/Auth/login';
import { logout } from '@/modules/Auth/logout';
import { addField, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import { FIELDS } from '@/modules/Fields/model';
import { wizardViewed } from '@/modules/Intro/actions';
import * as wizard from '@/modules/IntroState/actions';
import { editMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { deleteRecord } from '@/modules/Records/actions';
import { withoutDoubles } from '@/modules/Records/storedShape';
import { Alert } from '@/shared/components';
import { exampleDiary } from '@/testing/exampleDiary';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import * as story from '@/testing/server/twoPhones';

const { entryOn, idOf, offline, settle, twoPhones } = story;

beforeEach(story.stopTheClock);
// Several tests count the calls of a spy, so none may be left over from the test before.
afterEach(() => jest.restoreAllMocks());

const notesOn = (phone: TestPhone) => user.viewOf(phone).entries.map(({ note }) => note);

describe('a change that is made during a run', () => {
  test.each<[string, (phone: TestPhone) => unknown, string]>([
    ['an entry', (phone) => user.writeRecord(phone, { note: 'Late' }), 'syncCreateRecordsPost'],
    ['a hidden value', (phone) => phone.dispatch(changeShow('location', 1, false)), 'syncUpdateRecordPost'],
  ])('is sent once: %s', async (_name, change, upload) => {
    const { one } = await twoPhones();
    // The change and a second sync both arrive while the run is at its fetch. Either run could
    // take the change for its own, so the exact list of uploads below shows that it was sent a
    // single time.
    await story.syncAround(one, 'syncGetAllRecordsPost', () => {
      change(one);
      void one.dispatch(sync());
    });
    await settle(2000);
    expect(story.uploadsOf(one)).toEqual([upload]);
  });

  test('does not repeat one that the server refuses', async () => {
    const { one } = await twoPhones();
    user.addCondition(one, { value: 'Old knee' });
    one.network.refuse('syncAddConditionPost', 215, 99);
    // Two syncs are asked for at once, and the pauses below leave time for a repeat. The refusal
    // is set up to outlast them, so a second upload would show that the phone keeps trying.
    await Promise.all([one.dispatch(sync()), one.dispatch(sync())]);
    for (let run = 0; run < 4; run += 1) await settle(2000);
    expect(story.uploadsOf(one)).toHaveLength(1);
  });
});

describe('an entry that is deleted after its creation lost its answer', () => {
  async function setUp() {
    const stage = await twoPhones();
    const { one } = stage;
    user.writeRecord(one, { note: 'Regretted' });
    // The server has created the entry, but the phone doesn't learn its id. The deletion that
    // follows therefore concerns an entry that looks unsent here.
    one.network.loseAnswer('syncCreateRecordsPost');
    await Promise.allSettled([one.dispatch(sync())]);
    await offline(one, () => one.dispatch(deleteRecord(entryOn(one, 'Regretted'))));
    return stage;
  }

  test('is deleted on the server before a logout', async () => {
    const { one, other } = await setUp();
    // What the phone knows about the doubtful creation has to come back from storage, not from
    // memory.
    await one.restart();
    await one.dispatch(logout());
    await settle(2000);
    await user.syncFully(other);
    expect([one.state.auth.user, notesOn(other)]).toEqual([null, []]);
  });

  test('is deleted there even when the first try, one entry at a time, fails', async () => {
    const { one, agree } = await setUp();
    // After failed syncs the phone sends one entry at a time. Four refusals for four runs bring it
    // to that state, and the lost deletion then hits this way of sending.
    one.network.refuse('syncGetAllRecordsPost', 999, 4);
    for (let run = 0; run < 4; run += 1) await Promise.allSettled([one.dispatch(sync())]);
    one.network.loseRequest('syncDeleteRecordPost');
    await user.syncFully(one);
    expect((await agree()).entries).toEqual([]);
  });
});

test('a deleted entry that never left the phone holds up no logout', async () => {
  const { one, agree } = await twoPhones();
  user.writeRecord(one, { note: 'Sent' });
  // This sync includes a fetch after the creation, so no creation is in doubt any more. The second
  // entry is then known to be absent from the server, and its deletion leaves nothing to send.
  await agree();
  user.writeRecord(one, { note: 'Regretted' });
  await offline(one, () => one.dispatch(deleteRecord(entryOn(one, 'Regretted'))));
  expect(hasUnsentData(one.state)).toBe(false);
});

test('an entry that the app can’t read stops no other, in either direction', async () => {
  const { server, one, other } = await twoPhones();
  const notify = jest.spyOn(crashReporter, 'notify');
  ['Odd', 'There'].forEach((note) => user.writeRecord(other, { note }));
  await user.syncFully(other);
  const id = entryOn(other, 'Odd').idOnServer!;
  // The text in place of the severity makes this one entry unreadable on the server, while the
  // copy on `other` stays sound.
  server.db.run(
    "UPDATE entries SET content = json_set(content, '$.severity', 'secret') WHERE record_id = ?",
    id,
  );

  user.writeRecord(one, { note: 'Here' });
  // `one` has to pass over "Odd" and still take "There" and send "Here". `other` must keep its own
  // copy of "Odd" although the server's can no longer be read.
  for (const phone of [one, other]) await user.syncFully(phone);
  expect([notesOn(one), notesOn(other)]).toEqual([
    ['Here', 'There'],
    ['Here', 'Odd', 'There'],
  ]);
  expect(notify).toHaveBeenCalledWith(`Passed over 1 records: pain_record ${id} at "content.severity"`);
});

test('without readable lists no entry is merged, since it would lose its values', async () => {
  const { server, one, other } = await twoPhones();
  await other.dispatch(addField('symptom', 'Itch'));
  user.writeRecord(other, { fields: { symptom: [idOf(other, 'symptom', 'Itch')] } });
  await user.syncFully(other);
  // Taken before the spy replaces it, so that the mock can still ask the real server.
  const { fetch } = server;
  // Just the first answer is damaged. The sync has to fail as a whole, so that the next one
  // fetches the same entries again together with readable lists.
  jest.spyOn(server, 'fetch').mockImplementationOnce(async (...call) => {
    const text = await (await fetch.apply(server, call)).text();
    return new Response(text.replace('"value":"Itch"', '"value":null'));
  });
  await expect(one.dispatch(sync())).rejects.toMatchObject({ result_code: '-1' });
  await user.syncFully(one);
  expect(user.viewOf(one).entries).toMatchObject([{ values: ['symptom: Itch'] }]);
});

test('an outdated app asks for its update once until the user has answered', async () => {
  const { one } = await twoPhones();
  const alert = jest.spyOn(Alert, 'alert');
  const refusedSync = () => Promise.allSettled([one.dispatch(sync())]);
  one.network.refuse('syncGetAllRecordsPost', 156, 99);
  await refusedSync();
  await refusedSync();
  expect(alert).toHaveBeenCalledTimes(1);
  // Pressing the first button stands for the user's answer. Until then the second refusal adds no
  // alert; afterwards the third refusal may ask again.
  alert.mock.calls[0]?.[2]?.[0]?.onPress?.();
  await refusedSync();
  expect(alert).toHaveBeenCalledTimes(2);
});

test('months without an account reach a new one whole, and survive a restart', async () => {
  const server = new TestServer();
  const phone = await TestPhone.start(server);
  phone.dispatch(wizard.updateUnsyncPainCondition(79));
  phone.dispatch(wizard.addUnsyncPainCondition({ value: 'Old knee', new_created: true }));
  for (const { id } of phone.state.intro.medications) await phone.dispatch(wizard.updateUnsyncMedication(id));
  await phone.dispatch(wizardViewed());
  await user.addMedication(phone, { purpose: [story.conditionOn(phone).fid] });
  await user.addMedication(phone, { dosage_units: 'capsules' });
  // Quotes, angle brackets and non-Latin characters in the names would show any text that is
  // escaped or encoded wrongly on its way to the server and back.
  for (const type of FIELDS.filter((each) => each !== 'ineffective_factor'))
    await phone.dispatch(addField(type, `Own "${type}" <痛>`));
  phone.dispatch(changeShow('location', 1, false));
  for (const entry of exampleDiary({ size: 200, fields: phone.state.fields, end: phone.now() }))
    phone.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload: { ...entry, id: -1 }, now: entry.createDate });
  // Adds an entry per field type that holds its live values. Medications are left out because an
  // entry keeps them apart from its fields.
  for (const type of FIELDS)
    user.writeRecord(phone, {
      fields: { [type]: user.liveValues(phone, type).flatMap((item) => (item.isMedication ? [] : item.id)) },
    });
  const before = user.viewOf(phone);
  expect(before.medications).toHaveLength(7);

  const account = await server.createAccount();
  await phone.dispatch(loginAndSync(account.email, account.password));
  // This phone starts with nothing of the diary, so whatever it shows has come through the server.
  const newPhone = await TestPhone.start(server, account);
  await user.syncFully(newPhone);
  for (const each of [phone, newPhone]) {
    // After a restart the view is built from what was stored, so this also checks that the synced
    // diary reached the disk.
    await each.restart();
    // The two forms of the medication have become one item of the lists.
    expect(user.viewOf(each)).toEqual({ ...before, values: [...new Set(before.values)] });
    expect([each.reports, hasUnsentData(each.state)]).toEqual([[], false]);
  }
});

test('a diary whose log-in could not be read stays with its account', async () => {
  const { server, account, one, agree } = await twoPhones();
  const bob = await server.createAccount('bob@example.org');
  user.writeRecord(one, { note: 'Ann’s' });
  await one.flush();
  // A lone brace is not valid JSON, so the log-in can't be read at the next start, while the rest
  // of the diary is intact.
  one.disk.set('auth/user', '{');
  await one.crash();
  expect(one.state.auth.user).toBeNull();

  // The owner's id is stored apart from the log-in and survives its loss. By it the phone can
  // refuse Bob, whose account would otherwise receive Ann’s unsent entry.
  await expect(one.dispatch(loginAndSync(bob.email, bob.password))).rejects.toEqual(differentAccount());
  await one.dispatch(loginAndSync(account.email, account.password));
  expect((await agree()).entries).toMatchObject([{ note: 'Ann’s' }]);
});

test('an entry that was deleted while it was unreadable doesn’t return with its text', async () => {
  const { one, other, agree } = await twoPhones();
  user.writeRecord(one, { note: 'Deleted' });
  await agree();
  const copy = entryOn(one, 'Deleted');
  await other.dispatch(deleteRecord(entryOn(other, 'Deleted')));
  await user.syncFully(other);
  await agree();
  // Puts the old copy back into the list, as if it had become readable again. What the records
  // state remembers of the deletion must be enough to drop it.
  expect(withoutDoubles({ ...one.state.records, list: [copy] }).list).toEqual([]);
});

/** Two phones in step, and on one of them an unsent change of every kind. */
async function withChangesOfEveryKind() {
  const stage = await twoPhones();
  const { one, agree } = stage;
  user.addCondition(one, { value: 'Old knee' });
  await user.addMedication(one, { purpose: [-1] });
  for (const name of ['a', 'b']) await one.dispatch(addField('symptom', name));
  const symptom = ['a', 'b'].map((name) => idOf(one, 'symptom', name));
  // The entries are written before the first sync and refer to the new medication as -1, so the
  // sync has to carry that reference over.
  const medications = { '-1': { typeOfMedication: 'alleviating' } } as const;
  ['Kept', 'Edited', 'Deleted'].forEach((note) =>
    user.writeRecord(one, { note, fields: { symptom }, medications }),
  );
  await agree();
  await offline(one, async () => {
    user.editCondition(one, story.conditionOn(one), { fid: null, value: 'New knee' });
    await one.dispatch(editMedicationOfflineMeds({ ...story.medicationOn(one), strength: '400' }));
    await user.addMedication(one, { common_name: 'Naproxen' });
    // The order matters: "a" is deleted before "b" takes over its name. Entries hold names on the
    // server, so the sync must not confuse the old "a" with the renamed value in entries that hold
    // both.
    await one.dispatch(deleteField('symptom', symptom[0]!));
    await one.dispatch(editField('symptom', symptom[1]!, 'a'));
    await one.dispatch(addField('symptom', 'c'));
    one.dispatch(changeShow('location', 1, false));
    await one.dispatch(deleteRecord(entryOn(one, 'Deleted')));
    user.writeEntry(one, { note: 'Changed' }, entryOn(one, 'Edited'));
    // This entry uses a symptom and a medication that are themselves unsent, so both have to reach
    // the server before it does.
    user.writeRecord(one, {
      note: 'New',
      fields: { symptom: [idOf(one, 'symptom', 'c')] },
      medications: { [story.medicationOn(one, 1).nid]: { typeOfMedication: 'aggravating' as const } },
    });
  });
  // Failures would make the next run send one entry at a time.
  one.dispatch({ type: 'SYNC_SUCCESS', payload: one.state.sync.last_updated });
  // Puts the changes on disk before any run starts; a crash at an early call would otherwise lose
  // them and not just the run.
  await one.flush();
  return stage;
}

test.each(['restart', 'crash'] as const)(
  'a %s at any call of a run changes nothing of its outcome',
  async (end) => {
    const undisturbed = await withChangesOfEveryKind();
    await user.syncFully(undisturbed.one);
    // Counted before `agree` can add calls of its own, so the loop below covers the calls up to
    // the end of the undisturbed sync.
    const calls = undisturbed.one.network.calls.length;
    const expected = await undisturbed.agree();
    // Guards the loop: with too few calls it would pass while testing next to nothing.
    expect(calls).toBeGreaterThan(12);

    for (let last = 1; last <= calls; last += 1) {
      // The hook before each test ran once, but this loop builds new phones in each round, so the
      // clock has to be stopped again.
      story.stopTheClock();
      const { one, agree } = await withChangesOfEveryKind();
      // With `last` at 3, the run is held at the answer to the call that brings the count to
      // three. The server may then have acted on a request whose result the phone hasn't seen.
      const held = one.network.hold(() => one.network.calls.length === last, 'answer');
      // Not awaited, because the held run can't finish before the phone is stopped.
      void one.dispatch(sync());
      await held.reached;
      // The clock stands still, so a crash loses all that the run has taken over from its answers.
      await one[end]();
      // An interrupted run may leave entries with other times than an undisturbed one, so times
      // are set to 0 on both sides and everything else is compared.
      const withoutTimes = ({ entries, ...rest }: typeof expected) => [
        rest,
        entries.map((each) => ({ ...each, time: 0 })),
      ];
      // `last` stands on both sides so that a failure names the call at which the run was cut off.
      expect([last, withoutTimes(await agree())]).toEqual([last, withoutTimes(expected)]);
    }
  },
);

test('whichever stored text is damaged, the next sync restores it and takes nothing from the server', async () => {
  const { one, agree } = await withChangesOfEveryKind();
  const expected = await agree();
  await one.flush();
  const sound = new Map(one.disk);
  // The log-in is left out, since the phone can't sync without it; a test above covers its loss.
  for (const [key, text] of [...sound].filter(([key]) => !key.startsWith('auth'))) {
    one.disk.clear();
    // Each round starts from the sound texts, so that exactly one is damaged at a time and no
    // damage carries over from the round before.
    sound.forEach((value, name) => one.disk.set(name, value));
    one.disk.set(key, text.slice(0, text.length / 2));
    // A crash makes the phone start again from the damaged disk.
    await one.crash();
    expect([key, await agree()]).toEqual([key, expected]);
    await one.flush();
  }
});
