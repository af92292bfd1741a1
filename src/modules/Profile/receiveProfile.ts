import type { AppThunk } from '@/core/store/types';
import { isSameValue } from '@/modules/Meds/matching';
import type { ProfileRecord } from './model';

/** The way of every loaded profile into the state: what was deleted here, and waits to be sent, stays away. */
export function receiveProfile(record: ProfileRecord): AppThunk {
  return (dispatch, getState) => {
    const { condition = [], medications = [] } = getState().meds.deleted ?? {};
    const stays = (fid: number) => !condition.some((deleted) => deleted.fid === fid);
    const content = record.content && {
      ...record.content,
      condition: record.content.condition?.filter(({ fid }) => stays(fid)),
      medications: record.content.medications
        ?.filter(({ nid }) => !medications.some((deleted) => isSameValue(deleted.nid, nid)))
        .map((medication) => ({ ...medication, purpose: medication.purpose?.filter(stays) })),
    };
    dispatch({ type: 'GET_MY_PROFILE_SUCCESS', payload: { ...record, content } });
  };
}
