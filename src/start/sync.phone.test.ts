import { setImmediate } from 'node:timers/promises';
import type * as Door from '@/core/server/sync';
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
  for (let turn = 0; turn < 20; turn++) await app.act(() => setImmediate());
  expect(arrived()).toBe(0);

  await app.emit('appStateDidChange', { app_state: 'background' });
  for (let turn = 0; turn < 20; turn++) await app.act(() => setImmediate());
  expect(arrived()).toBe(700);
});
