/*
 * Handlers for the condition and medication cards. The functions that open a list or the search
 * navigate at once, while those that edit a single item return thunks, which do nothing until they
 * are dispatched. All but the one that adds a condition report the press to tracking before they
 * go on.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackMedicationsPress, trackPainConditionsPress } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { openConditionEditor, openMedicationEditor } from '@/modules/MedsEditor/openEditors';

export function addCondition(): void {
  rootNavigation.navigate('common', { screen: 'searchPainCondition', params: {} });
}

export function openConditions(): void {
  trackPainConditionsPress('openList');
  rootNavigation.navigate('common', { screen: 'editPainConditionsList' });
}

export function editCondition(fid: number): AppThunk {
  return (dispatch) => {
    trackPainConditionsPress('edit');
    dispatch(openConditionEditor(fid));
  };
}

export function openMedications(): void {
  trackMedicationsPress('openList');
  rootNavigation.navigate('common', { screen: 'editMedicationsList' });
}

export function editMedication(nid: MedicationId): AppThunk {
  return (dispatch) => {
    trackMedicationsPress('edit');
    dispatch(openMedicationEditor(nid));
  };
}
