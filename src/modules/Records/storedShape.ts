import { getOffset } from '@/core/dates/clock';
import { keepIdentity } from '@/core/keepIdentity';
import {
  listOf,
  mapOf,
  nullable,
  number,
  numeric,
  object,
  orElse,
  type Shape,
  type Shapes,
  text,
  wrong,
} from '@/core/persistence/shape';
import { type DiaryRecord, nextId, type RecordDraft, type RecordsState } from './model';
import { withoutContent } from './unsentChange';

const ids = orElse(listOf(numeric), []);

const shapes: Shapes = {
  type: text,
  recordTime: number,
  id: orElse(number, -1),
  createDate: nullable(numeric),
  timeOffset: nullable(number),
  note: orElse(text, ''),
  fields: orElse(mapOf(ids), {}),
  medications: nullable(mapOf(object())),
  severity: nullable(numeric),
  score: nullable(numeric),
  lengthOfPainValue: nullable(numeric),
};
const needed = ['type', 'recordTime'];
const members = object(shapes, needed);

/** An entry needs its type and its time; all else has a reading when it is absent. */
const entry: Shape = (value, onLoss) => {
  const checked = members(value, onLoss);
  if (checked === wrong) return wrong;
  let record = checked as DiaryRecord;
  if (record.createDate == null) record = { ...record, createDate: record.recordTime };
  if (record.timeOffset == null) record = { ...record, timeOffset: getOffset(record.recordTime) };
  if (record.type === 'PainRecord' && (!record.medications || record.lengthOfPainValue === undefined)) {
    record = {
      ...record,
      medications: record.medications ?? {},
      lengthOfPainValue: record.lengthOfPainValue ?? 0,
    };
  }
  return record;
};

const opened: Shape = (value, onLoss) => (value === undefined ? value : entry(value, onLoss));
const draftMembers = object({ ...shapes, as_opened: opened }, needed);

/** What an editor held has no identity before its first save. */
const draft: Shape = (value, onLoss) => {
  const checked = draftMembers(value, onLoss);
  if (checked === wrong) return wrong;
  const record = checked as RecordDraft;
  return record.type === 'PainRecord' && !record.medications ? { ...record, medications: {} } : record;
};

const tombstoneMembers = object({
  id: orElse(number, -1),
  fields: orElse(mapOf(ids), {}),
  medications: nullable(mapOf(object())),
});

/** The server may tell no more of a deleted entry than which one it was. */
const tombstone: Shape = (value, onLoss) => {
  const record = tombstoneMembers(value, onLoss) as DiaryRecord | typeof wrong;
  if (record === wrong || (record.createDate == null && !record.idOnServer)) return wrong;
  return record.type === 'PainRecord' && !record.medications ? { ...record, medications: {} } : record;
};

export const recordsShapes: Shapes = {
  begun: mapOf(draft),
  list: listOf(entry),
  deleted: listOf(tombstone),
  overlays: mapOf(listOf(text)),
};

/**
 * Entries that were unreadable for a while come back beside what was written meanwhile: a sync may have fetched
 * them again, or their deletion, and new entries may have taken their numbers.
 */
export function withoutDoubles(state: RecordsState): RecordsState {
  const taken = new Set<number>();
  let free = nextId(state);
  const tidy = (entries: readonly DiaryRecord[]) => {
    const tidied = latestCopies(entries).map((record) => {
      if (record.id < 0 || taken.has(record.id)) return { ...record, id: free++ };
      taken.add(record.id);
      return record;
    });
    return entries.every((record, index) => record === tidied[index]) ? entries : tidied;
  };
  // Earlier versions of the app kept all that a deleted entry had said.
  const deleted = keepIdentity(state.deleted, state.deleted.map(withoutContent));
  return { ...state, list: tidy(undeleted(state)), deleted: tidy(deleted) };
}

function undeleted({ list, deleted }: RecordsState): readonly DiaryRecord[] {
  const gone = new Map(deleted.map((record) => [record.idOnServer, record]));
  const isGone = ({ idOnServer, createDate, localUpdated }: DiaryRecord) => {
    const deletion = idOnServer ? gone.get(idOnServer) : undefined;
    return deletion?.createDate === createDate && deletion.localUpdated >= localUpdated;
  };
  return list.some(isGone) ? list.filter((record) => !isGone(record)) : list;
}

function latestCopies(entries: readonly DiaryRecord[]): readonly DiaryRecord[] {
  const latest = new Map<number | undefined, DiaryRecord>();
  const older = new Set<DiaryRecord>();
  entries.forEach((record) => {
    if (!record.idOnServer) return;
    const other = latest.get(record.idOnServer);
    if (other && other.createDate === record.createDate) {
      older.add(other.localUpdated > record.localUpdated ? record : other);
    }
    if (!older.has(record)) latest.set(record.idOnServer, record);
  });
  return older.size === 0 ? entries : entries.filter((record) => !older.has(record));
}
