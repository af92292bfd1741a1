/*
 * Checks when the app syncs and how it takes in what arrives, with a signed-in phone and a test
 * server whose answers can be held back. Holding a request fixes the moment at which the app goes
 * to the background or the network changes.
 */
import { setImmediate } from 'node:timers/promises';
import type * as Door from '@/core/server/sync';
import type * as RecordActions from '@/modules/Records/actions';
import { network } from '@/testing/phone/kotlin/network';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';
import { serverEntry } from '@/testing/server/exampleAccount';

test('a long diary arrives with pauses for the user, and without them in the background', async () => {
  const { server, account, app, store } = await launchSignedIn({ synced: false });
  await app.wait(10_000);
  const params = Array.from({ length: 700 }, (_, created) => serverEntry({}, { created: created + 1 }));
  await account.call('syncCreateRecordsPost', { params });
  const arrived = () => store.getState().records.list.length;

  const fetch = server.network.hold('syncGetAllRecordsPost', 'answer');
  const { sync } = jest.requireActual<typeof Door>('@/core/server/sync');
  await app.act(async () => void store.dispatch(sync()));
  await fetch.reached;
  fetch.release();
  // Twenty turns of the event loop let waiting work go on, yet with the app in front nothing has
  // reached the store. In the background the same number of turns is enough for all 700 entries.
  for (let turn = 0; turn < 20; turn++) await app.act(() => setImmediate());
  expect(arrived()).toBe(0);

  await app.emit('appStateDidChange', { app_state: 'background' });
  for (let turn = 0; turn < 20; turn++) await app.act(() => setImmediate());
  expect(arrived()).toBe(700);
});

test('the app syncs when it comes to the front, and when the network returns to something unsent', async () => {
  const { server, phone, app, store } = await launchSignedIn();
  const { emptyPainRecord, saveRecord } =
    jest.requireActual<typeof RecordActions>('@/modules/Records/actions');
  await app.wait(5000);
  server.network.calls.length = 0;
  /** The fetches since the last question. */
  async function fetches() {
    await app.wait(5000);
    // Reading the log also empties it, so each count starts from zero.
    return server.network.calls.splice(0).filter(({ name }) => name === 'syncGetAllRecordsPost').length;
  }
  async function loseNetwork() {
    await app.act(async () => phone.memory(network).changeTo('NONE'));
    await app.act(async () => phone.memory(network).changeTo('WIFI'));
  }

  await app.emit('appStateDidChange', { app_state: 'background' });
  await app.wait(24 * 3_600_000);
  // A call may hang, and what has changed since is for one more run.
  const held = server.network.hold('syncGetAllRecordsPost');
  await app.emit('appStateDidChange', { app_state: 'active' });
  await loseNetwork();
  await app.emit('appStateDidChange', { app_state: 'background' });
  await app.emit('appStateDidChange', { app_state: 'active' });
  held.release();
  // The held call is one run. The network's return and the second coming to the front happened
  // during it and share a single further run, which makes 2.
  expect(await fetches()).toBe(2);

  await loseNetwork();
  expect(await fetches()).toBe(0);
  await app.act(async () => {
    await store.dispatch(emptyPainRecord());
    await store.dispatch(saveRecord());
  });
  await loseNetwork();
  expect(await fetches()).toBe(2);
  expect(store.getState().records.list[0]?.idOnServer).toBeTruthy();
});
