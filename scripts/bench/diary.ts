import { getDefaultFields } from '../../src/modules/Fields/defaults';
import type { DiaryRecord } from '../../src/modules/Records/model';
import { exampleDiary } from '../../src/testing/exampleDiary';

export const sizes = [10, 20_000];

const note = 'The pain came up during the night and eased after a warm bath. '.repeat(8);

/** A diary whose entries take about 1 KB each, as they do for people who write notes. */
export function diaryOf(size: number): DiaryRecord[] {
  const diary = exampleDiary({ size, fields: getDefaultFields(), end: Date.now() });
  return diary.map((record) => ({ ...record, note: record.note + note }));
}
