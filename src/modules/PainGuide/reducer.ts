import type { SliceReducer } from '@/core/store/types';
import type { PainGuideState } from './model';

const initialState: PainGuideState = { categories: [], featured: [], bookmarked: [], programs_seen: [] };

export const PainGuideReducer: SliceReducer<PainGuideState> = (state = initialState, action) => {
  switch (action.type) {
    case 'LOGOUT':
    case 'SYNC_FAILED_LOGOUT':
    case 'ACCOUNT_DELETED':
      return initialState;
    default:
      return state;
  }
};
