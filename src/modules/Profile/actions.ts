/*
 * Builds the plain actions that change the user's profile: personal facts, pain conditions and
 * medications. Nothing is sent or stored here; a caller dispatches the result, and for the two
 * lists `reduceMeds` works out the new content.
 */
import type { Medication, MedicationId, PainCondition } from '@/modules/Meds/model';
import type { ProfileAction } from './model';

export function setProfileName(name: string): ProfileAction {
  return { type: 'SET_DISPLAY_NAME', payload: name };
}

/** Null clears the choice; any other empty value stands for "other". */
export function setProfileGender(gender?: string | null): ProfileAction {
  // `undefined` and "" both become "o", "f" stays "f", and only null passes through as null.
  return { type: 'SET_GENDER', payload: gender === null ? null : gender || 'o' };
}

export function setProfileCountry(country: string): ProfileAction {
  return { type: 'SET_COUNTRY', payload: country };
}

export function setProfileBirthday(date: string | null): ProfileAction {
  return { type: 'SET_BIRTHDAY', payload: date };
}

/**
 * Stays in centimetres even while the profile shows feet and inches.
 */
export function setProfileHeight(centimetres: number | null): ProfileAction {
  return { type: 'SET_HEIGHT', payload: centimetres };
}

export function setProfileHeightUnits(units: string): ProfileAction {
  return { type: 'SET_HEIGHT_UNITS', payload: units };
}

/**
 * The text carries no unit and is read in the one that the profile holds at that moment: "150"
 * means pounds under "p" and kilograms under "k". So the order against `setProfileWeightUnits`
 * matters.
 */
export function setProfileWeight(weight: string): ProfileAction {
  return { type: 'SET_WEIGHT', payload: weight };
}

export function setProfileWeightUnits(units: string): ProfileAction {
  return { type: 'SET_WEIGHT_UNITS', payload: units };
}

/** From now on a load replaces the edited facts too. */
export function endProfileEdits(): ProfileAction {
  return { type: 'END_PROFILE_EDITS' };
}

/**
 * Appended without a look for the same `fid`.
 */
export function addOfflinePainCondition(condition: PainCondition): ProfileAction {
  return { type: 'ADD_OFFLINE_PAIN_CONDITION_TO_PROFILE', payload: condition };
}

/** Takes the place of the condition that its `original_fid` names. */
export function editOfflinePainCondition(condition: PainCondition): ProfileAction {
  return { type: 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: condition };
}

/**
 * Only a stored 0 turns into 1; 1 or a missing mark turns into 0.
 */
export function toggleShowOfflinePainCondition(fid: number): ProfileAction {
  return { type: 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE', payload: fid };
}

/**
 * The `fid` also leaves the purposes of the medications, including their `synced` and `sent_over`
 * versions.
 */
export function deleteOfflinePainCondition(fid: number): ProfileAction {
  return { type: 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE', payload: fid };
}

export function addOfflineMedication(medication: Medication): ProfileAction {
  return { type: 'ADD_OFFLINE_MEDICATION_TO_PROFILE', payload: medication };
}

/**
 * Replaces the whole entry with the same `nid`, so pass a complete medication. Without a match
 * nothing is added.
 */
export function editOfflineMedication(medication: Medication): ProfileAction {
  return { type: 'EDIT_OFFLINE_MEDICATION_IN_PROFILE', payload: medication };
}

export function deleteOfflineMedication(nid: MedicationId): ProfileAction {
  return { type: 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE', payload: nid };
}

export function addUnsyncPainConditionsArrayToProfile(conditions: readonly PainCondition[]): ProfileAction {
  return { type: 'ADD_UNSYNC_PAIN_CONDITIONS_ARRAY_TO_PROFILE', payload: conditions };
}

export function addUnsyncMedicationsArrayToProfile(medications: readonly Medication[]): ProfileAction {
  return { type: 'ADD_UNSYNC_MEDICATIONS_ARRAY_TO_PROFILE', payload: medications };
}

export function removeNetworkErrorForPainConditionsAndMedications(): ProfileAction {
  return { type: 'REMOVE_NETWORK_ERROR_FOR_PAIN_CONDITIONS_AND_MEDICATIONS' };
}
