import type { DiaryRecord } from './model';

const LONGEST_HISTORY = 20;

/** The versions that went into one made of these. */
export function historyOf(...versions: readonly Pick<DiaryRecord, 'history' | 'localUpdated'>[]): number[] {
  const stamps = versions.flatMap(({ history = [], localUpdated }) => [...history, localUpdated]);
  return [...new Set(stamps)].sort((one, other) => one - other).slice(-LONGEST_HISTORY);
}

/** What a change on this device makes of an entry. */
export function asChanged<Entry extends DiaryRecord>(before: DiaryRecord, after: Entry): Entry {
  const synced = before.synced ?? (before.flag_updated ? undefined : before);
  return { ...after, flag_updated: true, synced, history: historyOf(before) };
}

export function asDeleted(entry: DiaryRecord): DiaryRecord {
  return asChanged(entry, { ...entry, deleted: true, flag_deleted: true });
}
