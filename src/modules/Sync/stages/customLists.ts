import { crashReporter } from '@/core/reporting/crashReporter';
import type { SectionField } from '@/core/server/operations/sectionFields';
import { request } from '@/core/server/request';
import {
  type FieldItem,
  FIELDS_ALL,
  type FieldsState,
  isPending,
  noFlags,
  type ServerLists,
} from '@/modules/Fields/model';
import { isSameValue } from '@/modules/Meds/matching';
import type { AllRecords } from '../allRecords';
import { type RunStore, type StageResult, tryToStore } from './stage';

/** The items with unsent changes. "ineffective_factor" only mirrors another list. */
export function pendingItems(fields: FieldsState): FieldItem[] {
  return FIELDS_ALL.filter((type) => type !== 'ineffective_factor').flatMap((type) =>
    fields[type].filter((item): item is FieldItem => item !== null && isPending(item)),
  );
}

function customLocalToServer(item: FieldItem): SectionField {
  return {
    value: item.name,
    value_type: item.isMedication ? 'medication' : item.systemDefault ? 'default' : 'custom',
    type: item.type === 'ineffective_factor' ? 'alleviating_factor' : item.type,
    isShow: item.show ? 1 : 0,
    position: item.position,
    fid: item.fid === undefined ? undefined : Number(item.fid),
  };
}

/** One pass over the value lists: sends what changed here or, when nothing is left to send, merges the server's. */
export async function syncCustomLists(server: AllRecords, store: RunStore): Promise<StageResult> {
  const { dispatch, getState } = store;
  const custom_lists: ServerLists | undefined = server.customLists?.content;
  dispatch({ type: 'SYNC_CUSTOM_LISTS' });

  // Each call is settled at once: should a later one fail, the items keep the ids that they got.
  const clearFlags = (sent: readonly FieldItem[]) => {
    if (sent.length > 0) dispatch({ type: 'SYNC_CUSTOM_LISTS_CLEAR_FLAGS', payload: { sent } });
  };
  if (custom_lists) {
    clearFlags(overtakenRenames(getState().fields, custom_lists));
    const payload = overtakenOrders(getState().fields, custom_lists);
    if (payload.length > 0) dispatch({ type: 'SYNC_CUSTOM_LISTS_GIVE_UP_ORDER', payload });
  }
  const { deletes, edits, creates, shows, settled } = planChanges(getState().fields, custom_lists);
  clearFlags(settled);
  if ([deletes, edits, creates, shows].every((items) => items.length === 0)) {
    if (custom_lists) dispatch({ type: 'SYNC_CUSTOM_LISTS_SUCCESS', custom_lists });
    return { secondSync: false };
  }

  const notes = [
    ...edits.map(({ type, id, sent_over }) => ({ type, id, sent_over })),
    ...shows.map(({ type, id, placed_over }) => ({ type, id, placed_over })),
  ];
  if (notes.length > 0) {
    dispatch({ type: 'SYNC_CUSTOM_LISTS_SENDING', payload: notes });
    await tryToStore(dispatch);
  }
  if (deletes.length > 0) {
    await dispatch(
      request('syncDeleteSectionFieldsPost', { section_fields: deletes.map(customLocalToServer) }),
    );
    clearFlags(deletes);
  }
  for (const [operation, items] of [
    ['syncEditSectionFieldsPost', edits],
    ['syncAddNewSectionFieldsPost', creates],
  ] as const) {
    if (items.length === 0) continue;
    const fids = await dispatch(request(operation, { section_fields: items.map(customLocalToServer) }));
    clearFlags(
      fids.length === items.length ? items.map((item, place) => ({ ...item, fid: fids[place] })) : items,
    );
  }
  if (shows.length > 0) {
    // A rename may just have given the item another id.
    const sent = shows.map((item) =>
      edits.some(({ type, id }) => type === item.type && id === item.id)
        ? { ...item, fid: getState().fields[item.type][item.id]?.fid }
        : item,
    );
    await dispatch(request('syncUpdateRecordPost', preferencesRecord(sent)));
    clearFlags(sent);
  }
  return { secondSync: true };
}

/**
 * Renames that went out without an answer, over a name that the server no longer has. They either arrived or met
 * another phone's change, and sent again they would undo what has happened since.
 */
function overtakenRenames(fields: FieldsState, lists: ServerLists): FieldItem[] {
  return pendingItems(fields)
    .filter((item) => {
      const sections = lists[item.type];
      if (!sections || changeOf(item) !== 'update' || item.sent_over === undefined) return false;
      return sections.find(({ fid }) => isSameValue(fid, item.fid))?.value !== item.sent_over;
    })
    .map((item) => ({ ...item, ...noFlags, flag_updated: true }));
}

/**
 * Likewise the order of a list, which only makes sense as a whole: one item that has moved there tells for all.
 * That says nothing about showing and hiding, which is repeated, at the server's position.
 */
function overtakenOrders(fields: FieldsState, lists: ServerLists) {
  const sent = pendingItems(fields).flatMap((item) => {
    const copy = lists[item.type]?.find(({ fid }) => isSameValue(fid, item.fid));
    if (!copy || !item.flag_update_show || item.placed_over === undefined) return [];
    return { item, position: copy.position ?? 0, isShown: copy.isShow !== 0 };
  });
  const moved = sent.filter(({ item, position }) => position !== item.placed_over);
  const types = new Set(moved.map(({ item }) => item.type));
  return sent
    .filter(({ item }) => types.has(item.type))
    .map(({ item: { type, id, show, switched }, position, isShown }) => {
      return { type, id, position, flag_update_show: Boolean(switched) && Boolean(show) !== isShown };
    });
}

function preferencesRecord(items: readonly FieldItem[]) {
  const content: Record<string, SectionField[]> = {};
  for (const item of items) (content[item.type] ??= []).push(customLocalToServer(item));
  return { record_type: 'user_preferences_record', content } as const;
}

/** Each item carries the flags that its call settles. Those under `settled` need no call. */
type Changes = Record<'deletes' | 'edits' | 'creates' | 'shows' | 'settled', FieldItem[]>;

function planChanges(fields: FieldsState, lists?: ServerLists): Changes {
  const changes: Changes = { deletes: [], edits: [], creates: [], shows: [], settled: [] };
  const pending = pendingItems(fields);
  // The name of a value that this pass renames or deletes is free for a new one.
  const leaving = new Set(
    pending.filter((item) => item.flag_deleted || item.flag_updated).map(({ type, fid }) => `${type} ${fid}`),
  );

  for (const item of pending) {
    const change = changeOf(item);
    const sections = lists?.[item.type];
    if (lists && !sections)
      notifyErrorForCustomLists(`Server fields empty on ${change}`, item, fields, lists);
    const isOwn = !item.systemDefault && !item.isMedication;
    if (!isOwn && change !== 'update show') {
      crashReporter.notify(`Trying to ${change} system default field ${idsOf(item)}`);
    }
    const own = sections?.find(({ fid }) => item.fid !== undefined && isSameValue(fid, item.fid));

    if (change === 'delete') {
      const isOnServer = sections ? own && own.value_type !== 'medication' : item.fid !== undefined;
      changes[isOwn && isOnServer && item.flag_deleted ? 'deletes' : 'settled'].push(item);
      continue;
    }

    const namesake = sections?.find(
      ({ value, fid }) => value === item.name && !leaving.has(`${item.type} ${fid}`),
    );
    const isRenamed = isOwn && change === 'update';
    const isCreated = isOwn && change === 'create' && !namesake;
    const keepsFid = isRenamed || (own && !item.systemDefault);
    const bare = { ...item, ...noFlags, fid: keepsFid ? item.fid : (namesake?.fid ?? item.fid) };
    // A new value takes its visibility and position along.
    const isShown = Boolean(item.flag_update_show) && !isCreated && Number(bare.fid) > 0;
    const rest = { ...bare, flag_created: change === 'create', flag_updated: item.flag_updated };
    // A fetch without lists says that they are as this phone last merged them.
    const nameOnServer = lists ? own?.value : item.renamed_from;
    // Only the answer tells the id of a value that joins its namesake, so that rename is always repeated.
    const sent_over = namesake || nameOnServer === item.name ? undefined : nameOnServer;
    // Nor is it known before that answer whose position it will have.
    const placed =
      isRenamed && namesake ? undefined : sections?.find(({ fid }) => isSameValue(fid, bare.fid));
    const placed_over = lists ? placed && (placed.position ?? 0) : (item.moved_from ?? item.position);
    const settles = { ...rest, flag_update_show: !isShown, sent_over };

    if (isShown) changes.shows.push({ ...bare, flag_update_show: true, placed_over });
    changes[isCreated ? 'creates' : isRenamed ? 'edits' : 'settled'].push(settles);
  }
  return changes;
}

function changeOf(item: FieldItem): 'delete' | 'create' | 'update' | 'update show' {
  if (item.deleted || item.flag_deleted) return 'delete';
  if (item.flag_created || (item.flag_updated && item.fid === undefined)) return 'create';
  return item.flag_updated ? 'update' : 'update show';
}

function idsOf({ type, id, fid }: FieldItem): string {
  return JSON.stringify({ type, id, fid });
}

/** Reports ids and counts: the names are the user's own words. */
function notifyErrorForCustomLists(
  message: string,
  item: FieldItem,
  local: FieldsState,
  server: ServerLists,
) {
  const counts = FIELDS_ALL.map((type) => `${type}:${local[type].length}/${server[type]?.length ?? '-'}`);
  crashReporter.notify(`${message} ${idsOf(item)} ${counts.join(',')}`);
}
