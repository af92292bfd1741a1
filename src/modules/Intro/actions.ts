import { trackTutorialComplete } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { addOfflineMedicationsArrayToFields } from '@/modules/Fields/actions';
import { cleanIntroEntries, updateSettings } from '@/modules/IntroState/actions';
import { setOfflineIdFidNid } from '@/modules/MedsEditor/actions';
import { furthestIds, nextOfflineIds } from '@/modules/MedsEditor/offlineIds';
import {
  addUnsyncMedicationsArrayToProfile,
  addUnsyncPainConditionsArrayToProfile,
} from '@/modules/Profile/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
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

/** Ends the wizard. */
export function wizardViewed(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackTutorialComplete('pass');
    dispatch(updateSettings({ wizardViewed: true }));
    dispatch(handOverPicks());
  };
}

/**
 * Once the wizard is over, what the user checked in it becomes part of the profile and of the factor lists. Whoever
 * has signed in meanwhile keeps the account's own conditions and its own medications, so the first sync must have
 * brought them.
 */
export function handOverPicks(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const { painConditions, medications, wizardViewed: isWizardOver } = state.intro;
    const isWaiting = isWizardOver && painConditions.length + medications.length > 0;
    if (!isWaiting) return;
    // What is added while they wait must not get their ids.
    dispatch(passTemporaryIds());
    if (state.auth.user && !state.sync.synced_first_time) return;
    const conditions = selectPainConditions(state).length > 0 ? [] : pickedConditions(painConditions);
    const picked = selectMedications(state).length > 0 ? [] : pickedMedications(medications);
    dispatch(addUnsyncPainConditionsArrayToProfile(conditions));
    dispatch(addUnsyncMedicationsArrayToProfile(picked));
    dispatch(addOfflineMedicationsArrayToFields(picked));
    dispatch(cleanIntroEntries());
    void dispatch(sync());
  };
}
