import { dayOf, getOffset } from '@/core/dates/clock';
import { trackAddDailyReflection, trackAddPainRecord, trackGoal } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppAction, AppThunk } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { setCurrentSeverity, setCurrentTime, setTimeOffset } from './editing';
import { createEmpty, createEmptyReflection, findReflection, isAllDayChecked } from './entries';
import {
  type DailyReflection,
  type DailyReflectionDraft,
  type DiaryRecord,
  findEntry,
  type PainRecordDraft,
  type RecordDraft,
  type RecordsAction,
  type TimedDraft,
} from './model';
import { bufferTime, instantOf, reflectionTime, SECONDS_IN_DAY, startOfOwnDay } from './times';

export function emptyPainRecord(): AppThunk<Promise<void>> {
  return async (dispatch, _getState, { now }) => {
    dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record: createEmpty(now()) } });
  };
}

export function emptyDailyReflection(exact: boolean): AppThunk<Promise<void>> {
  return (dispatch, _getState, { now }) => dispatch(setRecordToEdit(createEmptyReflection(now()), exact));
}

export function clearDailyReflection(): AppThunk<Promise<void>> {
  return emptyDailyReflection(true);
}

/**
 * Puts a copy of an entry into its editor. A day has one reflection: instead of a new one, the one that the day
 * already has is opened, unless `exact` is set.
 */
export function setRecordToEdit(entry: TimedDraft, exact = false): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (entry.type === 'PainRecord') {
      const record = { ...entry, recordTime: bufferTime(entry), allDayChecked: isAllDayChecked(entry) };
      dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record } });
      return;
    }
    const isKept = exact || entry.createDate !== undefined;
    const reflection = isKept ? entry : reflectionOfDay(entry, getState().records.list);
    dispatch({
      type: 'PREPARE_NEW_RECORD',
      payload: { reflection: { ...reflection, recordTime: bufferTime(reflection) } },
    });
  };
}

function reflectionOfDay(entry: DailyReflectionDraft, list: readonly DiaryRecord[]): DailyReflectionDraft {
  const recordTime = reflectionTime(entry.recordTime, entry.timeOffset);
  return findReflection(list, dayOf(recordTime + entry.timeOffset)) ?? { ...entry, recordTime };
}

export function setRecordToDuplicate(entry: DiaryRecord): AppThunk<Promise<void>> {
  return (dispatch, _getState, { now }) => {
    const time = now();
    const recordTime = entry.type === 'DailyReflection' ? reflectionTime(time, getOffset(time)) : time;
    const copy = {
      ...entry,
      id: -1,
      createDate: undefined,
      idOnServer: undefined,
      isDuplicate: true,
      recordTime,
      timeOffset: getOffset(time),
    };
    return dispatch(setRecordToEdit(copy, true));
  };
}

/** Stores what the record editor holds. Starts no sync: the editor does. */
export function saveRecord(): AppThunk<Promise<void>> {
  return async (dispatch, getState, { now }) => {
    const { records, sync: lastSync } = getState();
    const time = now();
    const draft = records.current.record ?? createEmpty(time);
    const stored = findStored(draft, records.list);
    const isNew = draft.createDate === undefined;
    const editedTime = draft.recordTime ?? time;
    const timeOffset = isNew ? getOffset(editedTime) : draft.timeOffset;
    const severity = whole(draft.severity);

    if (draft.recordTime === undefined) dispatch(setCurrentTime(time));
    if (isNew) {
      trackAddPainRecord();
      dispatch(setTimeOffset(timeOffset));
    }
    if (severity !== null) dispatch(setCurrentSeverity(severity));
    dispatch({
      type: 'SAVE_RECORD_SUCCESS',
      payload: {
        ...draft,
        ...identityOf(stored),
        ...durationOf(draft),
        severity,
        timeOffset,
        recordTime:
          draft.durationType === 'all_day'
            ? startOfOwnDay(editedTime, timeOffset)
            : ownInstant(editedTime, timeOffset, stored),
        updateDate: Math.max(draft.updateDate ? draft.updateDate + 1 : 0, lastSync.last_updated),
        localUpdated: saveStamp(time, stored),
        isDuplicate: undefined,
      },
      now: time,
      shouldFilter: true,
    });
  };
}

function whole(value: number | null): number | null {
  return value && Math.round(value);
}

function durationOf(draft: PainRecordDraft) {
  const { durationType, lengthOfPainValue, lengthOfPainUnit } = draft;
  if (!durationType) return { lengthOfPainValue: 0, lengthOfPainUnit: null, allDayChecked: false };
  const allDayChecked = durationType === 'all_day';
  return {
    lengthOfPainValue: allDayChecked ? SECONDS_IN_DAY : lengthOfPainValue,
    lengthOfPainUnit: lengthOfPainUnit ?? ('Minutes' as const),
    allDayChecked,
  };
}

export function saveDailyReflection(): AppThunk<Promise<void>> {
  return async (dispatch, getState, { now }) => {
    const { records } = getState();
    const time = now();
    const draft = records.current.reflection ?? createEmptyReflection(time);
    const stored = findStored(draft, records.list);
    const isNew = draft.createDate === undefined;
    const timeOffset = isNew ? getOffset(draft.recordTime) : draft.timeOffset;

    if (isNew) trackAddDailyReflection();
    dispatch({
      type: 'SAVE_DAILY_REFLECTION_SUCCESS',
      payload: {
        ...draft,
        ...identityOf(stored),
        score: whole(draft.score),
        timeOffset,
        recordTime: ownInstant(draft.recordTime, timeOffset, stored),
        localUpdated: saveStamp(time, stored),
        isDuplicate: undefined,
      },
      now: time,
      shouldFilter: true,
    });
  };
}

/** The greater stamp wins on the server: an edit must beat what it replaces, even when the clock is behind. */
function saveStamp(time: number, stored?: DiaryRecord): number {
  return Math.max(time, (stored?.localUpdated || 0) + 1);
}

function findStored({ createDate }: RecordDraft, list: readonly DiaryRecord[]): DiaryRecord | undefined {
  return createDate === undefined ? undefined : findEntry(list, createDate);
}

/**
 * The stored entry may have got its server id since its copy went into the editor. When a sync removed it
 * meanwhile, what the user wrote becomes a new entry.
 */
function identityOf(stored?: DiaryRecord) {
  return {
    id: stored?.id ?? -1,
    createDate: stored?.createDate,
    idOnServer: stored?.idOnServer ?? 0,
    flag_created: stored?.flag_created,
  };
}

/** A time that the user left alone stays exact, also where the device's clock can't show it. */
function ownInstant(editedTime: number, timeOffset: number, stored?: DiaryRecord): number {
  const isUntouched = stored && editedTime === bufferTime(stored);
  return isUntouched ? stored.recordTime : instantOf(editedTime, timeOffset);
}

export function deleteRecord(entry: DiaryRecord): AppThunk<Promise<void>> {
  return async (dispatch, _getState, { now }) => {
    dispatch({ type: 'DELETE_RECORD', payload: entry, now: now(), shouldFilter: true });
    trackGoal(entry.type === 'PainRecord' ? 'Pain Record Delete' : 'Daily Reflection Record Delete');
    void dispatch(sync());
  };
}

export function deleteOfflineMedicationFromRecords(nid: MedicationId): RecordsAction {
  return { type: 'DELETE_OFFLINE_MEDICATION_FROM_RECORDS', payload: nid };
}

/** Repair: the server lost the entry, so the next sync creates it there again. */
export function fixRecord(entry: DiaryRecord): AppAction {
  const payload = { ...entry, idOnServer: 0, flag_created: true, flag_updated: true };
  return { type: 'SAVE_RECORD_SUCCESS', payload, shouldFilter: true };
}

/** Repair: without a server id there is no deletion to send. */
export function fixDeletedRecord(entry: DiaryRecord): AppAction {
  const payload = { ...entry, idOnServer: 0, flag_deleted: true };
  return { type: 'SAVE_DELETED_RECORD_SUCCESS', payload, shouldFilter: true };
}

/** Repair: takes a corrected reflection. */
export function fixDailyReflection(entry: DailyReflection): AppAction {
  return { type: 'SAVE_RECORD_SUCCESS', payload: entry, shouldFilter: true };
}
