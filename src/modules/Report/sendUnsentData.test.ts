/*
 * Plays through what happens to unsent entries before a report is made, with a test phone and a
 * test server in place of the real ones. Time is faked, so waits pass only when a test advances
 * them. The outcomes are true when the server has everything, false when it lacks something, and a
 * rejection when no report may be asked for.
 */
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { sync } from '@/core/server/sync';
import { logout } from '@/modules/Auth/logout';
import { emptyPainRecord, saveRecord } from '@/modules/Records/actions';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { sendUnsentData } from './sendUnsentData';

async function signedIn() {
  const server = new TestServer();
  return TestPhone.start(server, await server.createAccount());
}

async function writeEntry({ dispatch }: TestPhone) {
  await dispatch(emptyPainRecord());
  await dispatch(saveRecord());
}

/** Its answer, with time passing until it has come. */
async function outcomeOn(phone: TestPhone) {
  const sent = phone.dispatch(sendUnsentData());
  // Handles a rejection from the start. Otherwise one that came while time is advanced would count
  // as unhandled, before the caller can expect it.
  const outcome = Promise.allSettled([sent]);
  // As long as the wait limit, so a sync that hangs has been given up by then.
  await jest.advanceTimersByTimeAsync(20_000);
  await outcome;
  return sent;
}

beforeEach(() => jest.useFakeTimers());

test('an entry that was written offline is sent, and while it cannot be, that is told', async () => {
  const phone = await signedIn();
  phone.network.isOffline = true;
  // The sync fails here too, but nothing is unsent, so the failure doesn't matter.
  expect(await outcomeOn(phone)).toBe(true);
  await writeEntry(phone);
  expect(await outcomeOn(phone)).toBe(false);

  phone.network.isOffline = false;
  expect(await outcomeOn(phone)).toBe(true);
  expect(phone.state.records.list[0]?.idOnServer).toBeTruthy();
});

test('a server that was restored from a backup first gets back what it lacks', async () => {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  // Backed up before the entry exists. After the restore the phone still takes it for sent, and
  // only a sync can find out that the server lacks it.
  const restore = server.backUp();
  await writeEntry(phone);
  await outcomeOn(phone);
  restore();
  expect(await outcomeOn(phone)).toBe(true);
  const onServer = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(onServer.filter(({ record_type }) => record_type === 'pain_record')).toHaveLength(1);
  server.close();
});

test('a server that does not answer is given up after 20 seconds', async () => {
  const phone = await signedIn();
  await writeEntry(phone);
  phone.network.hold('syncGetAllRecordsPost');
  const outcome = jest.fn();
  void phone.dispatch(sendUnsentData()).then(outcome);
  await jest.advanceTimersByTimeAsync(19_999);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(outcome).toHaveBeenCalledWith(false);
});

test('an entry that came too late for a sync is waited for', async () => {
  const phone = await signedIn();
  const held = phone.network.hold('syncGetAllRecordsPost', 'answer');
  void phone.dispatch(sync());
  await held.reached;
  await writeEntry(phone);
  // Must be set before the wait begins, because the faked time that releases the answer passes
  // inside outcomeOn.
  setTimeout(held.release, 500);
  expect(await outcomeOn(phone)).toBe(true);
});

test('without an account it rejects, as the request would', async () => {
  const phone = await TestPhone.start(new TestServer());
  await writeEntry(phone);
  await expect(outcomeOn(phone)).rejects.toBe(NOT_LOGGED_IN);
});

test('after a logout it rejects, so that no report is made for the next user', async () => {
  const phone = await signedIn();
  await writeEntry(phone);
  phone.network.hold('syncGetAllRecordsPost');
  // The logout falls into the wait for the held sync, so the session that began the sending is
  // over when it ends.
  setTimeout(() => void phone.dispatch(logout(true)), 500);
  await expect(outcomeOn(phone)).rejects.toBe(NOT_LOGGED_IN);
});
