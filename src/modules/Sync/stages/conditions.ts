import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import { isSameCondition } from '@/modules/Meds/matching';
import type { PainCondition } from '@/modules/Meds/model';
import { sendAll, unlessRefused, withoutFlags } from './stage';

/** Adds or edits each condition, and resolves with the fids under which the server stored them. */
export async function sendConditions(
  unsent: readonly PainCondition[],
  reference: readonly PainCondition[],
  dispatch: AppDispatch,
): Promise<number[]> {
  const fids: number[] = [];
  await sendAll(unsent, async (sent) => {
    const match =
      reference.find(({ fid }) => fid > 0 && fid === sent.fid) ??
      reference.find((known) => known.fid > 0 && isSameCondition(known, sent));
    const stored = await unlessRefused(store(sent, match, dispatch), ResultCode.conditionRefused);
    if (!stored) return;
    fids.push(stored.fid);
    dispatch({ type: 'EDIT_PAIN_CONDITION_SUCCESS', payload: stored, sent });
    if (stored.fid === sent.fid) return;
    dispatch({
      type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID',
      payload: { old_fid: sent.fid, new_fid: stored.fid },
    });
  });
  return fids;
}

async function store(sent: PainCondition, match: PainCondition | undefined, dispatch: AppDispatch) {
  const condition = withoutFlags(match ? joined(sent, match) : sent);
  const call = (operation: 'syncEditConditionPost' | 'syncAddConditionPost') =>
    unlessRefused(dispatch(request(operation, { condition })), ResultCode.unknownCondition);
  const answer = (match && (await call('syncEditConditionPost'))) ?? (await call('syncAddConditionPost'));
  return answer && { ...condition, fid: answer.fid ?? condition.fid, original_fid: undefined };
}

/** Two entries of one condition fill each other's gaps. An ordinary edit goes as it is: it may clear a date. */
function joined(condition: PainCondition, match: PainCondition): PainCondition {
  if (condition.fid === match.fid && !condition.flag_created) return condition;
  return {
    ...condition,
    fid: match.fid,
    diagnosed: condition.diagnosed || match.diagnosed,
    first_symptom: condition.first_symptom || match.first_symptom,
  };
}
