/*
 * Plays the handover through with a test phone and a test server, for a user who signs in before
 * the wizard ends. The picks must wait on the phone until the account has been fetched, and then
 * fill just those lists that the account has left empty. The tests vary when the wizard ends, what
 * the account holds, what is added meanwhile, and how the wait ends: by a sync, a logout or going
 * on without the account.
 */
import { sync } from '@/core/server/sync';
import { keepDiary } from '@/modules/Auth/keepDiary';
import * as intro from '@/modules/IntroState/actions';
import type { ProfileContent } from '@/modules/Profile/model';
import { addCondition, addMedication } from '@/testing/server/diaryUser';
import { exampleAccount, ibuprofen } from '@/testing/server/exampleAccount';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { wizardViewed } from './actions';

const gabapentin = 8;

/** Signed in before the wizard's end, with back pain and gabapentin checked. Nothing has come from the server yet. */
async function loginFromWizard(held: { readonly condition?: string; readonly medication?: string } = {}) {
  // What the account holds is sent to the server before the phone starts, so the phone can learn
  // of it through a sync alone. The picks are made before the sign-in.
  const server = new TestServer();
  const account = await exampleAccount(server);
  const { condition: value, medication: common_name } = held;
  if (value) await account.call('syncAddConditionPost', { condition: { fid: 12, value } });
  if (common_name) await account.call('syncAddMedicationPost', { ...ibuprofen, common_name });
  const phone = await TestPhone.start(server);
  phone.dispatch(intro.updateUnsyncPainCondition(79));
  await phone.dispatch(intro.updateUnsyncMedication(gabapentin));
  await phone.signIn(account);
  return { server, account, phone };
}

/**
 * A list that is missing counts as empty, so profiles can be compared with plain pairs: condition
 * names first, then medication names.
 */
const namesIn = ({ condition = [], medications = [] }: ProfileContent) => [
  condition.map(({ value }) => value),
  medications.map(({ common_name }) => common_name),
];

test.each([
  [{}, 'log-in', ['Back Pain'], ['Gabapentin']],
  [{ condition: 'Gout' }, 'log-in', ['Gout'], ['Gabapentin']],
  [{ medication: 'Aspirin' }, 'log-in', ['Back Pain'], ['Aspirin']],
  // The wizard stays when the first sync fails.
  [{ medication: 'Aspirin' }, 'last button', ['Back Pain'], ['Aspirin']],
] as const)(
  'an account with %j takes over only what it lacks, once it has been fetched, after the %s',
  async (held, end, ...expected) => {
    // Conditions and medications are decided on separately. An account with Gout keeps it and
    // doesn't get Back Pain, but still gets Gabapentin, as it has no medications.
    const { account, phone } = await loginFromWizard(held);
    await phone.dispatch(end === 'log-in' ? intro.loginFromIntro() : wizardViewed());
    // The failing sync must leave the picks where they are. Its error is caught because just the
    // state after it matters: nothing may be in the profile before the account is known.
    phone.network.isOffline = true;
    await phone.dispatch(sync()).catch(() => undefined);
    expect(namesIn(phone.state.profile.content)).toEqual([[], []]);

    // The picks have to outlast a restart of the app, still unsent.
    await phone.restart();
    phone.network.isOffline = false;
    await phone.dispatch(sync());
    expect(namesIn(phone.state.profile.content)).toEqual(expected);
    // A second sync must neither double what was handed over nor take it away.
    await phone.dispatch(sync());
    expect(namesIn(await account.profile())).toEqual(expected);
  },
);

// The first sync comes while the wizard is open, so there is nothing to hand over yet. At the
// wizard's end the profile on the phone already has the account's entries, and these keep the
// picks out.
test('an account that was fetched while the wizard was still open keeps its own', async () => {
  const { account, phone } = await loginFromWizard({ condition: 'Gout', medication: 'Aspirin' });
  await phone.dispatch(sync());
  await phone.dispatch(wizardViewed());
  await phone.dispatch(sync());
  expect(namesIn(await account.profile())).toEqual([['Gout'], ['Aspirin']]);
});

/** Back at home before anything was fetched, the user adds something to the empty lists. */
async function addBeforeFirstSync(held: Parameters<typeof loginFromWizard>[0] = {}) {
  const story = await loginFromWizard(held);
  const { phone } = story;
  // Ends the wizard while the account is still unfetched, so the picks wait and the additions
  // below go into empty lists.
  phone.dispatch(intro.loginFromIntro());
  addCondition(phone, { fid: 500, value: 'Gout' });
  await addMedication(phone, { common_name: 'Naproxen' });
  return story;
}

// What the user adds meanwhile doesn't count as the account's own. With an empty account Gout and
// Back Pain both stay; with Migraine on the account Back Pain is dropped, but Gout, which was
// added by hand, is kept.
test.each<[Parameters<typeof loginFromWizard>[0], string[], string[]]>([
  [{}, ['Gout', 'Back Pain'], ['Naproxen', 'Gabapentin']],
  [{ condition: 'Migraine' }, ['Migraine', 'Gout'], ['Naproxen', 'Gabapentin']],
  [{ medication: 'Aspirin' }, ['Gout', 'Back Pain'], ['Aspirin', 'Naproxen']],
])(
  'an account with %j gets what it lacks, once, also after an addition before the first sync and a lost answer',
  async (held, ...expected) => {
    const { account, phone } = await addBeforeFirstSync(held);
    // The sync breaks off when the answer to an added condition is lost. After the restart the
    // next sync has to finish the work without adding that condition twice.
    phone.network.loseAnswer('syncAddConditionPost');
    await expect(phone.dispatch(sync())).rejects.toBeDefined();
    await phone.restart();
    await phone.dispatch(sync());
    // The order of the names isn't tested here, so both sides are sorted.
    const sorted = (names: string[][]) => names.map((each) => each.sort());
    expect(sorted(namesIn(phone.state.profile.content))).toEqual(sorted(expected));
    expect(sorted(namesIn(await account.profile()))).toEqual(sorted(expected));
  },
);

// The entry made by hand has the same fid and value as the waiting pick but also a diagnosis, so
// it is the one to keep. The same goes for the medication with its notes.
test('a pick that is added anew before the first sync is there once, with all that was entered', async () => {
  const { account, phone } = await loginFromWizard();
  phone.dispatch(intro.loginFromIntro());
  const diagnosed = '01-Jan-2020';
  addCondition(phone, { fid: 79, value: 'Back Pain', diagnosed });
  const med_notes = 'With food';
  // Brand, form and strength are the same as those of the listed Gabapentin, which makes the two
  // count as duplicates.
  const asListed = { brand_name: 'Generic', dosage_units: 'capsules', strength: null };
  await addMedication(phone, { common_name: 'Gabapentin', ...asListed, med_notes });
  await phone.dispatch(sync());
  // For arrays toMatchObject also compares the length, so this proves that there is just one of
  // each.
  expect(await account.profile()).toMatchObject({ condition: [{ diagnosed }], medications: [{ med_notes }] });
});

// The logout comes either while the picks wait after the wizard or while the wizard is still open.
// The next account is empty and would take over whatever picks were left, so empty lists show that
// they are gone.
test.each([true, false])(
  'a logout leaves the next account no picks, after the wizard: %s',
  async (isOver) => {
    const { server, phone } = await loginFromWizard();
    if (isOver) phone.dispatch(intro.loginFromIntro());
    phone.dispatch({ type: 'LOGOUT' });
    await phone.signIn(await server.createAccount('bob@example.org'));
    phone.dispatch(intro.loginFromIntro());
    await phone.dispatch(sync());
    expect(namesIn(phone.state.profile.content)).toEqual([[], []]);
  },
);

// No account will be fetched here, so nothing can stand against the picks. Both lists keep the
// user's additions first and get the picks after them; this time the order is checked.
test('whoever goes on without the account keeps the picks beside what was added', async () => {
  const { phone } = await addBeforeFirstSync();
  phone.dispatch(keepDiary());
  expect(namesIn(phone.state.profile.content)).toEqual([
    ['Gout', 'Back Pain'],
    ['Naproxen', 'Gabapentin'],
  ]);
});
