/*
 * Puts a medication or condition from the profile into the edit buffer. Both thunks look the item
 * up by id with isSameValue and answer synchronously, so a caller can tell whether there is
 * anything to edit before it navigates.
 */
import type { AppThunk } from '@/core/store/types';
import { isSameValue } from '@/modules/Meds/matching';
import type { MedicationId } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { addTemporaryPainConditionInfo } from './conditionBuffer';
import { addTemporaryMedicationInfo } from './medicationBuffer';

/** Fills the buffer with a stored medication. Tells false when there is none. */
export function loadMedication(nid: MedicationId, returnTo: string | null): AppThunk<boolean> {
  return (dispatch, getState) => {
    const stored = selectMedications(getState()).find((each) => isSameValue(each.nid, nid));
    // Without a match nothing is dispatched, so whatever the buffer held before stays there.
    if (!stored) return false;
    // as_opened points at the stored item itself, so the values from before any edit stay at hand
    // beside the ones being edited.
    const data = { ...stored, as_opened: stored };
    dispatch(
      addTemporaryMedicationInfo({ data, type_of_action: 'edit', scene_key_to_return_after_save: returnTo }),
    );
    return true;
  };
}

/** Fills the buffer with a stored condition. Tells false when there is none. */
export function loadCondition(fid: number | string, returnTo: string | null): AppThunk<boolean> {
  return (dispatch, getState) => {
    const stored = selectPainConditions(getState()).find((each) => isSameValue(each.fid, fid));
    if (!stored) return false;
    dispatch(
      addTemporaryPainConditionInfo({
        data: { ...stored, as_opened: stored },
        new_created: false,
        type_of_action: 'edit',
        scene_key_to_return_after_save: returnTo,
      }),
    );
    return true;
  };
}
