/*
 * Drives `sync` on test phones against a test server and checks what the stores and the server
 * hold afterwards. `twoPhones` gives two phones on one account, and `agree` returns the view that
 * both must share in the end. Faults are ordered on a phone's `network` before the run they are to
 * hit, and `network.calls` shows what was sent. `syncAround` starts a run and lets a callback act
 * while the named call is under way, which is how changes get into the middle of a run.
 */
import { crashReporter } from '@/core/reporting/crashReporter';
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { hashPassword } from '@/core/server/hashPassword';
import { standInCredential } from '@/core/server/standInCredential';
import { sync } from '@/core/server/sync';
import { logout } from '@/modules/Auth/logout';
import { connectWithProvider, isLinked } from '@/modules/Auth/providers/linking';
import { addField } from '@/modules/Fields/actions';
import * as user from '@/testing/server/diaryUser';
import { anyCall } from '@/testing/server/Network';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { idOf, settle, stopTheClock, syncAround, twoPhones, uploadsOf } from '@/testing/server/twoPhones';

// Jest's timers must be in place before a phone is set up: the message test moves time by hand, to
// the millisecond.
beforeEach(stopTheClock);
afterEach(() => jest.restoreAllMocks());

const notesOf = ({ entries }: ReturnType<typeof user.viewOf>) => entries.map(({ note }) => note);

test('what is written on one phone turns up on the other', async () => {
  const { one, agree } = await twoPhones();
  // The purpose -1 below points to this condition, and the key '-1' in the record to the
  // medication. Both are ids from before the first upload, and the view expected at the end has
  // them resolved to names.
  user.addCondition(one, { value: 'Old knee' });
  await user.addMedication(one, { purpose: [-1] });
  await one.dispatch(addField('symptom', 'Itch'));
  user.writeRecord(one, {
    note: 'Bad night',
    fields: { symptom: [idOf(one, 'symptom', 'Itch')] },
    medications: { '-1': { typeOfMedication: 'ineffective' } },
  });
  expect(await agree()).toMatchObject({
    entries: [
      { note: 'Bad night', values: ['symptom: Itch'], medications: ['ineffective: Ibuprofen 200 tablets'] },
    ],
    medications: [{ purposes: ['Old knee'] }],
  });
  // A good run ends with `resetOfflineMeds`, so the next condition or medication made offline
  // starts at -1 again.
  expect(one.state.meds).toMatchObject({ offline_fid: -1, offline_nid: -1 });
});

test('a run shows its progress and is over when its work is: only the message stays', async () => {
  const { one } = await twoPhones();
  const shown = new Set<string | undefined>();
  one.store.subscribe(() => shown.add(one.state.sync.message));
  // Both requests come before the first fetch has begun, so the second gets the promise of the
  // first and there is one call, not two.
  await Promise.all([one.dispatch(sync()), one.dispatch(sync())]);
  expect(one.network.calls).toHaveLength(1);
  expect(one.state.sync).toMatchObject({ sync_in_progress: false, type: 'success' });
  // A Set drops repeats and keeps the order of first appearance, so this is the sequence of
  // messages and not the number of updates.
  expect([...shown]).toEqual([
    undefined,
    'Synchronizing...',
    'Processing updated preferences...',
    'Synchronization successful',
  ]);

  // The first success set a timer for 2000 ms. The second run succeeds at 1000, so that timer goes
  // off in the middle of the second message and must leave it alone, as its run is no longer the
  // latest. The second message is still there at 2999 and gone at 3000.
  jest.advanceTimersByTime(1000);
  await one.dispatch(sync());
  jest.advanceTimersByTime(1999);
  expect(one.state.sync.type).toBe('success');
  jest.advanceTimersByTime(1);
  expect(one.state.sync).toMatchObject({ message: undefined, type: undefined });
});

test('who comes too late for a run is served by the next one, and it is the same for all', async () => {
  const { one, other } = await twoPhones();
  const late: Promise<void>[] = [];
  await syncAround(one, 'syncGetAllRecordsPost', async () => {
    user.writeRecord(other, { note: 'There' });
    await user.syncFully(other);
    // The run has begun by now, so both requests share its `next`. Awaiting them in here would
    // block for good: `next` starts only when this run is over, and this run waits for the
    // callback.
    late.push(one.dispatch(sync()), one.dispatch(sync()));
  });
  expect(user.viewOf(one).entries).toEqual([]);
  await Promise.all(late);
  expect(notesOf(user.viewOf(one))).toEqual(['There']);
  // One fetch for the first run and one for the run that the two late requests share.
  expect(one.network.calls).toHaveLength(2);
});

test('a provider that is linked while a sync runs shows as linked', async () => {
  const { one } = await twoPhones();
  let linking: Promise<void> | undefined;
  await syncAround(one, 'syncGetAllRecordsPost', async () => {
    linking = one.dispatch(connectWithProvider('google', standInCredential({ id: 'g', name: 'Gil' })));
    await settle();
  });
  // The callback gave the linking time to get under way but did not wait for it, so its end is
  // awaited here.
  await linking;
  expect(isLinked(one.state, 'google')).toBe(true);
});

test('without an account nothing happens', async () => {
  const phone = await TestPhone.start((await twoPhones()).server);
  const before = phone.state;
  await phone.dispatch(sync());
  // Compares by identity: without a user `sync` returns before it dispatches anything, so not even
  // the progress flag has changed.
  expect(phone.state).toBe(before);
});

test('a failed run says so, also after a restart, and keeps the time of the last good one', async () => {
  const { one } = await twoPhones();
  const { last_updated } = one.state.sync;
  const message = 'Data connection cannot be established';
  user.writeRecord(one, { note: 'Unsent' });
  // The request never reaches the server, which is why `fail_count` stays 0 below although the run
  // has failed.
  one.network.loseRequest('syncCreateRecordsPost');
  await expect(one.dispatch(sync())).rejects.toMatchObject({ result_code: '-1', result_msg: message });
  expect(one.state.sync).toMatchObject({
    message,
    type: 'error',
    fail_count: 0,
    sync_in_progress: false,
    last_updated,
  });
  await one.restart();
  // `type` is among the stored fields of the sync state and `message` is not, so only the kind of
  // the outcome survives.
  expect([one.state.sync.type, one.state.sync.message]).toEqual(['error', undefined]);
});

test('only runs that the server has answered count as failed: what was sent may be at fault', async () => {
  const { one } = await twoPhones();
  const { network } = one;
  const fetch = 'syncGetAllRecordsPost';
  // Each fault is used twice, which makes four failed runs. The two lost answers count nothing and
  // the two refusals count one each, hence 2.
  const faults = [() => network.loseAnswer(fetch), () => network.refuse(fetch, 999)];
  for (const order of [...faults, ...faults]) {
    order();
    await Promise.allSettled([one.dispatch(sync())]);
  }
  expect(one.state.sync.fail_count).toBe(2);
});

test('an expired token is renewed once, and the run goes on', async () => {
  const { one } = await twoPhones();
  one.expireToken();
  await user.syncFully(one);
  expect(uploadsOf(one)).toEqual(['coreLoginUserPost']);
  // Refuses often enough to hit the retry as well. The run renews the token once, is refused again
  // and gives up with the code itself, so there is one upload more than above.
  one.network.refuse('syncGetAllRecordsPost', 145, 99);
  await expect(one.dispatch(sync())).rejects.toMatchObject({ result_code: 145 });
  expect(uploadsOf(one)).toHaveLength(2);
});

test('lists and medications that change late in a run are merged before its records', async () => {
  const { one, other, agree } = await twoPhones();
  user.writeRecord(one, { note: 'Here' });
  // While the first phone sends its record, the other completes a run with a medication, a new
  // symptom and a record that uses it. The first phone can show 'Itch' in that record only if it
  // has the list by then.
  await syncAround(one, 'syncCreateRecordsPost', async () => {
    await user.addMedication(other);
    await other.dispatch(addField('symptom', 'Itch'));
    user.writeRecord(other, { note: 'There', fields: { symptom: [idOf(other, 'symptom', 'Itch')] } });
    await user.syncFully(other);
  });
  expect(user.viewOf(one)).toMatchObject({ entries: [{}, { values: ['symptom: Itch'] }], medications: [{}] });
  await agree();
});

test('a run that never comes to rest fails after 20 fetches', async () => {
  const { one } = await twoPhones();
  // A predicate that hits nothing: it only writes while each fetch is on its way.
  one.network.loseRequest(
    ({ name }) => (name === 'syncGetAllRecordsPost' && user.writeRecord(one, {}), false),
  );
  await expect(one.dispatch(sync())).rejects.toMatchObject({ result_code: '-1' });
  // Every fetch leaves a fresh record to send, so each round calls for another until the limit
  // ends the run.
  expect(one.network.calls.filter(({ name }) => name === 'syncGetAllRecordsPost')).toHaveLength(20);
  expect(one.state.sync.type).toBe('error');
});

test('a run ends with its user: the next one neither joins it nor gets its answer', async () => {
  const { server, one, other } = await twoPhones();
  const bob = await server.createAccount('bob@example.org');
  user.writeRecord(other, { note: 'Ann’s' });
  await user.syncFully(other);
  const annsRun = syncAround(one, anyCall, async () => {
    await one.dispatch(logout(true));
    await one.signIn(bob);
    user.writeRecord(one, { note: 'Bob’s' });
    // Ann's run is still registered, but its session is no longer current, so this starts a run
    // for Bob and doesn't wait for hers.
    await one.dispatch(sync());
  });
  // The very constant: a run whose user has left throws it before `release` and `apiError`, so it
  // can't clear Bob's run or add to his `fail_count`.
  await expect(annsRun).rejects.toBe(NOT_LOGGED_IN);
  expect(notesOf(user.viewOf(one))).toEqual(['Bob’s']);
  expect(one.state.sync).toMatchObject({ type: 'success', fail_count: 0, sync_in_progress: false });
});

test('a rating card that was put away here is put away everywhere, without a recovery inside the run', async () => {
  const { one, other, agree } = await twoPhones();
  one.dispatch({ type: 'RATE_ME_RATED', payload: 'RATE_CARD' });
  user.addCondition(one, { value: 'Old knee' });
  // A recovery that waited for a sync in here would wait for the run it is part of, and neither
  // would end.
  one.network.refuse('syncGetRecordPost', 145);
  await agree();
  const isHidden = ({ state }: TestPhone) =>
    state.feed.cards.find(({ type }) => type === 'RATE_CARD')?.hidden;
  expect([isHidden(one), isHidden(other)]).toEqual([true, true]);
});

test('a rating that was refused reaches the server with a sync that brings no profile', async () => {
  const { one, account } = await twoPhones();
  one.dispatch({ type: 'RATE_ME_RATED', payload: 'RATE_CARD' });
  await user.syncFully(one);
  // Asks the server directly, as the phone's own state would show the rating even if it had never
  // been sent.
  expect(await account.call('syncGetRecordPost', { type: 'user_profile_record' })).toMatchObject({
    content: { android_rn_rated: 1 },
  });
});

test('who has left a clinic is no longer asked for its questionnaires once a sync has got the list', async () => {
  const server = new TestServer();
  const { call, ...account } = await server.createAccount('ann@clinic.example');
  const phone = await TestPhone.start(server, account);
  async function dueAfterSync() {
    await user.syncFully(phone);
    // The run starts the refresh of the questionnaires without waiting for it, so its answer may
    // come after the sync has ended.
    await settle();
    return phone.state.questionnaires.questionnairesToBeCompleted;
  }
  expect(await dueAfterSync()).toBe(2);

  // The clinic knows its patients by their addresses.
  const email = 'ann@example.org';
  await call('coreChangeEmailPost', { email, password: hashPassword(account.password) });
  // Opening the link sent to the new address completes the change, which takes the user out of the
  // clinic.
  await server.fetch(server.linkTo(email));
  phone.network.loseRequest('questionnaireGetQuestionnairesPost');
  // The elements are evaluated in order. The first sync loses its request and the old list of 2
  // stays. The second asks again because a list is still there, though the user is no longer a
  // member, and gets the empty one.
  expect([await dueAfterSync(), await dueAfterSync()]).toEqual([2, 0]);
});

test('reports about a failing sync hold nothing that the user wrote', async () => {
  const { one } = await twoPhones();
  const spies = [jest.spyOn(crashReporter, 'notify'), jest.spyOn(crashReporter, 'leaveBreadcrumb')];
  user.writeRecord(one, { note: 'Private' });
  one.network.refuse(({ body }) => body.includes('Private'), 999, 99);
  for (let run = 0; run < 5; run += 1) await Promise.allSettled([user.syncFully(one)]);
  const told = spies.flatMap((spy) => spy.mock.calls.flat()).join('\n');
  // Without this line the next one would also pass if nothing had been reported at all.
  expect(told).toContain('Fail count: 4');
  expect(told).not.toContain('Private');
});
