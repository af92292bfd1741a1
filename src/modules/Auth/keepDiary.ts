import type { AppAction, AppThunk } from '@/core/store/types';
import { defaultFields } from '@/modules/Fields/defaults';
import { authFlush } from './login';
import { registerStoredPushToken } from './pushToken';

/** Makes the whole diary unsent, but for the built-in values: every account begins with those. */
function unsendDiary(): AppAction {
  const lists = Object.entries(defaultFields).map(([type, items]) => [
    type,
    items.map(({ name, show }) => ({ value: name, isShow: Number(show), position: 0 })),
  ]);
  return {
    type: 'UNSEND_DIARY',
    payload: {
      time: 0,
      since: 0,
      unreadable: new Set(),
      lists: { content: Object.fromEntries(lists), updated: 0, isGuess: true },
      profile: { content: {}, updated: 0 },
    },
  };
}

/**
 * Signs the user out, but leaves the diary on the device, without an owner: the next account that logs in gets all
 * of it. The old one may be gone, and every other copy with it.
 */
export function keepDiary(): AppThunk {
  return (dispatch, getState) => {
    const { auth, sync } = getState();
    if (!auth.user && sync.owner_id === undefined) return;
    dispatch(unsendDiary());
    dispatch(authFlush());
    void dispatch(registerStoredPushToken());
  };
}
