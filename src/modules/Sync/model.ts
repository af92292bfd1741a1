import type { ListsOnServer } from '@/modules/Fields/unsendValues';
import type { ProfileOnServer } from '@/modules/Profile/unsendProfile';
import type { EntriesOnServer } from '@/modules/Records/unsendEntries';

export interface ApiState {
  /** Milliseconds; only the web edition's log-in has one. */
  readonly keep_alive_timeout: number;
}

export interface SyncState {
  /** The server's time at the last sync that succeeded; 0 fetches everything. */
  readonly last_updated: number;
  /** The server's time when it last answered a fetch, also in a sync that failed afterwards. */
  readonly heard_until: number;
  /** `last_updated` as it was before something made the next sync fetch everything. */
  readonly merged_until: number;
  /** The account whose diary is on the device. Unlike the log-in it is stored without a key, which can get lost. */
  readonly owner_id?: number;
  /** Syncs that the server has answered but that failed, since the last one that succeeded. */
  readonly fail_count: number;
  /** A sync has succeeded since the last logout. */
  readonly synced_first_time: boolean;
  readonly sync_in_progress: boolean;
  /** Entries were sent for creation and no fetch has followed: the server may hold some that have no id here. */
  readonly creations_in_doubt: boolean;
  /** The server has gone back in time, and what it has lost isn't known yet. */
  readonly is_server_behind?: boolean;
  readonly message?: string;
  readonly type?: 'info' | 'success' | 'error';
}

export interface UpgradeState {
  /** The build that last went through the upgrade steps. Absent counts as 0. */
  readonly appVersion?: number;
}

/** What a server holds, for the device to send again what it lacks. A part that is left out stays as it is here. */
export interface DiaryOnServer extends EntriesOnServer {
  /** The server's time of all this. */
  readonly time: number;
  readonly lists?: ListsOnServer;
  readonly profile?: ProfileOnServer;
}

export type SyncAction =
  | {
      readonly type:
        | 'SYNC_SYNC_IN_PROCESS_FLAG_ON'
        | 'SYNC'
        | 'SYNC_OFFLINE_MEDICATIONS'
        | 'SYNC_CUSTOM_LISTS'
        | 'SYNC_SUCCESS_CLOSE'
        | 'SYNC_SYNC_IN_PROCESS_FLAG_OFF'
        | 'SYNC_SERVER_BEHIND';
    }
  /** The server has answered a fetch at this time of its own. */
  | { readonly type: 'SYNC_HEARD'; readonly payload: number }
  | { readonly type: 'SYNC_CREATIONS_IN_DOUBT'; readonly payload: boolean }
  | { readonly type: 'UPGRADE_APP_VERSION'; readonly payload: number }
  | { readonly type: 'UNSEND_DIARY'; readonly payload: DiaryOnServer }
  | {
      readonly type: 'SYNC_SUCCESS';
      /** The server's time; 0 makes the next sync fetch everything. */
      readonly payload: number;
    };
