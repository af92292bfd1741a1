import { crashReporter } from '@/core/reporting/crashReporter';
import { RequestFailure } from '@/core/server/failures';
import type {
  ApiEntryRecord,
  ApiPreferencesRecord,
  ApiProfileRecord,
  ApiRecordObject,
  ApiUserRecord,
  UnreadableRecord,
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
  /** What the server holds but the app can't read. */
  readonly unreadable: readonly UnreadableRecord[];
}

type Fetched = ApiRecordObject | UnreadableRecord;

/**
 * A record that can't be read stays on the server and must not stop the sync of all others. The value lists are
 * the exception: entries that were merged without them would lose their values.
 */
function passOver(unreadable: readonly UnreadableRecord[]): void {
  const tell = ({ kind, record_id, at }: UnreadableRecord) => `${kind} ${record_id} at "${at}"`;
  const lists = unreadable.find(({ kind }) => kind === 'user_preferences_record');
  if (lists) throw new RequestFailure('syncGetAllRecordsPost', `unreadable ${tell(lists)}`);
  if (unreadable.length === 0) return;
  crashReporter.notify(
    `Passed over ${unreadable.length} records: ${unreadable.slice(0, 10).map(tell).join(', ')}`,
  );
}

/** Fetches what changed after a time on the server's clock; 0 fetches everything. */
export function getAllRecords(since: number): AppThunk<Promise<AllRecords>> {
  return async (dispatch) => {
    const records = await dispatch(request('syncGetAllRecordsPost', { last_updated: since }));
    const ofType = <Type extends Fetched['record_type']>(type: Type) =>
      records.filter(
        (record): record is Extract<Fetched, { record_type: Type }> => record.record_type === type,
      );
    const unreadable = ofType('unreadable');
    passOver(unreadable);
    return {
      unreadable,
      time: ofType('server_time').at(-1)?.created,
      recordsList: ofType('pain_record'),
      customLists: ofType('user_preferences_record').at(-1),
      myProfile: ofType('user_profile_record').at(-1),
      userRecord: ofType('user_record').at(-1),
    };
  };
}

/** What two fetches have brought, the second from the time of the first on. */
export function withLater(first: AllRecords, second: AllRecords): AllRecords {
  return {
    time: second.time,
    recordsList: [...first.recordsList, ...second.recordsList],
    customLists: second.customLists ?? first.customLists,
    myProfile: second.myProfile ?? first.myProfile,
    userRecord: second.userRecord ?? first.userRecord,
    unreadable: [...first.unreadable, ...second.unreadable],
  };
}
