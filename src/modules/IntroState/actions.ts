/*
 * Builds the actions that `IntroReducer` applies to the wizard's state. Flags travel as a partial
 * update through `updateSettings`; the other edits name a condition or medication by one of its
 * ids. No creator checks that the id exists, because the reducer gives back the same state when
 * nothing matches.
 */
import { trackTutorialComplete } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import type { MedicationSearchResult } from '@/modules/Meds/model';
import type { AddedStrength, IntroAction, IntroFlags, PickedPainCondition } from './model';
import { requiredEulaVersion } from './selectors';

/**
 * A key that is left out keeps its value in the state; one that is present replaces it, even with
 * undefined.
 */
export function updateSettings(payload: Partial<IntroFlags>): IntroAction {
  return { type: 'APP_UPDATE_SETTINGS', payload };
}

export const wizardFirstStepViewed = () => updateSettings({ wizardFirstStepViewed: true });
export const wizardSecondStepGoBack = () => updateSettings({ wizardFirstStepViewed: false });
export const wizardSecondStepViewed = () => updateSettings({ wizardSecondStepViewed: true });
/**
 * The reducer turns 'now' into 'earlier' at the next `APP_OPEN`.
 */
export const notificationsOffered = () => updateSettings({ notificationsOffered: 'now' });
export const notificationsViewed = () => updateSettings({ notificationsViewed: true });

/**
 * Stores the required version rather than `true`. The body awaits nothing, so the flag is set
 * before the promise is returned.
 */
export function eulaAccepted(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(updateSettings({ eulaAccepted: requiredEulaVersion() }));
  };
}

/** Ends the wizard for a user with an account. What was checked waits until it is known what the account holds. */
export function loginFromIntro(): IntroAction {
  trackTutorialComplete('login');
  return { type: 'LOGIN_FROM_INTRO' };
}

export function cleanIntroEntries(): IntroAction {
  return { type: 'CLEAN_INTRO_ENTRIES' };
}

export function addUnsyncPainCondition(condition: PickedPainCondition): IntroAction {
  return { type: 'ADD_UNSYNC_PAIN_CONDITION', payload: condition };
}

/**
 * A toggle: a second dispatch with the same fid unchecks the condition again.
 */
export function updateUnsyncPainCondition(fid: number): IntroAction {
  return { type: 'UPDATE_UNSYNC_PAIN_CONDITION', payload: fid };
}

/**
 * The clock is read here, through the thunk's extra argument, which keeps the reducer free of side
 * effects.
 */
export function addUnsyncMedication(found: MedicationSearchResult): AppThunk {
  return (dispatch, _getState, { now }) => {
    dispatch({ type: 'ADD_UNSYNC_MEDICATION', payload: found, add_moment: now() });
  };
}

export function updateUnsyncMedication(id: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type: 'UPDATE_UNSYNC_MEDICATION', payload: id });
  };
}

export function clearUnsyncMedications(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type: 'CLEAR_UNSYNC_MEDICATION' });
  };
}

export function updateMedicationDosageUnits(id: number, dosage_units: string): IntroAction {
  return { type: 'UPDATE_UNSYNC_MEDICATION_DOSAGE_UNITS', payload: { id, dosage_units } };
}

/**
 * Brands go by nid, units and strengths by id. For temporary ids these differ in sign: the
 * medication with id 15 has nid -15.
 */
export function updateMeditationBrandIntro(nid: number, brand_name: string): IntroAction {
  return { type: 'UPDATE_UNSYNC_MEDICATION_BRAND', payload: { nid, brand_name } };
}

export function addBrandToMedicationIntro(nid: number, brand_name: string): IntroAction {
  return { type: 'ADD_BRAND_TO_UNSYNC_DEFAULT_MEDICATION', payload: { nid, brand_name } };
}

export function selectMedicationStrength(id: number, strength_id: number): IntroAction {
  return { type: 'UPDATE_UNSYNC_SELECT_MEDICATION_STRENGTH', payload: { id, strength_id } };
}

/**
 * The reducer gives the strength its number and its reserved ids.
 */
export function addMedicationStrength(id: number, strength: Omit<AddedStrength, 'id' | 'ids'>): IntroAction {
  return { type: 'UPDATE_UNSYNC_ADD_MEDICATION_STRENGTH', payload: { id, strength } };
}
