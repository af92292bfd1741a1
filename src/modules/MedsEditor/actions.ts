import { omit } from '@/core/omit';
import type { AppThunk } from '@/core/store/types';
import {
  addOfflineMedicationToFields,
  deleteOfflineMedicationFromFields,
  editOfflineMedicationInFields,
} from '@/modules/Fields/actions';
import { performFilter } from '@/modules/Filter/actions';
import { asChanged, withoutFlags } from '@/modules/Meds/edits';
import { isDuplicateMedication, isSameValue } from '@/modules/Meds/matching';
import type {
  EditedPainCondition,
  Medication,
  MedicationId,
  MedsAction,
  OfflineIds,
  PainCondition,
} from '@/modules/Meds/model';
import {
  addOfflineMedication,
  addOfflinePainCondition,
  deleteOfflineMedication,
  deleteOfflinePainCondition,
  editOfflineMedication,
  editOfflinePainCondition,
  toggleShowOfflinePainCondition,
} from '@/modules/Profile/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { deleteOfflineMedicationFromRecords } from '@/modules/Records/actions';
import { removeJustDeletedMedicationFromCurrentRecord } from '@/modules/Records/editing';
import { nextOfflineIds } from './offlineIds';

export function setOfflineIdFidNid(ids: OfflineIds): MedsAction {
  return { type: 'SET_OFFLINE_ID_FID_NID', payload: ids };
}

/** Hands out ids for something new on this device. Only the kinds asked for are used up. */
export function takeOfflineIds<Kind extends keyof OfflineIds>(
  ...kinds: readonly Kind[]
): AppThunk<Pick<OfflineIds, Kind>> {
  return (dispatch, getState) => {
    const next = nextOfflineIds(getState());
    const used = new Set<keyof OfflineIds>(kinds);
    dispatch(
      setOfflineIdFidNid({
        id: used.has('id') ? next.id + 1 : next.id,
        fid: used.has('fid') ? next.fid - 1 : next.fid,
        nid: used.has('nid') ? next.nid - 1 : next.nid,
      }),
    );
    return next;
  };
}

/** Starts the counters anew, unless something still holds an id that they handed out. */
export function resetOfflineMeds(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    if (state.meds.offline_fid === -1 && state.meds.offline_nid === -1) return;
    const meds = { ...state.meds, offline_id: 1, offline_fid: -1, offline_nid: -1 };
    const first = nextOfflineIds({ ...state, meds });
    if (first.fid === -1 && first.nid === -1) dispatch(setOfflineIdFidNid(first));
  };
}

type Deletion = Extract<
  MedsAction,
  { type: 'DELETE_OFFLINE_MEDICATION_MEDS' | 'DELETE_OFFLINE_PAIN_CONDITION_MEDS' }
>;

/**
 * The server has nothing of a user who is not signed in, and must not hear of their deletions later, unless the item
 * comes from an account that its user has left and may return to.
 */
function queueDeletion(action: Deletion): AppThunk {
  return (dispatch, getState) => {
    if (getState().auth.user || action.payload.synced) dispatch(action);
  };
}

function refuseDuplicate(medication: Medication, others: readonly Medication[]): void {
  if (others.some((other) => isDuplicateMedication(other, medication))) {
    throw new Error('The profile already holds this medication');
  }
}

/** Rejects when the profile holds a duplicate. */
export function addMedicationOfflineMeds(medication: Medication): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    refuseDuplicate(medication, selectMedications(getState()));
    const added = { ...withoutFlags(medication), flag_created: true };
    dispatch(addOfflineMedicationToFields(added));
    dispatch(addOfflineMedication(added));
  };
}

/** Rejects when the edit makes it a duplicate of another medication. */
export function editMedicationOfflineMeds(medication: Medication): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const medications = selectMedications(getState());
    const stored = medications.find(({ nid }) => isSameValue(nid, medication.nid));
    // A sync removed it while its editor was open: what the user saves is kept.
    if (!stored) return dispatch(addMedicationOfflineMeds(medication));

    refuseDuplicate(
      medication,
      medications.filter((other) => other !== stored),
    );
    const edited = asChanged(stored, { ...medication, fid: stored.fid });
    dispatch(editOfflineMedication(edited));
    dispatch(editOfflineMedicationInFields(edited));
    dispatch(performFilter());
  };
}

/** Removes a medication from the profile, the lists and every entry. `remember` queues it for the server. */
export function deleteMedicationOfflineMeds(nid: MedicationId, remember = true): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const stored = selectMedications(getState()).find((medication) => isSameValue(medication.nid, nid));
    if (stored) {
      const payload = { ...stored, flag_deleted: true };
      if (remember) dispatch(queueDeletion({ type: 'DELETE_OFFLINE_MEDICATION_MEDS', payload }));
      dispatch(deleteOfflineMedication(nid));
    }
    dispatch(deleteOfflineMedicationFromFields(nid));
    dispatch(deleteOfflineMedicationFromRecords(nid));
    dispatch(removeJustDeletedMedicationFromCurrentRecord(nid));
    dispatch(performFilter());
  };
}

function markConditionAsDeleted(condition: PainCondition): AppThunk {
  const payload = { ...condition, flag_deleted: true, sent_over: undefined };
  return queueDeletion({ type: 'DELETE_OFFLINE_PAIN_CONDITION_MEDS', payload });
}

/** What the editor holds, as a condition. One that the user named gets its fid here. */
function toCondition(edited: EditedPainCondition): AppThunk<PainCondition> {
  return (dispatch) => {
    const { value, isShow, original_fid, first_symptom, diagnosed, preferred_language, translated_value } =
      edited;
    const fid = edited.fid || dispatch(takeOfflineIds('fid')).fid;
    return {
      fid,
      original_fid,
      value,
      translated_value,
      isShow,
      first_symptom,
      diagnosed,
      preferred_language,
    };
  };
}

export function addPainConditionOfflineMeds(edited: EditedPainCondition): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const stored = selectPainConditions(getState()).find(({ fid }) => fid === edited.fid);
    // A sync brought the same condition while its editor was open: the two fill each other's gaps.
    if (stored) {
      const diagnosed = edited.diagnosed || stored.diagnosed;
      const first_symptom = edited.first_symptom || stored.first_symptom;
      return dispatch(
        editPainConditionOfflineMeds({ ...edited, original_fid: stored.fid, diagnosed, first_symptom }),
      );
    }
    const condition = dispatch(toCondition(edited.fid ? edited : { ...edited, original_fid: null }));
    dispatch(addOfflinePainCondition({ ...condition, flag_created: true }));
  };
}

/** Another name has others. */
const membersOfName = new Set([
  'display_value',
  'localized_values',
  'icon_code',
  'icon_colour',
  'updated',
] as const satisfies (keyof PainCondition)[]);

/** Changes the condition that `original_fid` names. With another `fid`, or none, it replaces that condition. */
export function editPainConditionOfflineMeds(edited: EditedPainCondition): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const stored = selectPainConditions(getState()).find(({ fid }) => fid === edited.original_fid);
    // A sync removed it while its editor was open: what the user saves is kept.
    if (!stored) return dispatch(addPainConditionOfflineMeds(edited));

    const named = dispatch(toCondition(edited));
    // The editor holds neither the translations of a name and its glyph, nor what only a newer app knows.
    const kept = withoutFlags(stored);
    const condition = { ...(named.value === stored.value ? kept : omit(kept, membersOfName)), ...named };
    if (condition.fid === stored.fid) {
      dispatch(editOfflinePainCondition(asChanged(stored, condition)));
    } else {
      dispatch(editOfflinePainCondition({ ...condition, flag_created: true }));
      dispatch(markConditionAsDeleted(stored));
    }
    dispatch(performFilter());
  };
}

export function deletePainConditionOfflineMeds(fid: number, remember = true): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const stored = selectPainConditions(getState()).find((condition) => condition.fid === fid);
    if (stored) {
      if (remember) dispatch(markConditionAsDeleted(stored));
      dispatch({ type: 'EDIT_TEMPORARY_MEDICATION_DELETE_PURPOSE', payload: fid });
      dispatch(deleteOfflinePainCondition(fid));
    }
    dispatch(performFilter());
  };
}

export const toggleShowPainConditionOfflineMeds = toggleShowOfflinePainCondition;
