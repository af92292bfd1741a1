import { MILLISECONDS_IN_DAY, timeOfDay } from '@/core/dates/clock';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import { crashReporter } from '@/core/reporting/crashReporter';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppAction, AppThunk } from '@/core/store/types';
import { performFilter } from '@/modules/Filter/actions';
import { fixDailyReflection, fixDeletedRecord, fixRecord } from '@/modules/Records/actions';
import { isReflection } from '@/modules/Records/joinReflections';
import type { DailyReflection, DiaryRecord } from '@/modules/Records/model';
import { versionOnServer } from '@/modules/Records/unsentChange';
import { getAllRecords } from './allRecords';
import { mergeRecords } from './stages/records';

type Repair = AppThunk<Promise<void>>;

const HALF_DAY = MILLISECONDS_IN_DAY / 2;

/** Queues the entries again whose copy on the server has vanished. */
export function FindRecordsWithMissingID(): Repair {
  return async (plainDispatch, getState) => {
    const { auth, records: before } = getState();
    if (!auth.user) return;
    const { dispatch } = plainDispatch(currentSession());
    // An entry that gets its id during the fetch may be missing from it for a good reason.
    const lost = new Set(
      [...before.list, ...before.deleted].map(({ idOnServer }) => idOnServer).filter(Boolean),
    );
    const { recordsList, unreadable } = await dispatch(getAllRecords(0));
    [...recordsList, ...unreadable].forEach(({ record_id }) => lost.delete(record_id));

    const { list, deleted } = getState().records;
    const missing = list.filter(({ idOnServer }) => lost.has(idOnServer));
    const missingDeleted = deleted.filter(({ idOnServer }) => lost.has(idOnServer));
    reportMissing('Found', missing);
    reportMissing('Found DELETED', missingDeleted);
    const fixes = [...missing.map(fixRecord), ...missingDeleted.map(fixDeletedRecord)];
    // The whole diary may be missing: it is filtered once, not for each entry.
    fixes.forEach((fix) => dispatch({ ...fix, shouldFilter: false } as AppAction));
    if (fixes.length > 0) dispatch(performFilter());
  };
}

function reportMissing(found: string, entries: readonly DiaryRecord[]): void {
  const ids = entries.map(({ idOnServer }) => idOnServer).join(',');
  if (entries.length > 0) crashReporter.notify(`${found} ${entries.length} missing records with IDs ${ids}`);
}

/** Moves morning reflections into the afternoon. The diary joins those that then share a day. */
export function FixDailyReflections(): Repair {
  return async (dispatch, getState) => {
    const early = getState()
      .records.list.filter(isReflection)
      .filter((entry) => timeOfDay(entry.recordTime + entry.timeOffset) < HALF_DAY);
    if (early.length > 0) crashReporter.notify(`Found ${early.length} daily reflections with wrong time`);
    for (const entry of early)
      dispatch(fixDailyReflection({ ...entry, recordTime: entry.recordTime + HALF_DAY }));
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

    const moved = before.filter(isReflection).flatMap((entry): DailyReflection | [] => {
      const { recordTime, timeOffset } = versionOnServer(entry) ?? entry;
      return recordTime === entry.recordTime ? [] : { ...entry, recordTime, timeOffset };
    });
    crashReporter.notify(
      `A second reflection of a day was refused, but none found. Moved back: ${moved.length}`,
    );
    for (const entry of moved) dispatch(fixDailyReflection(entry));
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
