import type { AppAction } from '@/core/store/types';
import { defaultFields } from '@/modules/Fields/defaults';

/** Makes the whole diary unsent. The next account that logs in gets all of it. */
export function unsendDiary(): AppAction {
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
      lists: { content: Object.fromEntries(lists), updated: 0 },
      profile: { content: {}, updated: 0 },
    },
  };
}
