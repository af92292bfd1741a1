import { MILLISECONDS_IN_DAY, timeOfDay } from '@/core/dates/clock';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import { crashReporter } from '@/core/reporting/crashReporter';
import type { ApiEntryRecord } from '@/core/server/operations/records';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppAction, AppThunk } from '@/core/store/types';
import { performFilter } from '@/modules/Filter/actions';
import { deleteRecord, fixDailyReflection, fixDeletedRecord, fixRecord } from '@/modules/Records/actions';
import type { DailyReflection, DiaryRecord } from '@/modules/Records/model';
import { getAllRecords } from './allRecords';
import { timeOf } from './recordFormat';
import { isLiveServerReflection, isReflection, outranked, ownDay } from './reflections';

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

/** Moves morning reflections into the afternoon, and keeps of each day the one that was saved last. */
export function FixDailyReflections(): Repair {
  return async (dispatch, getState) => {
    const reflections = getState().records.list.filter(isReflection);
    const doubles = [...outranked(reflections, wasSavedLater)];
    const early = reflections.filter(
      (entry) => timeOfDay(entry.recordTime + entry.timeOffset) < HALF_DAY && !doubles.includes(entry),
    );
    if (early.length > 0) crashReporter.notify(`Found ${early.length} daily reflections with wrong time`);
    if (doubles.length > 0) {
      crashReporter.notify(
        `Found ${doubles.length} daily reflections which duplicates existing records. Deleting them`,
      );
    }
    for (const entry of early)
      dispatch(fixDailyReflection({ ...entry, recordTime: entry.recordTime + HALF_DAY }));
    await Promise.all(doubles.map((entry) => dispatch(deleteRecord(entry))));
  };
}

function wasSavedLater(one: DailyReflection, other: DailyReflection): boolean {
  return (one.localUpdated - other.localUpdated || one.createDate - other.createDate) > 0;
}

/** The server refused a second reflection of a day: finds the one that stands in the way. */
export function FixDailyReflectionsFromServer(): Repair {
  return async (plainDispatch, getState) => {
    const { dispatch } = plainDispatch(currentSession());
    const before = new Set(getState().records.list);
    const { recordsList } = await dispatch(getAllRecords(0));
    const onServer = recordsList.filter(isLiveServerReflection);
    // What the user changed during the fetch is left alone.
    const reflections = getState()
      .records.list.filter(isReflection)
      .filter((entry) => before.has(entry));

    const corrected = withServerTimes(reflections, onServer);
    const clashing = corrected.length > 0 ? [] : clashingEdits(reflections, onServer);
    if (corrected.length + clashing.length === 0) {
      crashReporter.notify(
        'Seems like we get error 180, but we didnt found any errors locally or on server. PLEASE INVESTIGATE! ' +
          'ALSO WE DIDNT FOUND ANY RECORDS TO DELETE...',
      );
      return;
    }
    if (clashing.length > 0)
      crashReporter.notify(`Found ${clashing.length} records to delete during error 180 fix.`);
    corrected.forEach((entry) => dispatch(fixDailyReflection(entry)));
    await Promise.all(clashing.map((entry) => dispatch(deleteRecord(entry))));
    await dispatch(FixDailyReflections());
  };
}

function withServerTimes(reflections: readonly DailyReflection[], onServer: readonly ApiEntryRecord[]) {
  const byCreated = new Map(onServer.map((record) => [record.created, record.content]));
  return reflections.flatMap((entry): DailyReflection | [] => {
    const { timing, time_offset } = byCreated.get(entry.createDate) ?? {};
    if (timing == null || timing === entry.recordTime) return [];
    const facts = [entry.recordTime, entry.timeOffset, timing, time_offset, entry.createDate];
    crashReporter.notify(`Local record with time on server. DEBUG: ${facts.map(String).join(' ')}`);
    return { ...entry, recordTime: Math.trunc(timing), timeOffset: time_offset ?? entry.timeOffset };
  });
}

/** The unsent reflections for whose day the server has another one. */
function clashingEdits(reflections: readonly DailyReflection[], onServer: readonly ApiEntryRecord[]) {
  const byDay = new Map<number, ApiEntryRecord[]>();
  for (const record of onServer) {
    const day = ownDay(timeOf(record));
    byDay.set(day, [...(byDay.get(day) ?? []), record]);
  }
  return reflections.filter((entry) => {
    // Its own copy, whose answer was lost, is no other one.
    const isAnother = ({ record_id, created }: ApiEntryRecord) =>
      record_id !== Number(entry.idOnServer) && created !== entry.createDate;
    return entry.flag_updated && byDay.get(ownDay(entry))?.some(isAnother);
  });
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
