import { trackTutorialComplete } from '../../core/reporting/tracking';
import type { AppThunk } from '../../core/store/types';
import { addOfflineMedicationsArrayToFields } from '../Fields/actions';
import { setOfflineIdFidNid } from '../Meds/actions';
import type { MedicationSearchResult } from '../Meds/model';
import { furthestIds, nextOfflineIds } from '../Meds/offlineIds';
import {
  addUnsyncMedicationsArrayToProfile,
  addUnsyncPainConditionsArrayToProfile,
} from '../Profile/actions';
import { pickedConditions, pickedMedications } from './handOver';
import type { AddedStrength, IntroAction, IntroFlags, PickedPainCondition } from './model';
import { requiredEulaVersion } from './selectors';

/** Once per start of the app: the diary is filtered anew, as the date range moves with the days. */
export function appOpen(): IntroAction {
  return { type: 'APP_OPEN', shouldFilter: true, applyDateRange: true };
}

function updateSettings(payload: Partial<IntroFlags>): IntroAction {
  return { type: 'APP_UPDATE_SETTINGS', payload };
}

export const wizardFirstStepViewed = () => updateSettings({ wizardFirstStepViewed: true });
export const wizardSecondStepGoBack = () => updateSettings({ wizardFirstStepViewed: false });
export const wizardSecondStepViewed = () => updateSettings({ wizardSecondStepViewed: true });
export const notificationsViewed = () => updateSettings({ notificationsViewed: true });

export function eulaAccepted(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(updateSettings({ eulaAccepted: requiredEulaVersion() }));
  };
}

/** What the wizard has given away, the rest of the app must not give again. */
function passTemporaryIds(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const { current_id: id, current_fid: fid, current_nid: nid } = state.intro;
    dispatch(setOfflineIdFidNid(furthestIds(nextOfflineIds(state), { id, fid, nid })));
  };
}

export function introViewed(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(updateSettings({ introViewed: true }));
    dispatch(passTemporaryIds());
  };
}

/** Ends the wizard: what the user checked becomes part of the profile and of the factor lists. */
export function wizardViewed(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    trackTutorialComplete('pass');
    dispatch(updateSettings({ wizardViewed: true }));
    const { painConditions, medications } = getState().intro;
    const picked = pickedMedications(medications);
    dispatch(addUnsyncPainConditionsArrayToProfile(pickedConditions(painConditions)));
    dispatch(addUnsyncMedicationsArrayToProfile(picked));
    dispatch(addOfflineMedicationsArrayToFields(picked));
    dispatch(passTemporaryIds());
    dispatch(cleanIntroEntries());
  };
}

/** Ends the wizard for a user with an account, whose conditions and medications come from the server. */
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

export function updateUnsyncPainCondition(fid: number): IntroAction {
  return { type: 'UPDATE_UNSYNC_PAIN_CONDITION', payload: fid };
}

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

export function updateMeditationBrandIntro(nid: number, brand_name: string): IntroAction {
  return { type: 'UPDATE_UNSYNC_MEDICATION_BRAND', payload: { nid, brand_name } };
}

export function addBrandToMedicationIntro(nid: number, brand_name: string): IntroAction {
  return { type: 'ADD_BRAND_TO_UNSYNC_DEFAULT_MEDICATION', payload: { nid, brand_name } };
}

export function selectMedicationStrength(id: number, strength_id: number): IntroAction {
  return { type: 'UPDATE_UNSYNC_SELECT_MEDICATION_STRENGTH', payload: { id, strength_id } };
}

export function addMedicationStrength(id: number, strength: Omit<AddedStrength, 'id' | 'ids'>): IntroAction {
  return { type: 'UPDATE_UNSYNC_ADD_MEDICATION_STRENGTH', payload: { id, strength } };
}
