/*
 * Brings the diary's entries on this phone and on the server together within a sync run. The
 * fetched entries are first merged into the store, and the uploads are planned from the merged
 * state, then sent in batches. Each batch is settled in the store before the next goes out, so a
 * failure loses nothing that was already taken. After too many failed runs the entries go up
 * singly, so that one refused entry can't stop the others.
 */
import { getConfig } from '@/core/config/getConfig';
import { crashReporter } from '@/core/reporting/crashReporter';
import type { ApiEntryRecord } from '@/core/server/operations/records';
import { request } from '@/core/server/request';
import type { AppDispatch, AppThunk } from '@/core/store/types';
import type { FieldsState } from '@/modules/Fields/model';
import { performFilter } from '@/modules/Filter/actions';
import type { DiaryRecord, ServerRecord } from '@/modules/Records/model';
import type { AllRecords } from '../allRecords';
import { indexFields } from '../entryValues';
import type { SyncAction } from '../model';
import { recordToLocal } from '../recordFormat';
import { type Call, calls, inBatches, planUpload, type Uploads } from './planUpload';
import { allSettledSeq, type RunStore, type StageResult } from './stage';

/** What came of sending an entry: a failure, or a success with the id that a creation answered. */
type Outcome = 'failed' | { readonly id?: number };
/**
 * An outcome belongs to the record at the same place. A missing one counts as success, so an empty
 * array means that all were taken.
 */
type Send = (call: Call, records: readonly ApiEntryRecord[], dispatch: AppDispatch) => Promise<Outcome[]>;

const creationsInDoubt = (payload: boolean): SyncAction => ({ type: 'SYNC_CREATIONS_IN_DOUBT', payload });

/** Merges the server's entries, and sends what changed here. */
export async function syncRecords({ recordsList }: AllRecords, store: RunStore): Promise<StageResult> {
  const { dispatch, getState } = store;
  dispatch(mergeRecords(recordsList));
  const { records, sync } = getState();
  const uploads = planUpload(records);
  const isNothingLeft = calls.every((call) => uploads[call].length === 0);
  // The mark is set before the upload, so it outlasts a creation whose answer gets lost. It goes
  // once a later run finds nothing left to send.
  if (uploads.create.length > 0) dispatch(creationsInDoubt(true));
  else if (isNothingLeft && sync.creations_in_doubt) dispatch(creationsInDoubt(false));
  return { secondSync: !isNothingLeft && (await upload(uploads, store)) };
}

export function mergeRecords(fetched: readonly ApiEntryRecord[]): AppThunk {
  return (dispatch, getState, { now }) => {
    const { fields, records } = getState();
    const payload = { records: toLocal(fetched, fields), lists: fields };
    dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload, now: now() });
    // Filtering again is needed only when the merge put a new list into the store; the reducer's
    // keeping the same array means no change.
    if (getState().records.list !== records.list) dispatch(performFilter());
  };
}

export function toLocal(fetched: readonly ApiEntryRecord[], lists: FieldsState): ServerRecord[] {
  const index = indexFields(lists);
  return fetched.map((record) => recordToLocal(record, index));
}

/** Tells whether the server took any entry. Each batch is settled at once: should a later one fail, it stays sent. */
async function upload(uploads: Uploads, { dispatch, getState }: RunStore): Promise<boolean> {
  const { fields, sync } = getState();
  const index = indexFields(fields);
  // After many failures one bad entry may be what holds back all the others.
  const isOneByOne = sync.fail_count > Number.parseInt(getConfig('BRV_SYNC_FAIL_COUNT'), 10);
  if (isOneByOne) reportOneByOne(uploads, sync.fail_count);
  // The comparison is strict: with a limit of 3, the fourth failure switches. A setting that isn't
  // a number gives `NaN`, and sending stays in batches.
  const send = isOneByOne ? sendOneByOne : sendBatch;
  let taken = 0;
  for (const call of calls) {
    for (const { entries, records } of inBatches(uploads[call], index)) {
      dispatch({ type: 'SYNC_RECORDS_SENDING', payload: entries });
      const outcomes = await send(call, records, dispatch);
      // With the outcomes `{ id: 7 }`, `'failed'` and `{}`, the first and third entries lose their
      // flags, and only the first gets an `idOnServer`.
      const flagsToClear = entries.filter((_, place) => outcomes[place] !== 'failed');
      const changed = entries.flatMap((entry, place): DiaryRecord[] => {
        const outcome = outcomes[place];
        return outcome && outcome !== 'failed' && outcome.id ? [{ ...entry, idOnServer: outcome.id }] : [];
      });
      dispatch({ type: 'SYNC_RECORDS_CLEAR_FLAGS', payload: { changed, flagsToClear } });
      taken += flagsToClear.length;
    }
  }
  if (isOneByOne) crashReporter.notify(`Debug catch about records one by one creation ${taken}`);
  return taken > 0;
}

/**
 * A refused batch throws out of `upload` and ends the stage, while the batches before it stay
 * settled.
 */
const sendBatch: Send = async (call, params, dispatch) => {
  if (call === 'create') {
    const ids = await dispatch(request('syncCreateRecordsPost', { params }));
    // Ids are matched by place alone. When their number differs, none is assigned, but the entries
    // still count as taken.
    return ids.length === params.length ? ids.map((id) => ({ id })) : [];
  }
  await dispatch(request(call === 'delete' ? 'syncDeleteRecordsPost' : 'syncUpdateRecordsPost', { params }));
  return [];
};

const verbs = { delete: 'Deleting', update: 'Updating', create: 'Creating' };

const sendOneByOne: Send = async (call, records, dispatch) => {
  async function sendOne(record: ApiEntryRecord): Promise<Outcome> {
    if (call === 'create') return dispatch(request('syncCreateRecordPost', { params: record }));
    await dispatch(request(call === 'delete' ? 'syncDeleteRecordPost' : 'syncUpdateRecordPost', record));
    return {};
  }
  // Functions are passed rather than promises, so that each call starts after the one before has
  // ended. Failures become outcomes and don't throw.
  const results = await allSettledSeq(records.map((record) => () => sendOne(record)));
  results.forEach(({ status }, place) =>
    crashReporter.leaveBreadcrumb(`${verbs[call]} record ${place} ${status}`),
  );
  return results.map((result) => (result.status === 'fulfilled' ? result.value : 'failed'));
};

function reportOneByOne(uploads: Uploads, failCount: number): void {
  crashReporter.leaveBreadcrumb(`Fail count: ${failCount}`);
  const groups = (['create', 'update', 'delete'] as const).map((call) => ({
    label: `${call[0]!.toUpperCase()}:`,
    entries: uploads[call],
  }));
  const counts = groups.map(({ label, entries }) => label + entries.length).join(' ');
  // A group of more than 50 entries is notified about, while details are noted for groups below
  // 10. From 10 to 50 there is just the count, such as "C:12 U:0 D:1".
  if (groups.some(({ entries }) => entries.length > 50)) {
    crashReporter.notify(`Sync fail limit reached. Trying to create records one by one. ${counts}`);
  }
  crashReporter.leaveBreadcrumb(`Sync fail limit reached. One by one. ${counts}`);
  for (const { label, entries } of groups.filter((group) => group.entries.length < 10)) {
    for (const { idOnServer, createDate, localUpdated, recordTime, timeOffset, type } of entries) {
      // Ids, times and the type are noted, but none of the text that the user wrote.
      const facts = [idOnServer, createDate, localUpdated, recordTime, timeOffset, type];
      crashReporter.leaveBreadcrumb(label + facts.join(' '));
    }
  }
}
