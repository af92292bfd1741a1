/*
 * Opens the editor screen of a stored medication or condition, after its data has been put in the
 * buffer.
 */
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import type { AppThunk } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { loadCondition, loadMedication } from './loadStored';

export function openMedicationEditor(id: MedicationId): AppThunk {
  return (dispatch) => {
    // The current screen is read before navigating, so it names the place to return to. If nothing
    // is found, the user stays there.
    if (!dispatch(loadMedication(id, getCurrentScreen()))) return;
    rootNavigation.navigate('common', { screen: 'editMedication', params: { id } });
  };
}

export function openConditionEditor(id: number): AppThunk {
  return (dispatch) => {
    if (!dispatch(loadCondition(id, getCurrentScreen()))) return;
    rootNavigation.navigate('common', { screen: 'editPainCondition', params: { id } });
  };
}
