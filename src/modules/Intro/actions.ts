import { trackTutorialComplete } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { addOfflineMedicationsArrayToFields } from '@/modules/Fields/actions';
import { cleanIntroEntries, updateSettings } from '@/modules/IntroState/actions';
import { isDuplicateMedication } from '@/modules/Meds/matching';
import type { Medication, PainCondition, SyncedItem } from '@/modules/Meds/model';
import { setOfflineIdFidNid } from '@/modules/MedsEditor/actions';
import { furthestIds, nextOfflineIds } from '@/modules/MedsEditor/offlineIds';
import {
  addUnsyncMedicationsArrayToProfile,
  addUnsyncPainConditionsArrayToProfile,
} from '@/modules/Profile/actions';
import type { ProfileContent } from '@/modules/Profile/model';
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

/** What was added on this device and has never been sent tells nothing of the account. */
function mayBeOfAccount({ flag_created, synced }: SyncedItem<unknown>): boolean {
  return !flag_created || Boolean(synced);
}

/**
 * Once the wizard is over, what the user checked in it becomes part of the profile and of the factor lists. Whoever
 * has signed in meanwhile keeps the account's own conditions and its own medications, so the picks wait for the first
 * sync, which calls this with the fetched profile.
 */
export function handOverPicks(fetched?: ProfileContent): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const { painConditions, medications, wizardViewed: isWizardOver } = state.intro;
    const isWaiting = isWizardOver && painConditions.length + medications.length > 0;
    if (!isWaiting) return;
    // What is added while they wait must not get their ids.
    dispatch(passTemporaryIds());
    if (state.auth.user && !fetched && !state.sync.synced_first_time) return;
    const here = { condition: selectPainConditions(state), medications: selectMedications(state) };
    const account = fetched ?? {
      condition: here.condition.filter(mayBeOfAccount),
      medications: here.medications.filter(mayBeOfAccount),
    };
    // What is here already was added anew while the picks waited, and may say more.
    const isNewCondition = ({ fid, value }: PainCondition) =>
      !here.condition.some((each) => each.fid === fid || each.value === value);
    const isNewMedication = (medication: Medication) =>
      !here.medications.some((each) => isDuplicateMedication(each, medication));
    const conditions = account.condition?.length
      ? []
      : pickedConditions(painConditions).filter(isNewCondition);
    const picked = account.medications?.length ? [] : pickedMedications(medications).filter(isNewMedication);
    dispatch(addUnsyncPainConditionsArrayToProfile(conditions));
    dispatch(addUnsyncMedicationsArrayToProfile(picked));
    dispatch(addOfflineMedicationsArrayToFields(picked));
    dispatch(cleanIntroEntries());
    // The sync that has fetched the profile goes on to send them.
    if (!fetched) void dispatch(sync());
  };
}
