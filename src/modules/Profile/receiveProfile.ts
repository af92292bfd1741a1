import type { AppThunk } from '@/core/store/types';
import { isSameValue, isUnansweredAddOf } from '@/modules/Meds/matching';
import type { PainCondition } from '@/modules/Meds/model';
import type { ProfileRecord } from './model';
import { selectPainConditions } from './selectors';

/** The way of every loaded profile into the state: what was deleted here, and waits to be sent, stays away. */
export function receiveProfile(record: ProfileRecord): AppThunk {
  return (dispatch, getState) => {
    const { condition = [], medications = [] } = getState().meds.deleted ?? {};
    const stays = (fid: number) => !condition.some((deleted) => deleted.fid === fid);
    const held = selectPainConditions(getState());
    // This phone has it, or has deleted it, under the id that it gave it. The next sync sorts that out.
    const isSecondCopy = (copy: PainCondition) =>
      !held.some(({ fid }) => fid === copy.fid) &&
      [...held, ...condition].some((item) => isUnansweredAddOf(copy, item));
    const content = record.content && {
      ...record.content,
      condition: record.content.condition?.filter((copy) => stays(copy.fid) && !isSecondCopy(copy)),
      medications: record.content.medications
        ?.filter(({ nid }) => !medications.some((deleted) => isSameValue(deleted.nid, nid)))
        .map((medication) => ({ ...medication, purpose: medication.purpose?.filter(stays) })),
    };
    dispatch({ type: 'GET_MY_PROFILE_SUCCESS', payload: { ...record, content } });
  };
}
