/*
 * Translates one diary entry between the form that the app keeps and the record that the server
 * exchanges. Both kinds of entry travel in the same record type, and pain_record_type in the
 * content tells them apart. Field values and medications are handed to valuesToServer and
 * valuesToLocal, which need the index of the current lists. Members that the app doesn't know are
 * set aside in unknown when reading and spread back when sending, so the two directions must stay
 * in step.
 */
import { getOffset } from '@/core/dates/clock';
import { type ApiEntryRecord, contentMembers, type RecordContent } from '@/core/server/operations/records';
import type { DiaryRecord, PainRecord, ServerRecord } from '@/modules/Records/model';
import { SECONDS_IN_DAY } from '@/modules/Records/times';
import { type FieldNameIndex, unknownIn, valuesToLocal, valuesToServer } from './entryValues';

/** Ids and medications that the lists don't hold are left out. What only a newer app knows is put back. */
export function recordToServer(record: ServerRecord, index: FieldNameIndex): ApiEntryRecord {
  // An entry without an id is sent with record_id 0. The unknown members come first in the
  // content, so that a member the app knows overrides a remembered one of the same name.
  return {
    record_type: 'pain_record',
    record_id: record.idOnServer ?? 0,
    created: record.createDate,
    updated_local: record.localUpdated,
    content: {
      ...record.unknown?.members,
      pain_record_type: record.type,
      notes: record.note,
      device_id: record.deviceId,
      time_offset: record.timeOffset,
      timing: record.recordTime,
      deleted: record.deleted ? 1 : 0,
      history: record.history,
      ...(record.type === 'DailyReflection'
        ? { severity: record.score }
        : {
            severity: record.severity,
            no_medications: record.no_medications ? 1 : 0,
            pain_duration: record.lengthOfPainValue,
            pain_duration_unit: record.lengthOfPainUnit,
            pain_duration_type: record.durationType,
            pain_type: record.lengthOfPainType,
          }),
      ...valuesToServer(record, index),
    },
  };
}

/** These say nothing about a reflection that this app understands. */
const painMembers = [
  'no_medications',
  'pain_duration',
  'pain_duration_unit',
  'pain_duration_type',
  'pain_type',
];
/**
 * A member that is missing from the set of its kind is kept as unknown. So pain_type on a
 * reflection is remembered and sent back instead of being lost. A new member that only pain
 * records use belongs in painMembers too.
 */
const knownMembers = {
  PainRecord: contentMembers,
  DailyReflection: new Set([...contentMembers].filter((name) => !painMembers.includes(name))),
};

/** What the server lacks, as in a deleted entry, gets a default. */
export function recordToLocal(record: ApiEntryRecord, index: FieldNameIndex): ServerRecord {
  const { content } = record;
  const { fields, medications, ...unlisted } = valuesToLocal(content, index);
  const members = unknownIn(content, knownMembers[content.pain_record_type]);
  // Adds to what valuesToLocal set aside rather than replacing it.
  const unknown = members ? { ...unlisted.unknown, members } : unlisted.unknown;
  const severity = content.severity ?? null;
  // The device id and the history are spread in conditionally, so that the key is absent, not
  // undefined, when the server sends none.
  const entry = {
    idOnServer: record.record_id,
    createDate: record.created,
    updateDate: record.updated ?? 0,
    localUpdated: record.updated_local ?? 0,
    ...timeOf(record),
    note: content.notes ?? '',
    ...(content.device_id != null && { deviceId: content.device_id }),
    deleted: isDeleted(record),
    ...(content.history && { history: content.history }),
    fields,
    ...(unknown && { unknown }),
  };
  if (content.pain_record_type === 'DailyReflection')
    return { ...entry, type: 'DailyReflection', score: severity };
  return {
    ...entry,
    ...durationToLocal(content),
    type: 'PainRecord',
    severity,
    lengthOfPainType: content.pain_type || null,
    no_medications: (content.no_medications ?? 0) > 0,
    medications,
  };
}

function isDeleted({ content }: ApiEntryRecord): boolean {
  return (content.deleted ?? 0) > 0;
}

function timeOf({ created, content }: ApiEntryRecord): Pick<DiaryRecord, 'recordTime' | 'timeOffset'> {
  // A timing of 0 is kept, since only null or undefined falls back to the creation time. Fractions
  // are cut off.
  const recordTime = Math.trunc(content.timing ?? created);
  // The fallback asks for the offset at the time of the entry, not at the present moment.
  return { recordTime, timeOffset: content.time_offset ?? getOffset(recordTime) };
}

function durationToLocal(
  content: RecordContent,
): Pick<PainRecord, 'lengthOfPainValue' | 'lengthOfPainUnit' | 'durationType'> {
  // The server may send text, a fraction or nothing: '86400' gives 86400, 900.5 gives 900, and a
  // missing value gives NaN and so 0.
  const seconds = Number.parseInt(String(content.pain_duration), 10) || 0;
  const impliedType = seconds === SECONDS_IN_DAY ? 'all_day' : seconds > 0 ? 'duration' : null;
  return {
    lengthOfPainValue: seconds,
    lengthOfPainUnit: content.pain_duration_unit || null,
    durationType: content.pain_duration_type || impliedType,
  };
}
