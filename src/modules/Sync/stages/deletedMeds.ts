/*
 * Carries deletions of conditions and then of medications to the server, and drops each from the
 * list of deleted items once its call is through or none was needed. Conditions are first marked
 * with the server's copy they are about to delete. If an earlier attempt left such a mark and the
 * copy has changed since, the deletion is given up and the server's condition stays.
 */
import { editsOf } from '@/core/layEdits';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import { tryToStore } from '@/core/store/tryToStore';
import { isAddedCondition } from '@/modules/Meds/matching';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { sendAll, unlessRefused } from './stage';
import type { MedsOnServer, MedsRun } from './unsentMeds';

export interface DeletedMeds {
  readonly condition: readonly PainCondition[];
  readonly medications: readonly Medication[];
}

export async function sendDeletions(
  deleted: DeletedMeds,
  onServer: MedsOnServer,
  run: MedsRun,
): Promise<void> {
  await deleteConditions(deleted.condition, onServer.condition, run);
  await deleteMedications(deleted.medications, run);
}

/** A condition of the catalog has the same id when another phone adds it again: then that one stays. */
async function deleteConditions(
  deleted: readonly PainCondition[],
  onServer: readonly PainCondition[],
  { dispatch, getState, tried }: MedsRun,
): Promise<void> {
  const held = new Set(selectPainConditions(getState()).map(({ fid }) => fid));
  const uploads = deleted.map((item) => {
    // An add whose answer was lost left the item without the server's id, so it is also matched as
    // an added condition, unless a condition that still exists here holds that id.
    const copy = onServer.find(
      (each) => each.fid === item.fid || (isAddedCondition(each, item) && !held.has(each.fid)),
    );
    const isOvertaken = copy && item.sent_over && !isSameVersion(copy, item.sent_over);
    return { item: { ...item, sent_over: copy ?? null }, copy: isOvertaken ? undefined : copy };
  });
  // The new objects are the ones to remember, as REPLACE_MEDS puts them in place of the old.
  uploads.forEach(({ item }) => tried.add(item));
  dispatch({
    type: 'REPLACE_MEDS',
    payload: new Map(uploads.map(({ item }, place) => [deleted[place]!, item])),
  });
  if (uploads.length > 0) await tryToStore(dispatch);
  await sendAll(uploads, async ({ item, copy }) => {
    // The request names the server's id, the removal below the local one; the two can differ.
    const call = copy && dispatch(request('syncDeleteConditionPost', { fid: copy.fid }));
    if (call) await unlessRefused(call, ResultCode.conditionRefused, ResultCode.unknownCondition);
    dispatch({ type: 'REMOVE_DELETED_PAIN_CONDITION', payload: item.fid });
  });
}

function isSameVersion(one: PainCondition, other: PainCondition): boolean {
  return Object.keys(editsOf([['fid', 'diagnosed', 'first_symptom']], one, other)).length === 0;
}

async function deleteMedications(
  deleted: readonly Medication[],
  { dispatch, tried }: MedsRun,
): Promise<void> {
  deleted.forEach((item) => tried.add(item));
  await sendAll(deleted, async ({ nid }) => {
    // An id that is negative or not a number never came from the server, so the medication is only
    // removed here.
    const call = Number(nid) > 0 && dispatch(request('syncDeleteMedicationPost', { nid: Number(nid) }));
    if (call) await unlessRefused(call, ResultCode.unknownMedication);
    dispatch({ type: 'REMOVE_DELETED_MEDICATION', payload: nid });
  });
}
