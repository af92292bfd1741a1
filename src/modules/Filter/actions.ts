import type { AppAction } from '@/core/store/types';
import type { FieldItem, FieldType } from '@/modules/Fields/model';
import type { DateRangeKey } from '@/modules/Insights/model';
import type { MedicationId } from '@/modules/Meds/model';
import type { DurationUnit, EffectType, PainType } from '@/modules/Records/model';
import type { ComparisonMode, DateMode, FilterMode, Range } from './model';

export function checkField(fieldType: FieldType, fieldId: number, field?: FieldItem): AppAction {
  return { type: 'FILTER_CHECK_FIELD', payload: { fieldType, fieldId, field }, shouldFilter: true };
}

/** Without an effect the intervention itself is chosen or left out. */
export function checkFactor(type: EffectType | undefined, id: number): AppAction {
  return { type: 'FILTER_CHECK_FACTOR', payload: { type, id }, shouldFilter: true };
}

/** Without an effect the medication itself is chosen or left out. */
export function checkMedication(medicationType: EffectType | undefined, nid: MedicationId): AppAction {
  return { type: 'FILTER_CHECK_MEDICATION', payload: { medicationType, nid }, shouldFilter: true };
}

export function checkType(kind: 'pain_records' | 'daily_reflections'): AppAction {
  return { type: 'FILTER_CHECK_TYPE', payload: kind, shouldFilter: true };
}

export function checkTypeOfPain(type: PainType): AppAction {
  return { type: 'FILTER_CHECK_TYPE_OF_PAIN', payload: type, shouldFilter: true };
}

export function setMode(mode: FilterMode): AppAction {
  return { type: 'FILTER_SET_MODE', payload: mode, shouldFilter: true };
}

export function setSeverity({ start, end }: Range): AppAction {
  return { type: 'FILTER_SET_SEVERITY', payload: { start, end }, shouldFilter: true };
}

export function setScore({ start, end }: Range): AppAction {
  return { type: 'FILTER_SET_SCORE', payload: { start, end }, shouldFilter: true };
}

/** Milliseconds since the start of the day. */
export function setTime(time: number): AppAction {
  return { type: 'FILTER_SET_TIME', payload: time, shouldFilter: true };
}

export function setTimeMode(mode: ComparisonMode): AppAction {
  return { type: 'FILTER_SET_TIME_MODE', payload: mode, now: Date.now(), shouldFilter: true };
}

export function setDuration(seconds: number): AppAction {
  return { type: 'FILTER_SET_DURATION', payload: seconds, shouldFilter: true };
}

export function setDurationMode(mode: ComparisonMode): AppAction {
  return { type: 'FILTER_SET_DURATION_MODE', payload: mode, shouldFilter: true };
}

export function setDurationUnits(unit: DurationUnit): AppAction {
  return { type: 'FILTER_SET_DURATION_UNITS', payload: unit, shouldFilter: true };
}

export function clearFilter(): AppAction {
  return { type: 'FILTER_CLEAR', shouldFilter: true };
}

export function performFilter(): AppAction {
  return { type: 'FILTER_RECORDS_START', shouldFilter: true, applyDateRange: true };
}

/** Shows results as pending: without the flag, an action that runs the filter must follow. */
export function setDateRange(key: DateRangeKey, applyDateRange?: boolean): AppAction {
  return { type: 'FILTER_SET_DATE_RANGE', payload: key, shouldFilter: false, applyDateRange };
}

export function setDateMode(mode: DateMode): AppAction {
  return { type: 'FILTER_SET_DATE_MODE', payload: mode };
}

export function setDate(start: number): AppAction {
  return { type: 'FILTER_SET_DATE', payload: start, shouldFilter: true, applyDateRange: true };
}

export function setEndDate(end: number): AppAction {
  return { type: 'FILTER_SET_END_DATE', payload: end, shouldFilter: true, applyDateRange: true };
}

export function setDateDuration(startDate: number, endDate: number): AppAction {
  return {
    type: 'FILTER_SET_DATE_DURATION',
    payload: { startDate, endDate },
    shouldFilter: true,
    applyDateRange: true,
  };
}

export function updateDateAndDateEndValues(
  date: number,
  date_end: number,
  shouldFilter = true,
  applyDateRange = true,
): AppAction {
  return {
    type: 'FILTER_UPDATE_DATE_AND_DATE_END_VALUES',
    payload: { date, date_end },
    shouldFilter,
    applyDateRange,
  };
}
