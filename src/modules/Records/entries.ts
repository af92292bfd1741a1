/*
 * Builds blank drafts for the two kinds of entry and answers questions about entries: whether an
 * editor holds anything, which reflection belongs to a day, and whether a record fills its day. A
 * blank draft passes `isEmpty` until it gets content, as that check ignores the stamps, the offset
 * and the proposed time.
 */
import { isAllDay } from '@/core/dates';
import { getOffset } from '@/core/dates/clock';
import { getDeviceId } from '@/core/server/getDeviceId';
import { FIELDS } from '@/modules/Fields/model';
import { isReflection, ownDay } from './joinReflections';
import {
  type DailyReflection,
  type DailyReflectionDraft,
  type DiaryRecord,
  type PainRecord,
  type PainRecordDraft,
  type RecordDraft,
} from './model';
import { reflectionTime } from './times';

/**
 * The draft has no `recordTime` yet, so `isAllDayChecked` is false for it until a time is set.
 */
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
  // `time_set` is a boolean in a pain record and an instant in a reflection; either one, when
  // truthy, makes the entry worth keeping.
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

/**
 * An explicit 'none' counts as no answer, just like null.
 */
function isPainType(type: PainRecord['lengthOfPainType']): boolean {
  return Boolean(type) && type !== 'none';
}

/** The reflection of a day, each on its own clock. */
export function findReflection(list: readonly DiaryRecord[], day: number): DailyReflection | undefined {
  // `day` must be counted as `dayOf` counts it. If several reflections share the day, the first in
  // the list wins.
  return list.filter(isReflection).find((entry) => ownDay(entry) === day);
}

/** True when the record starts at midnight on its own clock and lasts the whole day. */
export function isAllDayChecked(record?: RecordDraft | null): boolean {
  if (record?.type !== 'PainRecord' || !record.recordTime) return false;
  return isAllDay(record.recordTime, record.timeOffset, record.lengthOfPainValue);
}
