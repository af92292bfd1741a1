import { getLang } from '@/core/catalogs/getLang';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { trackMedicationsPress, trackPainConditionsPress } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { isSameValue } from '@/modules/Meds/matching';
import type { Medication, MedicationId } from '@/modules/Meds/model';
import { loadCondition } from '@/modules/MedsEditor/loadStored';
import {
  addTemporaryMedicationInfo,
  clearTemporaryMedicationInfo,
} from '@/modules/MedsEditor/medicationBuffer';
import { selectMedications } from '@/modules/Profile/selectors';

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
    if (!dispatch(loadCondition(fid, getCurrentScreen()))) return;
    rootNavigation.navigate('common', { screen: 'editPainCondition', params: { id: fid } });
  };
}

export function addMedication(): AppThunk {
  return (dispatch) => {
    dispatch(clearTemporaryMedicationInfo());
    rootNavigation.navigate('common', { screen: 'searchMedication' });
  };
}

export function openMedications(): void {
  trackMedicationsPress('openList');
  rootNavigation.navigate('common', { screen: 'editMedicationsList' });
}

/** A medication that was added on this device has no list of translations, only the one from the search. */
function translationOf({
  common_name_translation,
  common_name_translations,
}: Medication): string | undefined {
  if (!common_name_translations?.length) return common_name_translation;
  return common_name_translations.find(({ language }) => language === getLang())?.value;
}

export function editMedication(nid: MedicationId): AppThunk {
  return (dispatch, getState) => {
    trackMedicationsPress('edit');
    const medication = selectMedications(getState()).find((each) => isSameValue(each.nid, nid));
    if (!medication) return;
    dispatch(
      addTemporaryMedicationInfo({
        data: { ...medication, common_name_translation: translationOf(medication) },
        type_of_action: 'edit',
        scene_key_to_return_after_save: getCurrentScreen(),
      }),
    );
    rootNavigation.navigate('common', { screen: 'editMedication', params: { id: nid } });
  };
}
