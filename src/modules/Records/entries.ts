import { isAllDay } from '@/core/dates';
import { dayOf, getOffset } from '@/core/dates/clock';
import { getDeviceId } from '@/core/server/getDeviceId';
import { FIELDS } from '@/modules/Fields/model';
import {
  type DailyReflection,
  type DailyReflectionDraft,
  type DiaryRecord,
  findEntry,
  type PainRecord,
  type PainRecordDraft,
  type RecordDraft,
  type RecordMedications,
} from './model';
import { bufferTime, reflectionTime } from './times';

export function createEmpty(now: number): PainRecordDraft {
  return {
    id: -1,
    type: 'PainRecord',
    severity: 0,
    lengthOfPainValue: 0,
    lengthOfPainType: null,
    lengthOfPainUnit: 'Minutes',
    timeOffset: getOffset(now),
    note: '',
    updateDate: now,
    localUpdated: now,
    deviceId: getDeviceId(),
    idOnServer: 0,
    fields: Object.fromEntries(FIELDS.map((type) => [type, []])),
    medications: {},
  };
}

export function createEmptyReflection(now: number): DailyReflectionDraft {
  return {
    id: -1,
    type: 'DailyReflection',
    score: 0,
    timeOffset: getOffset(now),
    note: '',
    recordTime: reflectionTime(now, getOffset(now)),
    updateDate: now,
    localUpdated: now,
    deviceId: getDeviceId(),
    idOnServer: 0,
    fields: { meaningful_activities: [] },
  };
}

/** True when an editor holds nothing worth keeping. */
export function isEmpty(entry?: RecordDraft | null): boolean {
  if (!entry) return true;
  if (entry.note || entry.time_set) return false;
  if (entry.type === 'DailyReflection') {
    return !entry.score && !entry.fields.meaningful_activities?.length;
  }
  return (
    !entry.severity &&
    !(entry.lengthOfPainValue > 0) &&
    !entry.durationType &&
    !entry.no_medications &&
    !isPainType(entry.lengthOfPainType) &&
    Object.keys(entry.medications).length === 0 &&
    FIELDS.every((type) => !entry.fields[type]?.length)
  );
}

function isPainType(type: PainRecord['lengthOfPainType']): boolean {
  return Boolean(type) && type !== 'none';
}

/** True when nothing that the user can change differs between a stored entry and what its editor holds. */
export function isSame(stored?: DiaryRecord | null, edited?: RecordDraft | null): boolean {
  if (!stored || !edited || stored.type !== edited.type) return false;
  if (stored.note !== edited.note || stored.time_set !== edited.time_set) return false;
  if (stored.type === 'DailyReflection') {
    return (
      stored.score === (edited as DailyReflection).score &&
      sameIds(stored.fields.meaningful_activities, edited.fields.meaningful_activities)
    );
  }
  const record = edited as PainRecord;
  return (
    bufferTime(stored) === record.recordTime &&
    Number(stored.severity) === Number(record.severity) &&
    stored.lengthOfPainValue === record.lengthOfPainValue &&
    stored.lengthOfPainUnit === record.lengthOfPainUnit &&
    stored.lengthOfPainType === record.lengthOfPainType &&
    (stored.durationType ?? null) === (record.durationType ?? null) &&
    Boolean(stored.no_medications) === Boolean(record.no_medications) &&
    sameMedications(stored.medications, record.medications) &&
    FIELDS.every((type) => sameIds(stored.fields[type], record.fields[type]))
  );
}

/** True when leaving the editor would lose something that the user did. */
export function hasChanges(list: readonly DiaryRecord[], edited?: RecordDraft): boolean {
  const stored = edited?.createDate === undefined ? undefined : findEntry(list, edited.createDate);
  return stored ? !isSame(stored, edited) : !isEmpty(edited);
}

/** The reflection of a day, each on its own clock. */
export function findReflection(list: readonly DiaryRecord[], day: number): DailyReflection | undefined {
  return list.find(
    (entry): entry is DailyReflection =>
      entry.type === 'DailyReflection' && dayOf(entry.recordTime + entry.timeOffset) === day,
  );
}

function sameIds(stored: readonly number[] = [], edited: readonly number[] = []): boolean {
  return stored.length === edited.length && stored.every((id, index) => id === edited[index]);
}

/** Every edit of a medication makes a new object. */
function sameMedications(stored: RecordMedications, edited: RecordMedications): boolean {
  const keys = Object.keys(stored);
  return keys.length === Object.keys(edited).length && keys.every((key) => stored[key] === edited[key]);
}

/** True when the record starts at midnight on its own clock and lasts the whole day. */
export function isAllDayChecked(record?: RecordDraft | null): boolean {
  if (record?.type !== 'PainRecord' || !record.recordTime) return false;
  return isAllDay(record.recordTime, record.timeOffset, record.lengthOfPainValue);
}
