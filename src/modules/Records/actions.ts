import { dayOf, getOffset } from '@/core/dates/clock';
import { trackAddDailyReflection, trackAddPainRecord, trackGoal } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { applyEdits, toDraft } from './applyEdits';
import { draftsOf } from './begun';
import { setCurrentSeverity, setCurrentTime, setTimeOffset } from './editing';
import { createEmpty, createEmptyReflection, findReflection } from './entries';
import {
  type DailyReflectionDraft,
  type DiaryRecord,
  type EditorKind,
  findEntry,
  type RecordDraft,
  type RecordsAction,
  type TimedDraft,
} from './model';
import { reflectionTime } from './times';
import { stampAfter } from './unsentChange';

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
    const isKept = exact || entry.type === 'PainRecord' || entry.createDate !== undefined;
    const draft = toDraft(isKept ? entry : reflectionOfDay(entry, getState().records.list));
    const payload = draft.type === 'PainRecord' ? { record: draft } : { reflection: draft };
    dispatch({ type: 'PREPARE_NEW_RECORD', payload });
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
      // Nobody set the copy's end: only the length is known, and it stays when the start is corrected.
      ...(entry.type === 'PainRecord' &&
        entry.durationType === 'end_date' && { durationType: 'duration' as const }),
    };
    return dispatch(setRecordToEdit(copy, true));
  };
}

/** Empties the buffers for the next new entries, but for what was being written when the screens closed. */
export function prepareNewEntries(): AppThunk {
  return (dispatch, getState) => {
    const begun = draftsOf(getState().records.begun);
    if (!begun.record) dispatch(closeEditor('record'));
    if (!begun.reflection) dispatch(closeEditor('reflection'));
  };
}

/** Forgets what an editor holds. */
export function closeEditor(kind: EditorKind): AppThunk {
  return (dispatch) => {
    dispatch({ type: 'ENTRY_EDITOR_CLOSED', payload: kind });
    void dispatch(kind === 'record' ? emptyPainRecord() : clearDailyReflection());
  };
}

/** Stores what was changed in the record editor. Starts no sync: the editor does. */
export function saveRecord(): AppThunk<Promise<void>> {
  return async (dispatch, getState, { now }) => {
    const { records, sync: lastSync } = getState();
    const time = now();
    const draft = records.current.record ?? createEmpty(time);
    const { recordTime = time, updateDate, severity } = draft;

    if (draft.recordTime === undefined) dispatch(setCurrentTime(time));
    if (draft.createDate === undefined) {
      trackAddPainRecord();
      dispatch(setTimeOffset(getOffset(recordTime)));
    }
    if (severity !== null) dispatch(setCurrentSeverity(Math.round(severity)));
    const newest = Math.max(updateDate ? updateDate + 1 : 0, lastSync.last_updated);
    dispatch(storeEdits('SAVE_RECORD_SUCCESS', { ...draft, recordTime }, time, { updateDate: newest }));
  };
}

/** Stores what was changed in the reflection editor. */
export function saveDailyReflection(): AppThunk<Promise<void>> {
  return async (dispatch, getState, { now }) => {
    const time = now();
    const draft = getState().records.current.reflection ?? createEmptyReflection(time);
    if (draft.createDate === undefined) trackAddDailyReflection();
    dispatch(storeEdits('SAVE_DAILY_REFLECTION_SUCCESS', draft, time));
  };
}

/** Saves what was being written. After the screens have failed, its editor may lead straight back to the failure. */
export function saveBegun(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { record, reflection } = draftsOf(getState().records.begun);
    if (record) await dispatch(saveRecord());
    if (reflection) await dispatch(saveDailyReflection());
  };
}

function storeEdits(
  type: 'SAVE_RECORD_SUCCESS' | 'SAVE_DAILY_REFLECTION_SUCCESS',
  draft: TimedDraft,
  now: number,
  stamp?: Pick<DiaryRecord, 'updateDate'>,
): AppThunk {
  return (dispatch, getState) => {
    const { records, fields } = getState();
    const stored = findStored(draft, records.list);
    const entry = applyEdits(draft, stored, fields);
    if (!entry) return;
    const payload = { ...entry, ...stamp, ...identityOf(stored), localUpdated: stampAfter(now, stored) };
    dispatch({ type, payload, now, shouldFilter: true });
  };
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
