import { getConfig } from '@/core/config/getConfig';
import { crashReporter } from '@/core/reporting/crashReporter';
import type { ApiEntryRecord } from '@/core/server/operations/records';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import type { AllRecords } from '../allRecords';
import type { SyncAction } from '../model';
import {
  type FieldNameIndex,
  hasSameContent,
  indexFields,
  recordToLocal,
  recordToServer,
} from '../recordFormat';
import { planUpload, type Upload } from './planUpload';
import { allSettledSeq, type RunStore, type StageResult } from './stage';

const calls = ['delete', 'update', 'create'] as const;
type Call = (typeof calls)[number];

/** What came of an upload: a failure, or a success with the id that a creation answered. */
type Outcome = 'failed' | { readonly id?: number };
type Send = (call: Call, records: readonly ApiEntryRecord[], dispatch: AppDispatch) => Promise<Outcome[]>;

const creationsInDoubt = (payload: boolean): SyncAction => ({ type: 'SYNC_CREATIONS_IN_DOUBT', payload });

/** One pass over the diary: sends what changed here or, when nothing is left to send, merges the server's. */
export async function syncRecords(server: AllRecords, store: RunStore): Promise<StageResult> {
  const { records, fields, sync } = store.getState();
  const index = indexFields(fields);
  const uploads = planUpload(records, server.recordsList, index);
  // After many failures one bad entry may be what holds back all the others.
  const isOneByOne = sync.fail_count > Number.parseInt(getConfig('BRV_SYNC_FAIL_COUNT'), 10);
  if (isOneByOne) crashReporter.leaveBreadcrumb(`Fail count: ${sync.fail_count}`);

  if (uploads.some(({ call }) => call === 'create')) store.dispatch(creationsInDoubt(true));
  else if (uploads.length === 0 && sync.creations_in_doubt) store.dispatch(creationsInDoubt(false));

  const secondSync = uploads.length > 0 && (await upload(uploads, index, isOneByOne, store));
  if (!secondSync) merge(server.recordsList, index, store);
  return { secondSync };
}

/** Tells whether any entry was settled. */
async function upload(
  uploads: readonly Upload[],
  index: FieldNameIndex,
  isOneByOne: boolean,
  { dispatch }: RunStore,
): Promise<boolean> {
  if (isOneByOne) reportOneByOne(uploads);
  const send = isOneByOne ? sendOneByOne : sendBatch;
  const outcomes = new Map<Upload, Outcome | undefined>();
  for (const call of calls) {
    const group = uploads.filter((each) => each.call === call);
    if (group.length === 0) continue;
    const records = group.map(({ sent }) => recordToServer(sent, index));
    const results = await send(call, records, dispatch);
    group.forEach((each, place) => outcomes.set(each, results[place]));
  }

  const flagsToClear = uploads.filter((each) => outcomes.get(each) !== 'failed').map(({ entry }) => entry);
  const changed = uploads.flatMap((each) => {
    const { entry, sent } = each;
    const outcome = outcomes.get(each);
    // A failed call keeps the id that the fetch told, too: no later fetch may tell it again.
    const idOnServer = (outcome !== 'failed' && outcome?.id) || sent.idOnServer;
    return idOnServer === entry.idOnServer ? [] : { ...sent, idOnServer };
  });
  if (isOneByOne)
    crashReporter.notify(`Debug catch about records one by one creation ${flagsToClear.length}`);
  if (flagsToClear.length + changed.length > 0)
    dispatch({ type: 'SYNC_RECORDS_CLEAR_FLAGS', payload: { changed, flagsToClear } });
  return flagsToClear.length > 0;
}

const sendBatch: Send = async (call, params, dispatch) => {
  if (call === 'create') {
    const ids = await dispatch(request('syncCreateRecordsPost', { params }));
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
  const results = await allSettledSeq(records.map((record) => () => sendOne(record)));
  results.forEach(({ status }, place) =>
    crashReporter.leaveBreadcrumb(`${verbs[call]} record ${place} ${status}`),
  );
  return results.map((result) => (result.status === 'fulfilled' ? result.value : 'failed'));
};

function reportOneByOne(uploads: readonly Upload[]): void {
  const groups = (['create', 'update', 'delete'] as const).map((call) => ({
    label: `${call[0]!.toUpperCase()}:`,
    entries: uploads.filter((each) => each.call === call).map(({ sent }) => sent),
  }));
  const counts = groups.map(({ label, entries }) => label + entries.length).join(' ');
  if (groups.some(({ entries }) => entries.length > 50)) {
    crashReporter.notify(`Sync fail limit reached. Trying to create records one by one. ${counts}`);
  }
  crashReporter.leaveBreadcrumb(`Sync fail limit reached. One by one. ${counts}`);
  for (const { label, entries } of groups.filter((group) => group.entries.length < 10)) {
    for (const { idOnServer, createDate, localUpdated, recordTime, timeOffset, type } of entries) {
      const facts = [idOnServer, createDate, localUpdated, recordTime, timeOffset, type];
      crashReporter.leaveBreadcrumb(label + facts.join(' '));
    }
  }
}

/** An entry that is still unsent stays as it is: its upload will bring the version that wins. */
function merge(fetched: readonly ApiEntryRecord[], index: FieldNameIndex, { dispatch, getState }: RunStore) {
  const incoming = new Map(fetched.map((record) => [record.created, recordToLocal(record, index)]));
  const { list, deleted } = getState().records;
  let known = 0;
  for (const entries of incoming.size > 0 ? [list, deleted] : []) {
    for (const entry of entries) {
      const record = incoming.get(entry.createDate);
      if (!record) continue;
      if (entry.flag_updated) incoming.delete(entry.createDate);
      // The server rewrites renamed values without a new time stamp, so the stamps alone don't tell.
      else if (entry.localUpdated === record.localUpdated && hasSameContent(entry, record, index)) known += 1;
    }
  }
  const records = [...incoming.values()];
  dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records }, shouldFilter: known < records.length });
}
