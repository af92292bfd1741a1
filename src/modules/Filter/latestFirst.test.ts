/*
 * Compares `latestFirst` with a plain reverse and stable sort on random stretches of an example
 * diary, and counts how often it reads the time of an entry.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import type { DiaryRecord } from '@/modules/Records/model';
import { exampleDiary, seededRandom } from '@/testing/exampleDiary';
import { latestFirst } from './latestFirst';

const random = seededRandom(7);
const somewhereIn = (list: readonly unknown[]) => Math.floor(random() * list.length);
const diary = exampleDiary({ size: 400, fields: getDefaultFields(), end: Date.UTC(2024, 5, 5) });

/** By the hour, so that many entries share their time. */
const hourOf = ({ recordTime }: DiaryRecord) => Math.floor(recordTime / 3_600_000);

test.each([0, 1, 5, 50, 400])('the order is that of a stable sort, with %i entries out of place', (moved) => {
  for (let run = 0; run < 50; run++) {
    const records = diary.slice(0, somewhereIn(diary) + 1);
    for (let move = 0; move < moved; move++) {
      records.splice(somewhereIn(records), 0, ...records.splice(somewhereIn(records), 1));
    }
    const expected = records.toReversed().sort((one, other) => hourOf(other) - hourOf(one));
    const calls = jest.fn(hourOf);
    expect(latestFirst([...records], calls)).toEqual(expected);
    // Entries in order cost two readings from the second one on, so 400 of them take 798; falling
    // back to `sort` would exceed the limit.
    if (moved === 0) expect(calls.mock.calls.length).toBeLessThan(4 * records.length);
  }
});
