import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { keepIdentity } from '@/core/keepIdentity';
import type { DiaryRecord } from './model';

/** More than anyone saves one entry without a network, so that only what every device has seen drops out. */
const LONGEST_HISTORY = 100;

/**
 * The `localUpdated` of a version made of others. It is the greatest, as that wins on the server. Two devices whose
 * clocks are behind would agree on the next number, and then on who has seen whose changes.
 */
export function stampAfter(now: number, ...versions: readonly (DiaryRecord | undefined)[]): number {
  const latest = Math.max(0, ...versions.map((version) => version?.localUpdated || 0));
  return latest < now ? now : latest + 1 + (now % 1000);
}

/** The versions that went into one made of these. */
export function historyOf(...versions: readonly DiaryRecord[]): number[] {
  const stamps = versions.flatMap(({ history = [], localUpdated }) => [...history, localUpdated]);
  return [...new Set(stamps)].sort((one, other) => one - other).slice(-LONGEST_HISTORY);
}

/**
 * What a change on this device makes of an entry. A version that went out without an answer is remembered too:
 * another device may have gone on from there.
 */
export function asChanged<Entry extends DiaryRecord>(before: DiaryRecord, after: Entry): Entry {
  const version = before.flag_updated && !before.flag_sent ? before.synced : before;
  const synced = version && withoutOldVersions(version, after, after.localUpdated);
  return { ...after, flag_updated: true, flag_sent: undefined, synced, history: historyOf(before) };
}

/**
 * Whatever another device sends now is made of the versions that were answered a day ago, so those before them can
 * go. A version was answered before the next one was saved.
 */
function withoutOldVersions(version: DiaryRecord, next: DiaryRecord, now: number): DiaryRecord {
  if (!version.synced) return version;
  const isOld = !version.flag_updated && now - next.localUpdated > MILLISECONDS_IN_DAY;
  return { ...version, synced: isOld ? undefined : withoutOldVersions(version.synced, version, now) };
}

/** The latest version that the server is known to have had. */
export function versionOnServer(entry: DiaryRecord): DiaryRecord | undefined {
  let version: DiaryRecord | undefined = entry;
  while (version?.flag_updated) version = version.synced;
  return version;
}

export function asDeleted(entry: DiaryRecord): DiaryRecord {
  return withoutContent(asChanged(entry, { ...entry, deleted: true, flag_deleted: true }));
}

/**
 * What stays of a deleted entry: which one it was, its times, and what the server still has to hear. Should the
 * deletion lose to a change made elsewhere, the entry returns as the server has it.
 */
export function withoutContent(entry: DiaryRecord): DiaryRecord {
  const { id, idOnServer, createDate, updateDate, localUpdated, recordTime, timeOffset, history } = entry;
  const { deleted, flag_created, flag_updated, flag_deleted } = entry;
  const bare = {
    ...{ id, idOnServer, createDate, updateDate, localUpdated, recordTime, timeOffset, history },
    ...{ deleted, flag_created, flag_updated, flag_deleted },
    note: '',
    fields: {},
  };
  return keepIdentity<DiaryRecord>(
    entry,
    entry.type === 'DailyReflection'
      ? { ...bare, type: entry.type, score: null }
      : { ...bare, type: entry.type, severity: null, lengthOfPainValue: 0, medications: {} },
  );
}
