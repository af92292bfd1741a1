import { MILLISECONDS_IN_DAY, timeOfDay } from '../../core/dates/clock';
import { getOffset } from '../../core/dates/offset';
import { getDeviceId } from '../Auth/getDeviceId';
import { FIELDS } from '../Fields/model';
import type {
  DailyReflection,
  DailyReflectionDraft,
  PainRecord,
  PainRecordDraft,
  RecordDraft,
  RecordMedications,
} from './model';
import { reflectionTime } from './times';

export const SECONDS_IN_DAY = MILLISECONDS_IN_DAY / 1000;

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
  if (entry.note) return false;
  if (entry.type === 'DailyReflection') {
    return !(entry.score > 0) && !entry.fields.meaningful_activities?.length;
  }
  return (
    !(entry.severity > 0) &&
    !(entry.lengthOfPainValue > 0) &&
    !entry.time_set &&
    !isPainType(entry.lengthOfPainType) &&
    Object.keys(entry.medications).length === 0 &&
    FIELDS.every((type) => !entry.fields[type]?.length)
  );
}

function isPainType(type: PainRecord['lengthOfPainType']): boolean {
  return Boolean(type) && type !== 'none';
}

/** True when nothing that the user can change differs. Its time counts only through `time_set`. */
export function isSame(stored?: RecordDraft | null, edited?: RecordDraft | null): boolean {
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
    Number(stored.severity) === Number(record.severity) &&
    stored.lengthOfPainValue === record.lengthOfPainValue &&
    stored.lengthOfPainType === record.lengthOfPainType &&
    sameMedications(stored.medications, record.medications) &&
    FIELDS.every((type) => sameIds(stored.fields[type], record.fields[type]))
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
  const isMidnight = timeOfDay(record.recordTime + record.timeOffset) < 60_000;
  return isMidnight && record.lengthOfPainValue === SECONDS_IN_DAY;
}
