import { byIdentity } from './merge';
import type { DiaryRecord, RecordsState, ServerRecord } from './model';
import { historyOf } from './unsentChange';

/** What a server holds of the entries. Without them it is any server, also the one that has had them. */
export interface EntriesOnServer {
  readonly entries?: readonly ServerRecord[];
  /** The ids of those that this build can't read. */
  readonly unreadable: ReadonlySet<number>;
  /** The server's time up to which this device has fetched them. */
  readonly since: number;
}

/** Makes unsent whatever the server lacks or holds in another version. The next merge then chooses between the two. */
export function unsendEntries(
  state: RecordsState,
  { entries, unreadable, since }: EntriesOnServer,
): RecordsState {
  const onServer = entries && byIdentity(entries);
  function unsend(entry: DiaryRecord): DiaryRecord {
    if (!onServer) return asInDoubt(entry);
    const copy = onServer.take(entry);
    if (!copy) return unreadable.has(entry.idOnServer ?? 0) ? entry : asNew(entry);
    const isSame = copy.localUpdated === entry.localUpdated && !copy.deleted === !entry.deleted;
    const isGone = copy.deleted && copy.localUpdated >= entry.localUpdated && !entry.flag_updated;
    if (isSame || isGone) return entry;
    const unsent = { ...asNew(entry), idOnServer: copy.idOnServer, flag_created: false };
    // A version that has been there since before the last fetch went into the one that is here.
    return copy.updateDate > since ? unsent : { ...unsent, history: historyOf(copy as DiaryRecord, entry) };
  }
  return { ...state, list: state.list.map(unsend), deleted: state.deleted.map(unsend) };
}

/** As if it had never been sent. What the server had of it says nothing about what it has now. */
function asNew(entry: DiaryRecord): DiaryRecord {
  return { ...asInDoubt(entry), flag_sent: undefined, synced: undefined };
}

/** As if the answers to all that was sent had been lost. */
function asInDoubt(entry: DiaryRecord): DiaryRecord {
  const flag_sent = !entry.flag_updated || entry.flag_sent;
  const unsent = { idOnServer: 0, flag_updated: true, flag_sent };
  return { ...entry, ...unsent, ...(entry.deleted ? { flag_deleted: true } : { flag_created: true }) };
}
