import type { AppThunk } from '@/core/store/types';
import { withoutHidden } from './medsReducer';
import type { ProfileRecord } from './model';

/** The way of every loaded profile into the state: what was deleted here, and waits to be sent, stays away. */
export function receiveProfile(record: ProfileRecord): AppThunk {
  return (dispatch, getState) => {
    const { meds, profile } = getState();
    const content = record.content && {
      ...record.content,
      ...withoutHidden(record.content, profile.content, meds.deleted),
    };
    dispatch({ type: 'GET_MY_PROFILE_SUCCESS', payload: { ...record, content } });
  };
}
