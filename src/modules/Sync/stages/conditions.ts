import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import { isSameCondition } from '@/modules/Meds/matching';
import type { ConditionDate, PainCondition } from '@/modules/Meds/model';
import { sendAll, unlessRefused, withoutFlags } from './stage';

/** Adds or edits each condition, and resolves with the fids under which the server stored them. */
export async function sendConditions(
  unsent: readonly PainCondition[],
  reference: readonly PainCondition[],
  dispatch: AppDispatch,
): Promise<number[]> {
  const fids: number[] = [];
  await sendAll(unsent, async (sent) => {
    const match = conditionIn(reference, sent);
    const stored = await unlessRefused(store(sent, match, dispatch), ResultCode.conditionRefused);
    if (!stored) return;
    fids.push(stored.fid);
    settleCondition(sent, stored, dispatch);
  });
  return fids;
}

/** The server's copy: by id or else, unless the condition is to be deleted, by name. */
export function conditionIn(conditions: readonly PainCondition[], item: PainCondition) {
  const known = conditions.filter(({ fid }) => fid > 0);
  return (
    known.find(({ fid }) => fid === item.fid) ??
    known.find((each) => !item.flag_deleted && isSameCondition(each, item))
  );
}

/** The server's copy takes the place of what was sent, among the purposes too. */
export function settleCondition(sent: PainCondition, stored: PainCondition, dispatch: AppDispatch): void {
  dispatch({ type: 'EDIT_PAIN_CONDITION_SUCCESS', payload: stored, sent });
  if (stored.fid === sent.fid) return;
  dispatch({
    type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID',
    payload: { old_fid: sent.fid, new_fid: stored.fid },
  });
}

async function store(sent: PainCondition, match: PainCondition | undefined, dispatch: AppDispatch) {
  const condition = withoutFlags(match ? joined(sent, match) : sent);
  const call = (operation: 'syncEditConditionPost' | 'syncAddConditionPost') =>
    unlessRefused(dispatch(request(operation, { condition })), ResultCode.unknownCondition);
  const answer = (match && (await call('syncEditConditionPost'))) ?? (await call('syncAddConditionPost'));
  return answer && { ...condition, fid: answer.fid ?? condition.fid, original_fid: undefined };
}

/**
 * Two entries of one condition fill each other's gaps, except where the user has cleared a date: the match may be
 * this very condition, whose add lost its answer. An ordinary edit goes as it is.
 */
function joined(condition: PainCondition, match: PainCondition): PainCondition {
  if (condition.fid === match.fid && !condition.flag_created) return condition;
  const dateOf = (date: ConditionDate) =>
    condition[date] || (condition.cleared?.includes(date) ? null : match[date]);
  return {
    ...condition,
    fid: match.fid,
    diagnosed: dateOf('diagnosed'),
    first_symptom: dateOf('first_symptom'),
  };
}
