/*
 * Keeps the state of synchronizing: how far it has come, whether a run is in progress, how often
 * it failed and which message the user sees. A run moves from the in-process flag through its
 * messages to SYNC_SUCCESS or API_ERROR. Success moves last_updated forward, and payloads of 0 set
 * it back so that everything is fetched again.
 */
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { SyncState } from './model';
import { Sync } from './texts/Sync';

const initialState: SyncState = {
  last_updated: 0,
  heard_until: 0,
  merged_until: 0,
  fail_count: 0,
  synced_first_time: false,
  sync_in_progress: false,
  creations_in_doubt: false,
};

export const SyncReducer: SliceReducer<SyncState> = (state = initialState, action) => {
  if (isLogout(action)) return initialState;
  switch (action.type) {
    case 'APP_OPEN':
      // Returns the same object when there is nothing to clear, so that opening the app causes no
      // needless change of state.
      return state.message || state.sync_in_progress
        ? { ...state, message: undefined, sync_in_progress: false }
        : state;
    case 'LOGIN_SUCCESS':
      return { ...state, owner_id: action.payload.user_id, ...(action.isNewUser && { last_updated: 0 }) };
    case 'AUTH_FLUSH':
      // What the account holds is unknown from now on, also to the account itself when it returns.
      return { ...initialState, creations_in_doubt: true };
    case 'SYNC_SYNC_IN_PROCESS_FLAG_ON':
      return { ...state, sync_in_progress: true };
    case 'SYNC':
      return { ...state, message: Sync.text('sync_reducer_synchronizing_message'), type: 'info' };
    case 'SYNC_CUSTOM_LISTS':
    case 'SYNC_CUSTOM_LISTS_SUCCESS':
      return { ...state, message: Sync.text('sync_reducer_processing_preferences'), type: 'info' };
    case 'SYNC_HEARD':
      return { ...state, heard_until: action.payload };
    case 'SYNC_CREATIONS_IN_DOUBT':
      return { ...state, creations_in_doubt: action.payload };
    case 'SYNC_SERVER_BEHIND':
      return { ...state, is_server_behind: true };
    case 'UNSEND_DIARY':
      // Only last_updated goes back to 0; merged_until stays, as a record of how far this diary
      // had been merged.
      return {
        ...state,
        last_updated: 0,
        heard_until: action.payload.time,
        is_server_behind: false,
        // The server may hold entries that were deleted here, and have no id any more.
        creations_in_doubt: true,
      };
    case 'SYNC_SUCCESS_CLOSE':
      return { ...state, message: undefined, type: undefined };
    case 'SYNC_SYNC_IN_PROCESS_FLAG_OFF':
      return { ...state, message: undefined, type: undefined, sync_in_progress: false };
    case 'API_ERROR':
      // Errors of other requests leave the state of synchronizing alone.
      if (action.reason !== 'SYNC' && action.reason !== 'CHECK_TOKEN') return state;
      // An error that is marked as unreached doesn't count as a failure: a fail_count of 2 stays
      // 2, whereas a refusal makes it 3.
      return {
        ...state,
        message: action.error,
        type: 'error',
        sync_in_progress: false,
        fail_count: action.isUnreached ? state.fail_count : state.fail_count + 1,
      };
    case 'SYNC_SUCCESS':
      // FixBrokenFields dispatches this with 0 to have everything fetched again. Then last_updated
      // becomes 0, but merged_until keeps its earlier value.
      return {
        ...state,
        last_updated: action.payload,
        merged_until: action.payload || state.merged_until,
        message: Sync.text('sync_reducer_successful_sync_message'),
        type: 'success',
        synced_first_time: true,
        fail_count: 0,
        is_server_behind: false,
      };
    default:
      return state;
  }
};
