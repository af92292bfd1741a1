import { clockReading, dayOf } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import { getNothingFieldId } from '@/modules/Fields/display';
import type { FieldType } from '@/modules/Fields/model';
import type { Medication, MedicationId } from '@/modules/Meds/model';
import { secondsBetween } from './duration';
import type {
  DurationType,
  DurationUnit,
  EffectType,
  PainRecordDraft,
  PainType,
  RecordsAction,
} from './model';
import { latestTime, SECONDS_IN_DAY, timeOnChosenDay } from './times';

/** What the editors change while an entry is open. Nothing of it is stored before the entry is saved. */

export function setCurrentTime(time: number, draft = false): RecordsAction {
  return { type: 'SET_RECORD_TIME', payload: { time, time_set: !draft } };
}

type Timing = Partial<PainRecordDraft>;

const dayAt = (time: number) => dayOf(clockReading(time));

/** What a picked time of day means. Only in a new record of today, whose day nobody chose, may that be yesterday's. */
function meantTime(time: number, record: Timing, now: number): number {
  const { createDate, recordTime = now, pickedFor = dayAt(recordTime) } = record;
  return createDate === undefined && pickedFor === dayAt(now) ? latestTime(time, now) : time;
}

/** How long the pain lasts if it ends at that time of day. Below 0 when that is before its start. */
function lengthUntil(end: number, record: Timing, now: number): number {
  const { recordTime: start = now, lengthOfPainValue = 0 } = record;
  const length = secondsBetween(start, end);
  // An end that lay a whole day later has a day that the user chose.
  if (lengthOfPainValue >= SECONDS_IN_DAY) return length;
  const meant = secondsBetween(start, meantTime(end, record, now));
  return meant < 0 ? length : meant;
}

/** Takes the day on which the pain began. An end moves along. */
export function correctDay(time: number): AppThunk {
  return (dispatch, getState, { now }) => {
    const { recordTime = now(), pickedFor } = getState().records.current.record ?? {};
    const isChanged = dayAt(time) !== dayAt(recordTime);
    const payload = { time, time_set: true, pickedFor: isChanged ? null : pickedFor };
    dispatch({ type: 'SET_RECORD_TIME', payload });
  };
}

/** Takes the time of day at which the pain began. An end that was set stays, unless the start now lies behind it. */
export function correctStart(time: number): AppThunk {
  return (dispatch, getState, { now }) => {
    const record: Timing = getState().records.current.record ?? {};
    const { recordTime: before = now(), pickedFor = dayAt(before), durationType, lengthOfPainValue } = record;
    const recordTime = meantTime(time, record, now());
    dispatch({ type: 'SET_RECORD_TIME', payload: { time: recordTime, time_set: true, pickedFor } });
    if (durationType !== 'end_date' || !lengthOfPainValue) return;
    const end = before + lengthOfPainValue * 1000;
    const length = lengthUntil(end, { ...record, recordTime, pickedFor }, now());
    if (length >= 0) dispatch(setDuration(length));
  };
}

/** Takes the day or the time of day at which the pain ended. Tells false when that is before its start. */
export function correctEnd(time: number, part: 'date' | 'time'): AppThunk<boolean> {
  return (dispatch, getState, { now }) => {
    const record: Timing = getState().records.current.record ?? {};
    const length =
      part === 'time' ? lengthUntil(time, record, now()) : secondsBetween(record.recordTime ?? now(), time);
    if (length < 0) return false;
    // Otherwise the pain would begin when it is saved, and end that much later, too.
    if (length > 0 && record.recordTime === undefined) dispatch(setCurrentTime(now()));
    dispatch(setDuration(length));
    return true;
  };
}

/** Proposes a time that the user hasn't chosen. */
export function setTimeDraft(time: number): RecordsAction {
  return { type: 'SET_RECORD_TIME', payload: { time, time_draft: true } };
}

export function setCurrentSeverity(severity: number): RecordsAction {
  return { type: 'SET_SEVERITY', payload: severity };
}

export function setTimeOffset(offset: number): RecordsAction {
  return { type: 'SET_TIME_OFFSET', payload: offset };
}

export function setAllDayChecked(checked: boolean): RecordsAction {
  return { type: 'SET_ALLDAY_CHECKED', payload: checked };
}

export function setCurrentNote(note: string): RecordsAction {
  return { type: 'SET_NOTE', payload: note };
}

export function setDuration(seconds: number): RecordsAction {
  return { type: 'SET_DURATION', payload: seconds };
}

export function setDurationType(type: DurationType | null): RecordsAction {
  return { type: 'SET_DURATION_TYPE', payload: type };
}

export function setDurationUnits(unit: DurationUnit): RecordsAction {
  return { type: 'SET_DURATION_UNITS', payload: unit };
}

export function setPainType(type: PainType | null): RecordsAction {
  return { type: 'SET_PAIN_TYPE', payload: type };
}

export function setReflectionNote(note: string): RecordsAction {
  return { type: 'SET_REFLECTION_NOTE', payload: note };
}

export function setReflectionScore(score: number): RecordsAction {
  return { type: 'SET_REFLECTION_SCORE', payload: score };
}

export function setReflectionTime(time: number): RecordsAction {
  return { type: 'SET_REFLECTION_TIME', payload: timeOnChosenDay(time) };
}

export function checkField(fieldType: FieldType, fieldId: number, checked: boolean): AppThunk<RecordsAction> {
  return (dispatch, getState) => {
    const nothingFieldId = getNothingFieldId(getState().fields[fieldType]);
    return dispatch({ type: 'CHECK_FIELD', payload: { fieldType, fieldId, checked, nothingFieldId } });
  };
}

export function checkNothing(fieldType: FieldType, fieldId: number, checked: boolean): RecordsAction {
  return { type: 'CHECK_NOTHING', payload: { fieldType, fieldId, checked } };
}

export function uncheckFactor(fieldType: FieldType, fieldId: number): RecordsAction {
  return { type: 'UNCHECK_FACTOR_FIELD', payload: { fieldType, fieldId } };
}

export function checkMedication(
  medication: Pick<Medication, 'nid'>,
  medtype?: EffectType,
  checked?: boolean,
): RecordsAction {
  return { type: 'CHECK_MEDICATION', payload: { medication, medtype, checked } };
}

export function checkNoMedications(none: boolean): RecordsAction {
  return { type: 'CHECK_NO_MEDICATIONS', payload: none };
}

export function changeMedicationType(medication: Pick<Medication, 'nid'>, type: EffectType): RecordsAction {
  return {
    type: 'CHANGE_CURRENT_MEDICATION_TYPE',
    payload: { medication, nid: medication.nid, type },
  };
}

export function changeDosage(
  medication: Pick<Medication, 'nid'>,
  dosage: string,
  other: boolean,
): RecordsAction {
  return { type: 'CHANGE_CURRENT_DOSAGE', payload: { medication, nid: medication.nid, dosage, other } };
}

export function removeJustDeletedMedicationFromCurrentRecord(nid: MedicationId): RecordsAction {
  return { type: 'REMOVE_JUST_DELETED_MEDICATION_FROM_CURRENT_RECORD', payload: nid };
}
