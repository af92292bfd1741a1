import type { ApiEntryRecord } from '@/core/server/operations/records';
import { isNewOnDay, isReflection, ownDay } from '@/modules/Records/joinReflections';
import type { DiaryRecord, RecordsState } from '@/modules/Records/model';
import { versionOnServer } from '@/modules/Records/unsentChange';
import type { FieldNameIndex } from '../entryValues';
import { recordToServer } from '../recordFormat';

/** The ways to tell the server of an entry, in the order in which they are taken. */
export const calls = ['delete', 'update', 'create'] as const;
export type Call = (typeof calls)[number];
export type Uploads = Readonly<Record<Call, readonly DiaryRecord[]>>;

/** Sorts the entries that changed on this device by what the server is told about them. */
export function planUpload({ list, deleted }: Pick<RecordsState, 'list' | 'deleted'>): Uploads {
  const unsent = list.filter(({ flag_updated }) => flag_updated);
  const update = leaversFirst(unsent.filter(({ idOnServer }) => idOnServer));
  // A deleted reflection may have been joined with the one that the server has on its day: it leaves only once that
  // one has its text there. One that was moved to the day has to find it free.
  const onTheirDay = update.filter(isReflection).filter((entry) => !isNewOnDay(entry));
  const joinedDays = new Set(onTheirDay.map(ownDay));
  const isWaiting = (entry: DiaryRecord) => isReflection(entry) && joinedDays.has(ownDay(entry));
  return {
    delete: deleted.filter((entry) => entry.flag_updated && entry.idOnServer && !isWaiting(entry)),
    update,
    create: unsent.filter(({ idOnServer }) => !idOnServer),
  };
}

/** A reflection leaves its day before another one moves there: the server may refuse a second. */
function leaversFirst(entries: readonly DiaryRecord[]): DiaryRecord[] {
  const moved = entries.filter(isReflection).filter(isNewOnDay);
  const leavers = new Map(moved.map((entry) => [ownDay(versionOnServer(entry) ?? entry), entry]));
  const ordered = new Set<DiaryRecord>();
  for (const entry of entries) {
    const chain = [entry];
    let leaver = isReflection(entry) && leavers.get(ownDay(entry));
    while (leaver && !chain.includes(leaver)) {
      chain.unshift(leaver);
      leaver = leavers.get(ownDay(leaver));
    }
    chain.forEach((each) => ordered.add(each));
  }
  return [...ordered];
}

interface Batch {
  readonly entries: readonly DiaryRecord[];
  readonly records: readonly ApiEntryRecord[];
}

const encoder = new TextEncoder();
const MOST_ENTRIES = 300;
/** Of 500 KB, which take two seconds on a weak line; the rest is for what surrounds the entries. */
const MOST_BYTES = 490_000;

/** The entries in the server's form, in portions that arrive in time over a weak line. */
export function* inBatches(entries: readonly DiaryRecord[], index: FieldNameIndex): Generator<Batch> {
  let batch = { entries: [] as DiaryRecord[], records: [] as ApiEntryRecord[] };
  let bytes = 0;
  for (const entry of entries) {
    const record = recordToServer(entry, index);
    const size = encoder.encode(JSON.stringify(record)).length;
    if (batch.entries.length === MOST_ENTRIES || (bytes > 0 && bytes + size > MOST_BYTES)) {
      yield batch;
      batch = { entries: [], records: [] };
      bytes = 0;
    }
    batch.entries.push(entry);
    batch.records.push(record);
    bytes += size;
  }
  if (batch.entries.length > 0) yield batch;
}
