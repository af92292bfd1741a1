import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { isSameJson } from '@/core/isSameJson';
import type { FieldsState } from '@/modules/Fields/model';
import { withoutContradictions } from './contradictions';
import { isReflection, joinReflections } from './joinReflections';
import { layEntry } from './layEntry';
import { type DiaryRecord, nextId, type RecordsAction, type RecordsState, type ServerRecord } from './model';
import { historyOf, stampAfter, versionOnServer, withoutContent } from './unsentChange';

/** That long after its save an entry was answered before any upload that is still on its way, even if it went out late. */
const SURELY_ANSWERED = 30 * MILLISECONDS_IN_DAY;

type Fetched = Extract<RecordsAction, { type: 'SYNC_RECORDS_SUCCESS' }>['payload'];
type Sent = Extract<RecordsAction, { type: 'SYNC_RECORDS_CLEAR_FLAGS' }>['payload'];

/**
 * Brings the server's entries into the diary, and lays over them what was changed here and they lack. An entry of
 * which they bring nothing new keeps its identity.
 */
export function mergeServerRecords(
  state: RecordsState,
  { records = [], lists }: Fetched,
  now: number,
): RecordsState {
  const incoming = byIdentity(records);
  const merge = (entry: DiaryRecord) => {
    const record = incoming.take(entry);
    if (record) return mergeVersions(entry, { ...record, id: entry.id }, now, lists);
    const isSafe = entry.synced && !entry.flag_updated && now - entry.localUpdated > SURELY_ANSWERED;
    return isSafe ? { ...entry, synced: undefined } : entry;
  };
  const [list, deleted] = [state.list.map(merge), state.deleted.map(merge)];
  const firstId = nextId(state);
  const added = incoming.rest().map((record, index): DiaryRecord => ({ ...record, id: firstId + index }));

  const isLive = (entry: DiaryRecord) => !entry.deleted;
  const isBack = (entry: DiaryRecord, place: number) => isLive(entry) && entry !== state.deleted[place];
  const merged = {
    list: [...list.filter(isLive), ...deleted.filter(isBack), ...added.filter(isLive)],
    deleted: [
      ...deleted.filter((entry, place) => !isBack(entry, place)),
      ...[...list, ...added].filter((entry) => entry.deleted),
    ].map(withoutContent),
  };
  const isSame = hasSameItems(merged.list, state.list) && hasSameItems(merged.deleted, state.deleted);
  return joinReflections(isSame ? state : { ...state, ...merged }, now);
}

function hasSameItems(one: readonly unknown[], other: readonly unknown[]): boolean {
  return one.length === other.length && one.every((item, place) => item === other[place]);
}

/** The server's entries, each to be taken by the one local entry that is the same. */
export function byIdentity(records: readonly ServerRecord[]) {
  const byCreateDate = new Map(records.map((record) => [record.createDate, record]));
  const all = [...byCreateDate.values()];
  const byServerId = new Map(all.map((record) => [record.idOnServer, record]));
  const taken = new Set<ServerRecord>();
  return {
    take({ createDate, idOnServer }: DiaryRecord): ServerRecord | undefined {
      const record = (idOnServer && byServerId.get(idOnServer)) || byCreateDate.get(createDate);
      if (!record || taken.has(record)) return undefined;
      taken.add(record);
      return record;
    },
    rest: () => all.filter((record) => !taken.has(record)),
  };
}

function mergeVersions(
  entry: DiaryRecord,
  record: DiaryRecord,
  now: number,
  lists?: FieldsState,
): DiaryRecord {
  if (entry.deleted || record.deleted) return mergeDeletion(entry, record, now);
  const { flag_updated, synced } = entry;
  const mine = withServerId(entry, record);
  const lead = entry.localUpdated - record.localUpdated;
  const isSame = layEntry(record, entry, record) === record && isSameJson(entry.unknown, record.unknown);
  if (lead === 0 && !flag_updated) return isSame ? mine : { ...record, synced };
  // Its own upload, of which it missed the answer, may still be overwritten.
  if (isSame) return lead === 0 && synced ? { ...record, synced } : record;
  // The server has what was changed here, or a version before that whose answer was lost.
  if (flag_updated && isMadeOf(entry, record))
    return versionOnServer(entry)?.localUpdated === record.localUpdated
      ? mine
      : { ...mine, synced: { ...record, synced: commonVersion(entry, record) } };
  // Only a server that has gone back in time holds an older version of what it was sent.
  if (!flag_updated && lead > 0 && record.localUpdated > 0) return { ...mine, flag_updated: true };
  const isOverwritten = flag_updated || (synced && record.history);
  return isOverwritten && !hasSeen(record, entry) ? layOver(record, entry, now, lists) : record;
}

/** Whether the version has seen the other one. Deleting a value changes an entry without a new stamp. */
function isMadeOf({ localUpdated, history = [] }: DiaryRecord, other: DiaryRecord): boolean {
  return localUpdated === other.localUpdated || history.includes(other.localUpdated);
}

/**
 * Whether the server's version has seen one of this device. Its history names only the latest: an answered one that is
 * older than all of them went into it, too.
 */
function hasSeen(record: DiaryRecord, mine: DiaryRecord): boolean {
  const [oldest = 0] = record.history ?? [];
  return isMadeOf(record, mine) || (!mine.flag_updated && mine.localUpdated < oldest);
}

/** The latest version from which both were made, as far as it is known. */
function commonVersion(entry: DiaryRecord, record: DiaryRecord): DiaryRecord | undefined {
  let { synced } = entry;
  while (synced?.synced && !hasSeen(record, synced)) synced = synced.synced;
  return synced;
}

/** A deletion loses to a change that it didn't know of. */
function mergeDeletion(entry: DiaryRecord, record: DiaryRecord, now: number): DiaryRecord {
  const { flag_updated, localUpdated } = entry;
  // The server keeps no history of a deleted entry. Without one, an older version would pass for a later change.
  const gone = { ...record, history: historyOf(entry) };
  if (entry.deleted && record.deleted) return entry.updateDate === record.updateDate ? entry : gone;
  if (entry.deleted) return flag_updated && isMadeOf(entry, record) ? withServerId(entry, record) : record;
  const isEdited =
    localUpdated !== record.localUpdated && localUpdated !== versionOnServer(entry)?.localUpdated;
  if (!flag_updated || !isEdited) return gone;
  const back = { ...withServerId(entry, record), localUpdated: stampAfter(now, entry, record) };
  // Its day may have another one by now, and the server may refuse a second. Without an id there it joins that one.
  return isReflection(entry) ? { ...back, idOnServer: 0 } : back;
}

/** What was changed here, laid over a version that hasn't seen it. Where both changed one answer, the later one stays. */
function layOver(record: DiaryRecord, entry: DiaryRecord, now: number, lists?: FieldsState): DiaryRecord {
  const synced = commonVersion(entry, record);
  const [earlier, later] = entry.localUpdated < record.localUpdated ? [entry, record] : [record, entry];
  const answers = layEntry(synced ?? {}, later, earlier);
  const laid = layEntry(record, answers, record);
  if (laid === record) return record;
  const merged = lists ? withoutContradictions(laid, record, lists) : laid;
  const localUpdated = stampAfter(now, later);
  return {
    ...merged,
    localUpdated,
    flag_updated: true,
    synced: { ...record, synced },
    history: historyOf(earlier, later),
  };
}

function withServerId(entry: DiaryRecord, { createDate, idOnServer }: DiaryRecord): DiaryRecord {
  const isKnown = entry.createDate === createDate && entry.idOnServer === idOnServer;
  return isKnown ? entry : { ...entry, createDate, idOnServer };
}

/**
 * Takes over what the server answered to an upload. What the user changed or deleted while the upload ran
 * stays flagged.
 */
export function clearSentFlags(state: RecordsState, { changed = [], flagsToClear }: Sent): RecordsState {
  const sent = new Map(flagsToClear.map((entry) => [entry.id, entry]));
  const serverIds = new Map(changed.map(({ id, idOnServer }) => [id, idOnServer]));
  const settle = (entry: DiaryRecord): DiaryRecord => {
    const asSent = sent.get(entry.id);
    if (asSent?.createDate !== entry.createDate) return entry;
    return { ...withoutSentFlags(entry, asSent), idOnServer: serverIds.get(entry.id) ?? entry.idOnServer };
  };
  return { ...state, list: state.list.map(settle), deleted: state.deleted.map(settle) };
}

function withoutSentFlags(entry: DiaryRecord, sent: DiaryRecord): DiaryRecord {
  const { flag_created, flag_updated, flag_deleted } = entry;
  const isUnchanged =
    entry.localUpdated === sent.localUpdated &&
    // A deleted value leaves an entry without a new time stamp.
    entry.fields === sent.fields &&
    Boolean(entry.deleted) === Boolean(sent.deleted);
  return {
    ...entry,
    flag_sent: entry.flag_sent && !isUnchanged,
    flag_created: flag_created && !sent.flag_created,
    flag_updated: flag_updated && !(sent.flag_updated && isUnchanged),
    flag_deleted: flag_deleted && !(sent.flag_deleted && isUnchanged),
  };
}
