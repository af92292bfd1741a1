/*
 * Moves what an editor's buffer holds into the profile, and counts beforehand what else such a
 * save would change. Both the counts and the saves apply the buffer's edits to the item as it is
 * stored at that moment, so they agree on the outcome. A save first marks the buffer as saving,
 * then stores the item and starts a sync without waiting for it. That mark later lets closeSaved
 * tell a finished buffer from a fresh one.
 */
import { sync } from '@/core/server/sync';
import type { AppThunk, RootState } from '@/core/store/types';
import { isSameValue } from '@/modules/Meds/matching';
import type { EditedMedication, EditedPainCondition } from '@/modules/Meds/model';
import { defaultStrengthUnit } from '@/modules/Meds/units';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import {
  addMedicationOfflineMeds,
  addPainConditionOfflineMeds,
  editMedicationOfflineMeds,
  editPainConditionOfflineMeds,
} from './actions';
import { applyConditionEdits, applyMedicationEdits } from './applyEdits';
import { deleteTemporaryPainConditionInfo, editTemporaryPainConditionSaving } from './conditionBuffer';
import { deleteTemporaryMedicationInfo, editTemporaryMedicationSaving } from './medicationBuffer';
import { countNidUsages, countPurposeUsages } from './usages';

const storedMedication = (state: RootState, data?: EditedMedication | null) =>
  selectMedications(state).find(({ nid }) => isSameValue(nid, data?.nid));

/**
 * The match is on original_fid, not on the fid that the buffer holds now.
 */
const storedCondition = (state: RootState, data?: EditedPainCondition | null) =>
  selectPainConditions(state).find(({ fid }) => fid === data?.original_fid);

/** How many records would name another drug or another strength once the edit is saved. */
export function countAffectedRecords(state: RootState): number {
  const data = state.meds.temporary_medication_info?.data;
  const stored = storedMedication(state, data);
  // An item that isn't in the profile, such as a newly added one, can't have its meaning changed
  // for others.
  if (!data || !stored) return 0;
  const edited = applyMedicationEdits(data, stored);
  // An empty strength counts as null and a missing unit as the default one, so merely opening and
  // applying an old item isn't taken for a change.
  const isSame =
    edited.strength === (stored.strength || null) &&
    edited.strength_units === (stored.strength_units || defaultStrengthUnit) &&
    edited.common_name === stored.common_name &&
    edited.brand_name === stored.brand_name;
  return isSame ? 0 : countNidUsages(state, data.nid);
}

/** How many medications would be taken for another condition once the edit is saved. */
export function countAffectedMedications(state: RootState): number {
  const data = state.meds.temporary_pain_condition_info?.data;
  const stored = storedCondition(state, data);
  if (!data || !stored) return 0;
  // Only another value changes what the medications are taken for; edited dates, for example,
  // count as 0.
  return applyConditionEdits(data, stored).value === stored.value ? 0 : countPurposeUsages(state, stored.fid);
}

/** Puts the buffer's medication into the profile. Tells false when that already holds the same one. */
export function saveMedication(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const buffer = getState().meds.temporary_medication_info;
    if (!buffer?.data) return false;
    const store = buffer.type_of_action === 'add' ? addMedicationOfflineMeds : editMedicationOfflineMeds;
    // While the mark is set, hasUnsavedChanges tells false for this buffer, so it must be set
    // before the store changes.
    dispatch(editTemporaryMedicationSaving(true, true));
    try {
      // The stored item is read here and not when the editor opened, because a sync may have
      // changed or removed it since.
      await dispatch(store(applyMedicationEdits(buffer.data, storedMedication(getState(), buffer.data))));
    } catch {
      // Taking the mark back makes the changes count as unsaved again and keeps closeSaved from
      // dropping them.
      dispatch(editTemporaryMedicationSaving(false, true));
      return false;
    }
    // The save is complete on the phone by now, so the caller doesn't wait for the network.
    void dispatch(sync());
    return true;
  };
}

/** Puts the buffer's condition into the profile. */
export function saveCondition(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const buffer = getState().meds.temporary_pain_condition_info;
    if (!buffer?.data) return;
    const store =
      buffer.type_of_action === 'add' ? addPainConditionOfflineMeds : editPainConditionOfflineMeds;
    dispatch(editTemporaryPainConditionSaving(true, true));
    await dispatch(store(applyConditionEdits(buffer.data, storedCondition(getState(), buffer.data))));
    void dispatch(sync());
  };
}

/** Closes the buffer of a finished save, but not one that was opened for the next item since. */
export function closeSaved(kind: 'medication' | 'pain_condition'): AppThunk {
  return (dispatch, getState) => {
    // A buffer opened after the save has no saving mark and therefore stays.
    if (!getState().meds[`temporary_${kind}_info`]?.saving) return;
    dispatch(kind === 'medication' ? deleteTemporaryMedicationInfo() : deleteTemporaryPainConditionInfo());
  };
}
