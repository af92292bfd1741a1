import type {
  ApiEntryRecord,
  ApiPreferencesRecord,
  ApiProfileRecord,
  ApiRecordObject,
  ApiUserRecord,
} from '@/core/server/operations/records';
import { request } from '@/core/server/request';
import type { AppThunk } from '@/core/store/types';

/** What changed on the server, by kind. A kind without changes is absent. */
export interface AllRecords {
  /** The server's time of the answer. */
  readonly time?: number;
  /** Pain records and reflections, deleted ones included. */
  readonly recordsList: readonly ApiEntryRecord[];
  readonly customLists?: ApiPreferencesRecord;
  readonly myProfile?: ApiProfileRecord;
  readonly userRecord?: ApiUserRecord;
}

/** Fetches what changed after a time on the server's clock; 0 fetches everything. */
export function getAllRecords(since: number): AppThunk<Promise<AllRecords>> {
  return async (dispatch) => {
    const records = await dispatch(request('syncGetAllRecordsPost', { last_updated: since }));
    const ofType = <Type extends ApiRecordObject['record_type']>(type: Type) =>
      records.filter(
        (record): record is Extract<ApiRecordObject, { record_type: Type }> => record.record_type === type,
      );
    return {
      time: ofType('server_time').at(-1)?.created,
      recordsList: ofType('pain_record'),
      customLists: ofType('user_preferences_record').at(-1),
      myProfile: ofType('user_profile_record').at(-1),
      userRecord: ofType('user_record').at(-1),
    };
  };
}
