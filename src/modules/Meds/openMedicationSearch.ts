import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { AppThunk } from '@/core/store/types';

/** Starts adding a medication, with nothing left of the one that was edited before. */
export function openMedicationSearch(): AppThunk {
  return (dispatch) => {
    dispatch({ type: 'CLEAR_TEMPORARY_MEDICATION' });
    rootNavigation.navigate('common', { screen: 'searchMedication' });
  };
}
