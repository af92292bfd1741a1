import type { DiaryRecord } from '@/modules/Records/model';

/** How far the entries may move, all together, for each one in the diary. Beyond that `sort` is quicker. */
const MOST_STEPS = 4;

/**
 * Sorts entries in place, the latest first; of two at the same time, the one that stood later. New entries are
 * appended, so the diary is nearly in order: putting each one at its place takes a tenth of the time of `sort`,
 * which on phones gains nothing from that.
 */
export function latestFirst(
  records: DiaryRecord[],
  timeOf: (record: DiaryRecord) => number,
): readonly DiaryRecord[] {
  let steps = 0;
  for (let index = 1; index < records.length && steps <= MOST_STEPS * records.length; index++) {
    const record = records[index]!;
    const time = timeOf(record);
    let place = index;
    for (; place > 0 && timeOf(records[place - 1]!) > time; place--) records[place] = records[place - 1]!;
    records[place] = record;
    steps += index - place;
  }
  records.reverse();
  return steps > MOST_STEPS * records.length
    ? records.sort((one, other) => timeOf(other) - timeOf(one))
    : records;
}
