/*
 * Builds the actions that change the filter's criteria or run it again. All of them carry
 * `shouldFilter`, and those that concern the shown days, or repeat the whole run, add
 * `applyDateRange` as well. They only describe a change and leave the state alone; the one thunk
 * looks at the state first, to avoid a needless run.
 */
import type { AppAction, AppThunk } from '@/core/store/types';
import type { FieldItem, FieldType } from '@/modules/Fields/model';
import type { DateRangeKey } from '@/modules/Insights/model';
import type { MedicationId } from '@/modules/Meds/model';
import type { DurationUnit, EffectType, PainType } from '@/modules/Records/model';
import type { ComparisonMode, Days, FilterMode, Range } from './model';

export function checkField(fieldType: FieldType, fieldId: number, field?: FieldItem): AppAction {
  return { type: 'FILTER_CHECK_FIELD', payload: { fieldType, fieldId, field }, shouldFilter: true };
}

/** Without an effect the intervention itself is chosen or left out. */
export function checkFactor(type: EffectType | undefined, id: number): AppAction {
  // The effect sits in the payload's `type`, apart from the action's own: a press on factor 4
  // itself sends `{ type: undefined, id: 4 }`.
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
  // Copies the two ends, so that other properties of the object passed in do not end up in the
  // action.
  return { type: 'FILTER_SET_SEVERITY', payload: { start, end }, shouldFilter: true };
}

export function setScore({ start, end }: Range): AppAction {
  return { type: 'FILTER_SET_SCORE', payload: { start, end }, shouldFilter: true };
}

/** Milliseconds since the start of the day. */
export function setTime(time: number): AppAction {
  // The filter compares whole minutes, so 10:15:00 and 10:15:59.999 select the same entries.
  return { type: 'FILTER_SET_TIME', payload: time, shouldFilter: true };
}

export function setTimeMode(mode: ComparisonMode): AppAction {
  // The clock is read here and travels with the action, because a reducer has to stay pure.
  return { type: 'FILTER_SET_TIME_MODE', payload: mode, now: Date.now(), shouldFilter: true };
}

export function setDuration(seconds: number): AppAction {
  // Compared without rounding: in the mode `=`, 600 matches only entries of exactly 600.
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
  // Carries no payload: the criteria stay as they are and are applied again, for example after the
  // overlays were changed or a new day began.
  return { type: 'FILTER_RECORDS_START', shouldFilter: true, applyDateRange: true };
}

/** A custom range comes with its days. */
export function setDateRange(key: DateRangeKey, days?: Days): AppAction {
  // For a named range `days` is undefined, and `daysOf` works the days out from the current time.
  // A `custom` key without days is read there like `30days`.
  return { type: 'FILTER_SET_DATE_RANGE', payload: key, days, shouldFilter: true, applyDateRange: true };
}

/** Shows one day, and leaves the range that the user has chosen as it is. */
export function showDay(day: number): AppAction {
  // `shownCriteria` turns the day into a range that begins and ends on it.
  return { type: 'FILTER_SHOW_DAY', payload: day, shouldFilter: true, applyDateRange: true };
}

/** Brings back the chosen range after a look at one day. */
export function stopShowingDay(): AppThunk {
  return (dispatch, getState) => {
    // Saves a run of the filter when no day was shown. The comparison is with undefined, because a
    // day number of 0 would be falsy and yet a day.
    if (getState().filter.shownDay === undefined) return;
    dispatch({ type: 'FILTER_SHOW_DAY', payload: undefined, shouldFilter: true, applyDateRange: true });
  };
}
