/*
 * Tests what becomes of a diary when its user leaves the account with `keepDiary` and then signs
 * in to the same account or another one. All but the last test run phones against a test server:
 * `leaveAccount` or a bare `keepDiary` takes the owner away, and a sign-in with a full sync hands
 * the diary on. Results are compared through views of the phones, in some tests also on a new
 * phone, which can only show what the server has. The last test works on a store alone.
 */
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { sync } from '@/core/server/sync';
import { addField, changePositions, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import {
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
  toggleShowPainConditionOfflineMeds,
} from '@/modules/MedsEditor/actions';
import { deleteRecord } from '@/modules/Records/actions';
import type { PainRecord } from '@/modules/Records/model';
import { exampleStore } from '@/testing/exampleStore';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import {
  conditionOn,
  entryOn,
  idOf,
  medicationOn,
  offline,
  stopTheClock,
  twoPhones,
} from '@/testing/server/twoPhones';
import { keepDiary } from './keepDiary';

beforeEach(stopTheClock);

/**
 * Keeps the position beside each name, so a comparison covers the order of the symptoms as well as
 * the symptoms themselves.
 */
const orderOn = (phone: TestPhone) =>
  user.ownValues(phone, 'symptom').map(({ name, position }) => [name, position]);

/**
 * Takes the first entry and casts it, so it suits only a test whose list holds a single pain
 * record.
 */
const painOn = ({ state }: TestPhone) => state.records.list[0] as PainRecord;

/**
 * The restart matters: what follows works with a diary that has come through it without an owner.
 */
async function leaveAccount(phone: TestPhone) {
  phone.dispatch(keepDiary());
  await phone.restart();
}

test('a whole diary goes into another account', async () => {
  const { server, one } = await twoPhones();
  await user.writeDiary(one);
  await one.dispatch(deleteRecord(entryOn(one, 'Deleted')));
  await user.syncFully(one);
  // Taken before the phone leaves, as the measure for both phones later. The entry deleted above
  // is not to come back by way of the new account.
  const before = [user.viewOf(one), orderOn(one)];

  await leaveAccount(one);
  const account = await server.createAccount();
  await one.signIn(account);
  await user.syncFully(one);
  // This phone never held the diary, so what it shows has come from the new account on the server.
  const newPhone = await TestPhone.start(server, account);
  await user.syncFully(newPhone);
  expect([user.viewOf(one), orderOn(one)]).toEqual(before);
  expect([user.viewOf(newPhone), orderOn(newPhone)]).toEqual(before);
  expect(newPhone.state.profile.content.weight).toBe(70);
});

// Each string is a list of steps, split at the commas and looked up in `does`. The lists differ in
// whether the last change comes before or after the account is left, and whether a sync has
// already sent an earlier one.
test.each(['hide, sync, show, leave, hide', 'hide, sync, show, leave', 'hide, sync, leave, show'])(
  'a built-in value stays as it was last, in any account, after: %s',
  async (steps) => {
    const { server, account, one } = await twoPhones();
    const { id } = one.state.fields.symptom.find((value) => value?.show)!;
    const does: Record<string, () => unknown> = {
      show: () => one.dispatch(changeShow('symptom', id, true)),
      hide: () => one.dispatch(changeShow('symptom', id, false)),
      sync: () => user.syncFully(one),
      leave: () => leaveAccount(one),
    };
    // Runs the whole list twice: first the phone returns to its own account, then it leaves that
    // for a new one, which was created before the first step.
    for (const next of [account, await server.createAccount()]) {
      for (const step of steps.split(', ')) await does[step]!();
      // `Number` evens out true and 1, so only shown or hidden counts in the comparison.
      const before = Number(one.state.fields.symptom[id]?.show);
      await one.signIn(next);
      await user.syncFully(one);
      expect(Number(one.state.fields.symptom[id]?.show)).toBe(before);
    }
  },
);

test.each(['hides', 'moves'])('a built-in value that another phone %s meanwhile stays so', async (what) => {
  const { account, one, other, agree } = await twoPhones();
  const { id } = one.state.fields.symptom.find((value) => value?.show)!;
  const changes = [changeShow('symptom', id, false), changePositions('symptom', [{ id, position: 5 }])];
  // With "hides", `one` moves the value before it leaves and `other` hides it meanwhile; with
  // "moves" the two swap. Both changes must survive either way, so the result is the same: `show`
  // 0 at position 5.
  if (what === 'moves') changes.reverse();
  const [meanwhile, before] = changes;
  one.dispatch(before!);
  await agree();
  await leaveAccount(one);
  other.dispatch(meanwhile!);
  await user.syncFully(other);
  await one.signIn(account);
  await agree();
  expect(other.state.fields.symptom[id]).toMatchObject({ show: 0, position: 5 });
});

test('one that returns to its account doubles nothing, and leaves what was written there since', async () => {
  const { account, one, other, agree } = await twoPhones();
  await user.writeDiary(one);
  await agree();
  await leaveAccount(one);
  user.writeEntry(other, { note: 'Changed' }, entryOn(other, 'Kept'));
  await other.dispatch(deleteRecord(entryOn(other, 'Deleted')));
  await user.syncFully(other);
  // By now `one` still holds the old note and the entry that `other` has deleted. Measuring by
  // `other` means that neither may come back with the returning diary.
  const before = user.viewOf(other);
  await one.signIn(account);
  expect(await agree()).toEqual(before);
});

test.each(['its own', 'another'])(
  'what was changed last, or without an account, reaches %s',
  async (which) => {
    const { server, account, one } = await twoPhones();
    await user.writeDiary(one);
    // The request is lost, so this edit stays unsent on the phone. `allSettled` keeps a rejected
    // sync from ending the test.
    one.network.loseRequest('syncEditMedicationPost');
    await one.dispatch(editMedicationOfflineMeds({ ...medicationOn(one), med_notes: 'With food' }));
    await Promise.allSettled([one.dispatch(sync())]);
    await offline(one, async () => {
      await one.dispatch(deleteRecord(entryOn(one, 'Deleted')));
      await one.dispatch(deletePainConditionOfflineMeds(conditionOn(one).fid));
    });
    await leaveAccount(one);
    // From here on the changes are made without any account. `before` is taken after the last of
    // them, so both phones must show these as well as the lost edit and the deletions made
    // offline.
    await one.dispatch(deletePainConditionOfflineMeds(conditionOn(one).fid));
    await one.dispatch(deleteField('symptom', idOf(one, 'symptom', 'Dull')));
    await one.dispatch(editField('symptom', idOf(one, 'symptom', 'Late'), 'Later'));
    const before = user.viewOf(one);
    const next = which === 'its own' ? account : await server.createAccount();
    await one.signIn(next);
    await user.syncFully(one);
    const newPhone = await TestPhone.start(server, next);
    await user.syncFully(newPhone);
    expect(user.viewOf(one)).toEqual(before);
    expect(user.viewOf(newPhone)).toEqual(before);
  },
);

test.each([false, true])(
  'an entry that two phones change while one has left the account holds both changes, also with an unsent one: %s',
  async (isUnsent) => {
    const { account, one, other, agree } = await twoPhones();
    user.writeRecord(one, { note: 'Kept', severity: 4 });
    await agree();
    if (isUnsent) user.writeRecord(one, { severity: 5 }, painOn(one));
    await leaveAccount(one);
    user.writeRecord(one, { severity: 2 }, painOn(one));
    // Moves the fake clock on, so the note of `other` is a minute newer than the severity that
    // `one` wrote. If the newer entry were taken whole, the severity would be 4, which `other`
    // still has, and not 2.
    jest.advanceTimersByTime(60_000);
    user.writeRecord(other, { note: 'Later' }, painOn(other));
    await user.syncFully(other);
    await one.signIn(account);
    expect((await agree()).entries).toMatchObject([{ note: 'Later', level: 2 }]);
  },
);

test.each(['syncEditConditionPost', 'syncAddNewSectionFieldsPost', 'syncUpdateRecordPost'] as const)(
  'what was changed after %s has lost its answer returns with the diary',
  async (call) => {
    const { account, one, agree } = await twoPhones();
    await user.writeDiary(one);
    await agree();
    // `changeShow` is told the state to reach, but the condition is only toggled. The two calls,
    // first with false and then with true, therefore have to come as a pair for the condition to
    // end at `isShow` 1.
    const showBoth = (isShown: boolean) => {
      one.dispatch(changeShow('symptom', idOf(one, 'symptom', 'Dull'), isShown));
      one.dispatch(toggleShowPainConditionOfflineMeds(conditionOn(one).fid));
    };
    showBoth(false);
    void one.dispatch(addField('symptom', 'New'));
    // Only the answer is lost: the server has the change, while the phone can't tell. The changes
    // below then come on top of that doubt.
    one.network.loseAnswer(call);
    await Promise.allSettled([one.dispatch(sync())]);
    one.dispatch(changeShow('symptom', idOf(one, 'symptom', 'New'), false));
    one.dispatch({ type: 'SET_WEIGHT', payload: '75' });
    one.dispatch({ type: 'SAVE_MY_PROFILE' });
    await leaveAccount(one);
    showBoth(true);
    await one.signIn(account);
    const { values } = await agree();
    // "Dull" was shown again after leaving, so it has no "(hidden)", while "New" was hidden before
    // leaving and must stay so.
    expect(values).toEqual(expect.arrayContaining(['symptom: Dull', 'symptom: New (hidden)']));
    expect(conditionOn(one).isShow).toBe(1);
    expect(one.state.profile.content.weight).toBe(75);
  },
);

test('a sync that is under way ends without a trace, and what it sent goes to the next account too', async () => {
  const { server, one } = await twoPhones();
  user.writeRecord(one, { note: 'Sent' });
  // Holds the answer back, so the entry has reached the server when the phone leaves the account
  // and the sync is still waiting.
  const held = one.network.hold('syncCreateRecordsPost', 'answer');
  const run = one.dispatch(sync());
  await held.reached;
  one.dispatch(keepDiary());
  const after = one.state;
  held.release();
  await expect(run).rejects.toBe(NOT_LOGGED_IN);
  // `toBe` compares the state object itself, so the late answer may not cause even a change to
  // equal content.
  expect(one.state).toBe(after);
  expect(after).toMatchObject({ auth: { user: null }, sync: { sync_in_progress: false } });

  await one.signIn(await server.createAccount());
  await user.syncFully(one);
  expect(entryOn(one, 'Sent').idOnServer).toBeGreaterThan(0);
});

test('a diary whose sign-in was lost can leave its account, and then takes another one', async () => {
  const { server, one } = await twoPhones();
  user.writeRecord(one, { note: 'Kept' });
  await user.syncFully(one);
  // Puts the diary on the disk before the crash. With the stored user deleted, the phone then
  // starts with a diary that has an `owner_id` but no user. `saveToken` goes by that id and
  // refuses the next account until `keepDiary` has removed it.
  await one.flush();
  one.disk.delete('auth/user');
  await one.crash();
  const next = await server.createAccount();
  await expect(one.signIn(next)).rejects.toMatchObject({
    result_msg: expect.stringMatching(/different account/),
  });
  one.dispatch(keepDiary());
  await one.signIn(next);
  await user.syncFully(one);
  expect(JSON.stringify(await next.call('syncGetAllRecordsPost', { last_updated: 0 }))).toContain('Kept');
});

test('what only the account has stays with it, but a form that was begun is there when its user returns', () => {
  const answers = { 'clinic/1/2/': { pain: 7 } };
  // The name is the user's own and has to stay, also in `unsent` so that it gets sent. The picture
  // and `record_id` belong to the account and have to go.
  const profile = { record_id: 3, content: { name: 'Ann', avatar: { url: 'picture' } } };
  const before = exampleStore().getState();
  const store = exampleStore({
    auth: { user: { token: 'old', user_id: 7 } },
    guide: { ...before.guide, programs_seen: [4] },
    questionnaires: {
      questionnaires: [{ institution_id: '1', title: 'Clinic' }],
      questionnairesToBeCompleted: 1,
      incompleteQuestionnaires: answers,
    },
    profile,
  });
  store.dispatch(keepDiary());
  const { guide, questionnaires, profile: kept } = store.getState();
  expect(guide).toEqual(before.guide);
  expect(questionnaires).toEqual({ ...before.questionnaires, incompleteQuestionnaires: answers });
  expect(kept).toMatchObject({ content: { name: 'Ann' }, unsent: { name: 'Ann' } });
  // Searching the serialized profile finds both at any depth, also inside `unsent`.
  expect(JSON.stringify(kept)).not.toMatch(/picture|record_id/);
});
