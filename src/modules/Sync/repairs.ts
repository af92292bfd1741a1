import { MILLISECONDS_IN_DAY, timeOfDay } from '@/core/dates/clock';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import { crashReporter } from '@/core/reporting/crashReporter';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { performFilter } from '@/modules/Filter/actions';
import { isReflection } from '@/modules/Records/joinReflections';
import type { DailyReflection } from '@/modules/Records/model';
import { versionOnServer } from '@/modules/Records/unsentChange';
import { type AllRecords, getAllRecords } from './allRecords';
import type { DiaryOnServer } from './model';
import { mergeRecords, toLocal } from './stages/records';

type Repair = AppThunk<Promise<void>>;

type Times = Pick<DailyReflection, 'recordTime' | 'timeOffset'>;

const HALF_DAY = MILLISECONDS_IN_DAY / 2;

/** Sends the entries again whose copy on the server has vanished. */
export function FindRecordsWithMissingID(): Repair {
  return unsendLost(() => ({}));
}

/** The server has lost what it once held, as after a restored backup: sends it again. */
export function FindLostData(): Repair {
  const repair = unsendLost(({ customLists, myProfile }) => ({
    lists: customLists?.content && { content: customLists.content, updated: Number(customLists.updated) },
    profile: myProfile?.content && { content: myProfile.content, updated: Number(myProfile.updated) },
  }));
  return (dispatch) => {
    dispatch({ type: 'SYNC_SERVER_BEHIND' });
    return dispatch(repair);
  };
}

function unsendLost(partsOf: (server: AllRecords) => Pick<DiaryOnServer, 'lists' | 'profile'>): Repair {
  return async (plainDispatch, getState) => {
    if (!getState().auth.user) return;
    const { dispatch } = plainDispatch(currentSession());
    const server = await dispatch(getAllRecords(0));
    const { fields, records, sync } = getState();
    const payload: DiaryOnServer = {
      ...partsOf(server),
      time: server.time ?? 0,
      since: sync.merged_until,
      entries: toLocal(server.recordsList, fields),
      unreadable: new Set(server.unreadable.map(({ record_id }) => record_id)),
    };
    dispatch({ type: 'UNSEND_DIARY', payload, shouldFilter: true });
    const missing = getState().records.list.filter(
      (entry, place) => !entry.idOnServer && records.list[place]?.idOnServer,
    );
    if (missing.length > 0) crashReporter.notify(`Found ${missing.length} missing records`);
  };
}

/** Gives reflections the times that are found for them, and tells how many. The diary joins those that then share a day. */
function moveReflections(timesOf: (entry: DailyReflection) => Times | undefined): AppThunk<number> {
  return (dispatch, getState, { now }) => {
    const moved = getState()
      .records.list.filter(isReflection)
      .flatMap((entry) => {
        const times = timesOf(entry);
        return times ? { ...times, createDate: entry.createDate } : [];
      });
    if (moved.length > 0)
      dispatch({ type: 'MOVE_REFLECTIONS', payload: moved, now: now(), shouldFilter: true });
    return moved.length;
  };
}

/** Moves morning reflections into the afternoon. */
export function FixDailyReflections(): Repair {
  return async (dispatch) => {
    const moved = dispatch(
      moveReflections(({ recordTime, timeOffset }) =>
        timeOfDay(recordTime + timeOffset) < HALF_DAY
          ? { recordTime: recordTime + HALF_DAY, timeOffset }
          : undefined,
      ),
    );
    if (moved > 0) crashReporter.notify(`Found ${moved} daily reflections with wrong time`);
  };
}

/**
 * The server refused a second reflection of a day: fetches all that it has, and the diary joins the two. When that
 * brings nothing new, the reflections that were moved go back to the day that the server has for them.
 */
export function FixDailyReflectionsFromServer(): Repair {
  return async (plainDispatch, getState) => {
    const { dispatch } = plainDispatch(currentSession());
    const { recordsList } = await dispatch(getAllRecords(0));
    const before = getState().records.list;
    dispatch(mergeRecords(recordsList));
    if (getState().records.list !== before) return;

    const moved = dispatch(
      moveReflections((entry) => {
        const { recordTime, timeOffset } = versionOnServer(entry) ?? entry;
        return recordTime === entry.recordTime ? undefined : { recordTime, timeOffset };
      }),
    );
    crashReporter.notify(`A second reflection of a day was refused, but none found. Moved back: ${moved}`);
  };
}

/** Lists that still have the built-in layout are fetched once more, with all entries. Doesn't wait for that. */
export function FixBrokenFields(): Repair {
  return async (dispatch, getState) => {
    const { auth, fields } = getState();
    const first = fields.aggravating_factor[0];
    if (!auth.user || !first || !isNothingNamedField(first.name)) return;
    crashReporter.notify('Seems like we found user with broken fields. Fixing');
    dispatch({ type: 'SYNC_SUCCESS', payload: 0 });
    // The sync tells of its own failure.
    void Promise.allSettled([dispatch(sync()).then(() => dispatch(performFilter()))]);
  };
}
