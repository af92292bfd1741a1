import type { ApiEntryRecord } from '@/core/server/operations/records';
import type { DiaryRecord, RecordsState } from '@/modules/Records/model';
import { type FieldNameIndex, hasSameContent, recordToLocal, timeOf } from '../recordFormat';
import { isLiveServerReflection, isReflection, outranked, ownDay } from '../reflections';

export interface Upload {
  /** As the diary holds it. */
  readonly entry: DiaryRecord;
  /** The same with the identity that it has on the server, as far as the fetch tells. */
  readonly sent: DiaryRecord;
  /** Without a call, the entry is settled as it is. */
  readonly call?: 'delete' | 'update' | 'create';
}

/** Decides what the server is told about each entry that changed on this device. */
export function planUpload(
  { list, deleted }: Pick<RecordsState, 'list' | 'deleted'>,
  fetched: readonly ApiEntryRecord[],
  index: FieldNameIndex,
): Upload[] {
  const isFlagged = (entry: DiaryRecord) => entry.flag_updated;
  const byCreated = new Map(fetched.map((record) => [record.created, record]));
  const uploads = [...list.filter(isFlagged), ...deleted.filter(isFlagged)].flatMap((entry): Upload | [] => {
    if (entry.idOnServer) return { entry, sent: entry, call: entry.flag_deleted ? 'delete' : 'update' };
    // The server may have it all the same: the answer to its creation was lost.
    const known = byCreated.get(entry.createDate);
    if (known) return asVersionOf(known, entry, entry, index);
    return entry.deleted ? [] : { entry, sent: entry, call: 'create' };
  });
  return joinServerReflections(oneReflectionPerDay(uploads), fetched, index);
}

/** Gives an entry the identity of a server record, which it overwrites unless that one is newer. */
function asVersionOf(
  record: ApiEntryRecord,
  entry: DiaryRecord,
  version: DiaryRecord,
  index: FieldNameIndex,
): Upload {
  const sent = { ...version, idOnServer: record.record_id, createDate: record.created };
  if (entry.deleted) return { entry, sent, call: 'delete' };
  const known = recordToLocal(record, index);
  const overwrites =
    sent.localUpdated > known.localUpdated ||
    (sent.localUpdated === known.localUpdated && !known.deleted && !hasSameContent(sent, known, index));
  return { entry, sent, call: overwrites ? 'update' : undefined };
}

/** Of a day's unsent reflections only the one created last goes up; the others stay on this device. */
function oneReflectionPerDay(uploads: readonly Upload[]): Upload[] {
  const written = uploads.filter(({ call }) => call === 'create' || call === 'update');
  const dropped = outranked(
    written.map(({ entry }) => entry).filter(isReflection),
    (one, other) => one.createDate > other.createDate,
  );
  return uploads.map((upload) => (dropped.has(upload.entry) ? { ...upload, call: undefined } : upload));
}

/** A new reflection becomes the one that the server has for its day. One that has a server id keeps it. */
function joinServerReflections(
  uploads: readonly Upload[],
  fetched: readonly ApiEntryRecord[],
  index: FieldNameIndex,
): Upload[] {
  // What this pass deletes, or moves to another day, no longer takes its day.
  const rewritten = new Set(uploads.filter(({ call }) => call).map(({ sent }) => sent.idOnServer));
  const byDay = new Map<number, ApiEntryRecord>();
  for (const record of fetched.filter(isLiveServerReflection)) {
    const day = ownDay(timeOf(record));
    if (!rewritten.has(record.record_id) && !byDay.has(day)) byDay.set(day, record);
  }
  return uploads.map((upload) => {
    const { entry, call } = upload;
    const record = call === 'create' && isReflection(entry) && byDay.get(ownDay(entry));
    if (!record) return upload;
    const { timeOffset } = timeOf(record);
    const recordTime = entry.recordTime + entry.timeOffset - timeOffset;
    return asVersionOf(record, entry, { ...entry, recordTime, timeOffset }, index);
  });
}
