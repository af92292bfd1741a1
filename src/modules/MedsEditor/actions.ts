import type { AppThunk } from '@/core/store/types';
import type { MedsAction, OfflineIds } from '@/modules/Meds/model';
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
