import { trackTutorialComplete } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { addOfflineMedicationsArrayToFields } from '@/modules/Fields/actions';
import { cleanIntroEntries, updateSettings } from '@/modules/IntroState/actions';
import { setOfflineIdFidNid } from '@/modules/MedsEditor/actions';
import { furthestIds, nextOfflineIds } from '@/modules/MedsEditor/offlineIds';
import {
  addUnsyncMedicationsArrayToProfile,
  addUnsyncPainConditionsArrayToProfile,
} from '@/modules/Profile/actions';
import { pickedConditions, pickedMedications } from './handOver';

/** Advances the offline id counters past the ids that the wizard used, so that none is reused. */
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
