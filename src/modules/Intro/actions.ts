import { trackTutorialComplete } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { addOfflineMedicationsArrayToFields } from '@/modules/Fields/actions';
import { cleanIntroEntries, updateSettings } from '@/modules/IntroState/actions';
import type { IntroState } from '@/modules/IntroState/model';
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

/** What the user checked in these lists becomes part of the profile and of the factor lists. */
function handOver({
  painConditions,
  medications,
}: Pick<IntroState, 'painConditions' | 'medications'>): AppThunk {
  return (dispatch) => {
    const picked = pickedMedications(medications);
    dispatch(addUnsyncPainConditionsArrayToProfile(pickedConditions(painConditions)));
    dispatch(addUnsyncMedicationsArrayToProfile(picked));
    dispatch(addOfflineMedicationsArrayToFields(picked));
    dispatch(passTemporaryIds());
    dispatch(cleanIntroEntries());
  };
}

/** Ends the wizard. */
export function wizardViewed(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    trackTutorialComplete('pass');
    dispatch(updateSettings({ wizardViewed: true }));
    dispatch(handOver(getState().intro));
  };
}

/**
 * Hands over what was checked before a log-in ended the wizard, once the first sync has told what the account holds:
 * its own conditions stay as they are, and so do its medications.
 */
export function handOverAfterLogin(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const { painConditions, medications, wizardViewed: isWizardOver } = state.intro;
    const isWaiting = isWizardOver && painConditions.length + medications.length > 0;
    if (!isWaiting || (state.auth.user && !state.sync.synced_first_time)) return;
    dispatch(
      handOver({
        painConditions: selectPainConditions(state).length > 0 ? [] : painConditions,
        medications: selectMedications(state).length > 0 ? [] : medications,
      }),
    );
    void dispatch(sync());
  };
}
