/*
 * Measures what keeping a diary on the device costs: the time to restore the state, and the time
 * and bytes for saving one record. A diary is first written under a name, and later starts open
 * that same name, so they find it as after a restart. The saving and sync benchmarks start their
 * devices through the same functions.
 */
import { createPersistedStore } from '../../src/core/store/createPersistedStore';
import type { DiaryRecord } from '../../src/modules/Records/model';
import type { KeyValueStorage } from '../../src/platform/KeyValueStorage';
import { openStorage } from '../../src/platform/storage';
import { storeParts } from '../../src/start/store';
import { diaryOf, sizes } from './diary';
import { kb, median, ms, type Section, timeOf, times } from './measure';

const nothing = { getItem: async () => null };
const encoder = new TextEncoder();

export function start(storage: KeyValueStorage, parts = storeParts) {
  return createPersistedStore(parts, {
    storage,
    fileStorage: nothing,
    deviceItems: nothing,
    services: { now: Date.now, random: Math.random },
    // Throwing makes a reported problem stop the benchmark, so that no figures come from a broken
    // start.
    report: (message) => {
      throw new Error(message);
    },
  });
}

/** A storage that counts what is written to it. */
export function counted(storage: KeyValueStorage) {
  // The caller keeps this object and sets `bytes` back to 0 between runs, so it must stay the same
  // one. Values count in UTF-8, where "é" takes 2 bytes; keys don't count.
  const written = { bytes: 0 };
  const write: KeyValueStorage['write'] = (changes) => {
    for (const text of changes.values()) written.bytes += encoder.encode(text ?? '').length;
    return storage.write(changes);
  };
  return { storage: { ...storage, write }, written };
}

/** A device on which the diary was written in earlier runs; also gives the length of the diary's text. */
export async function startWith(name: string, diary: readonly DiaryRecord[]) {
  const records = JSON.stringify({ state: { list: diary, deleted: [] } });
  await openStorage(name).write(new Map([['records', records]]));
  const device = await start(openStorage(name));
  await device.flush();
  return { ...device, length: records.length };
}

async function measure(size: number) {
  const name = `bench-${size}`;
  const { length } = await startWith(name, diaryOf(size));

  const restore = await median(5, () => timeOf(() => start(openStorage(name))));
  const { storage, written } = counted(openStorage(name));
  const { store, flush } = await start(storage);
  // Writes that the start itself left waiting would otherwise fall into the first timed save.
  await flush();

  const sizesOfSaves: number[] = [];
  const save = await median(21, async () => {
    written.bytes = 0;
    const { list } = store.getState().records;
    // The middle of the list: with 200 records, the one at index 100.
    const record = list[list.length >> 1]!;
    store.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload: { ...record, id: -1 } });
    const time = await timeOf(flush);
    sizesOfSaves.push(written.bytes);
    return time;
  });
  // The time is a median but the bytes are the largest of the 21 saves, so a single heavy write
  // shows.
  return { total: length, restore, save, bytes: Math.max(...sizesOfSaves) };
}

export const storage: Section = {
  title: 'Storage',
  columns: [...sizes.map((size) => `${size} records`), 'ratio'],
  async run() {
    const [small, large] = [await measure(sizes[0]!), await measure(sizes[1]!)];
    return [
      ['diary', kb(small.total), kb(large.total), times(small.total, large.total)],
      ['restore the state', ms(small.restore), ms(large.restore), times(small.restore, large.restore)],
      ['save one record', ms(small.save), ms(large.save), times(small.save, large.save)],
      ['written for it, at most', kb(small.bytes), kb(large.bytes), times(small.bytes, large.bytes)],
    ];
  },
};
