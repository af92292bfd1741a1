import type { SliceReducer } from '@/core/store/types';
import type { SyncState } from './model';
import { Sync } from './texts/Sync';

const initialState: SyncState = {
  last_updated: 0,
  fail_count: 0,
  synced_first_time: false,
  sync_in_progress: false,
};

export const SyncReducer: SliceReducer<SyncState> = (state = initialState, action) => {
  switch (action.type) {
    case 'APP_OPEN':
      return state.message || state.sync_in_progress
        ? { ...state, message: undefined, sync_in_progress: false }
        : state;
    case 'LOGOUT':
    case 'SYNC_FAILED_LOGOUT':
    case 'ACCOUNT_DELETED':
      return initialState;
    case 'LOGIN_SUCCESS':
      return action.isNewUser ? { ...state, last_updated: 0 } : state;
    case 'SYNC_SUCCESS':
      return {
        ...state,
        last_updated: action.payload,
        message: Sync.text('sync_reducer_successful_sync_message'),
        type: 'success',
        synced_first_time: true,
        fail_count: 0,
      };
    default:
      return state;
  }
};
