/*
 * Measures how long a saved record takes to reach the filtered list, for a short and a long diary.
 * Each run prepares an empty record untimed, then times the save together with the wait that
 * follows it. The wait ends on a store change after `saveRecord` has resolved.
 */
import { emptyPainRecord, saveRecord } from '../../src/modules/Records/actions';
import { diaryOf, sizes } from './diary';
import { median, type Section, timeOf } from './measure';
import { startWith } from './storage';

/** From the press on "Save" until the list shows the record. */
async function timeToList(size: number): Promise<number> {
  const { store } = await startWith(`saving-${size}`, diaryOf(size));
  const newest = () =>
    Math.max(...store.getState().filter.filteredRecords.map((record) => record.localUpdated));
  return median(15, async () => {
    await store.dispatch(emptyPainRecord());
    const before = Date.now();
    return timeOf(async () => {
      await store.dispatch(saveRecord());
      await new Promise<void>((resolve) => {
        const unsubscribe = store.subscribe(() => {
          // Other store changes can come first. While the list holds just older records, or none,
          // the newest time stays below `before`.
          if (newest() < before) return;
          unsubscribe();
          resolve();
        });
      });
    });
  });
}

export const saving: Section = {
  title: 'From saving a record to finding it in the list',
  columns: [...sizes.map((size) => `${size} records`), 'ratio'],
  async run() {
    const [small, large] = [await timeToList(sizes[0]!), await timeToList(sizes[1]!)];
    return [['time', `${small.toFixed(1)} ms`, `${large.toFixed(1)} ms`, `× ${(large / small).toFixed(1)}`]];
  },
};
