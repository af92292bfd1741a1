/*
 * Brings the unsent conditions to the server one by one. toUpload pairs each with the server's
 * copy and works out the version to send, noteUploads settles the final list, and then store edits
 * or adds. The id in the answer goes back into the state, and the medications' purposes are moved
 * to it, so both name the condition as the server does.
 */
import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import { layConditionEdits, repeatConditionEdits, withoutFlags } from '@/modules/Meds/edits';
import { isSameCondition } from '@/modules/Meds/matching';
import type { PainCondition } from '@/modules/Meds/model';
import { sendAll, unlessRefused } from './stage';
import { type MedsOnServer, type MedsRun, mergeInto, noteUploads, type Upload } from './unsentMeds';

/** Adds or edits each condition. */
export async function sendConditions(
  unsent: readonly PainCondition[],
  onServer: MedsOnServer,
  run: MedsRun,
): Promise<void> {
  const { dispatch } = run;
  const planned = unsent.map((condition) => toUpload(condition, onServer.condition));
  const uploads = await noteUploads(planned, (before, after) => followFid(before, after, dispatch), run);
  await sendAll(uploads, async ({ item, copy, version }) => {
    // Version and copy being the same object means that the server already says it all. The
    // comparison is by identity, so an equal clone would be sent.
    if (version === copy) return;
    const fid = await unlessRefused(store(version, copy, dispatch), ResultCode.conditionRefused);
    if (fid === undefined) return;
    dispatch({ type: 'EDIT_PAIN_CONDITION_SUCCESS', payload: { old_fid: item.fid, fid } });
    followFid(item, { fid }, dispatch);
  });
}

function toUpload(item: PainCondition, onServer: readonly PainCondition[]): Upload<PainCondition> {
  // A match by id wins over a lookalike, so a condition is not paired with a similar one while its
  // own copy is there.
  const copy =
    onServer.find(({ fid }) => fid === item.fid) ?? onServer.find((each) => isSameCondition(each, item));
  if (copy) return { item, copy, version: mergeInto(copy, item, rules) };
  const { synced, flag_created } = item;
  // Another phone has deleted it, and here nothing has changed since it was sent.
  const isGone = synced && !flag_created && layConditionEdits(synced, item, synced) === synced;
  // Passing synced as both copy and version makes sendConditions skip the item. Without a copy,
  // store goes straight to the add.
  return isGone ? { item, copy: synced, version: synced } : { item, version: withoutFlags(item) };
}

const rules = {
  lay: layConditionEdits,
  repeat: repeatConditionEdits,
  // The match fills only gaps: a condition without a diagnosed date takes over '01-Jan-2020' from
  // it, but keeps a date of its own. The id is the match's.
  join: (condition: PainCondition, match: PainCondition): PainCondition => ({
    // Only a newer app may know what else the other one says.
    ...match,
    ...condition,
    fid: match.fid,
    diagnosed: condition.diagnosed || match.diagnosed,
    first_symptom: condition.first_symptom || match.first_symptom,
  }),
};

/** Resolves with the id under which the server holds the condition. */
async function store(condition: PainCondition, copy: PainCondition | undefined, dispatch: AppDispatch) {
  const call = (operation: 'syncEditConditionPost' | 'syncAddConditionPost') =>
    unlessRefused(dispatch(request(operation, { condition })), ResultCode.unknownCondition);
  // An edit refused because the server doesn't know the condition falls through to an add.
  const answer = (copy && (await call('syncEditConditionPost'))) ?? (await call('syncAddConditionPost'));
  return answer && (answer.fid ?? condition.fid);
}

/** The medications that are taken for a condition follow it to its new id. */
function followFid(
  { fid: old_fid }: PainCondition,
  { fid: new_fid }: Pick<PainCondition, 'fid'>,
  dispatch: AppDispatch,
): void {
  if (old_fid === new_fid) return;
  dispatch({ type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID', payload: { old_fid, new_fid } });
}
