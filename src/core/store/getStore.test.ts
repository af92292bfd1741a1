/*
 * Checks that a flush before the store exists touches no disk, that several callers share one
 * store, and that a later flush writes the slice.
 */
import { items } from '@/platform/fakes/deviceItems';
import { disks } from '@/platform/fakes/storage';
import type { StoreParts } from './createPersistedStore';
import { configureGetStore, flush, getStore } from './getStore';

it('makes one store for all who ask, and writes it on demand', async () => {
  const reducers = { feed: (state = { cards: [] }) => state } as unknown as StoreParts['reducers'];
  configureGetStore({ reducers, middleware: [], services: {} as never, rootPartition: {}, partitions: [] });
  items.set('key', '');
  await flush();
  expect(disks.size).toBe(0);

  // Both calls come before the creation has settled, so they share its pending promise.
  const [one, other] = await Promise.all([getStore(), getStore()]);
  expect(other).toBe(one);
  expect(await getStore()).toBe(one);

  await flush();
  expect(disks.get('state')?.get('unencrypted:/feed')).toBe('{"cards":[]}');
});
