/*
 * Compares the value lists in the state with the fetched ones and sends the differences in four
 * phases: deletions, renames, additions, then visibility and position. Each phase clears the flags
 * of its items as soon as its call succeeds. A pass that sent something leaves the fetched lists
 * unmerged and asks for a second sync; a pass that sent nothing merges them.
 */
import type { SectionField } from '@/core/server/operations/sectionFields';
import { request } from '@/core/server/request';
import { tryToStore } from '@/core/store/tryToStore';
import type { FieldItem } from '@/modules/Fields/model';
import type { AllRecords } from '../allRecords';
import { planChanges, unansweredAdds } from './listChanges';
import type { RunStore, StageResult } from './stage';

/** One pass over the value lists: sends what changed here or, when nothing is left to send, merges the server's. */
export async function syncCustomLists(server: AllRecords, store: RunStore): Promise<StageResult> {
  const { dispatch, getState } = store;
  const custom_lists = server.customLists?.content;
  dispatch({ type: 'SYNC_CUSTOM_LISTS' });
  settle(unansweredAdds(getState().fields, custom_lists), store);
  // The state is read again because settling the unanswered adds may just have changed it.
  const { settled, notes, deletes, edits, creates, shows } = planChanges(getState().fields, custom_lists);
  if (notes.length > 0) dispatch({ type: 'SYNC_CUSTOM_LISTS_SENDING', payload: notes });
  settle(settled, store);
  // Stored before the first request, so the notes outlast an app that stops before the answer
  // arrives.
  if (edits.length + creates.length + shows.length > 0) await tryToStore(dispatch);
  // The awaits run strictly in this order, and a failure skips the rest. For '-a b>a' the old a is
  // thus deleted before b takes its name.
  const sent = [
    await sendDeletions(deletes, store),
    await sendNames('syncEditSectionFieldsPost', edits, store),
    await sendNames('syncAddNewSectionFieldsPost', creates, store),
    await sendLooks(shows, store),
  ];
  const secondSync = sent.includes(true);
  // After an upload the fetched lists are out of date, and merging them would bring back the old
  // state.
  if (custom_lists && !secondSync) dispatch({ type: 'SYNC_CUSTOM_LISTS_SUCCESS', custom_lists });
  return { secondSync };
}

// Each call is settled at once: should a later one fail, the items keep the ids that they got. Each phase tells
// whether it had anything to send.

function settle(sent: readonly FieldItem[], { dispatch }: RunStore): void {
  if (sent.length > 0) dispatch({ type: 'SYNC_CUSTOM_LISTS_CLEAR_FLAGS', payload: { sent } });
}

async function sendDeletions(items: readonly FieldItem[], store: RunStore): Promise<boolean> {
  if (items.length === 0) return false;
  await store.dispatch(request('syncDeleteSectionFieldsPost', { section_fields: items.map(toServer) }));
  settle(items, store);
  return true;
}

async function sendNames(
  operation: 'syncEditSectionFieldsPost' | 'syncAddNewSectionFieldsPost',
  items: readonly FieldItem[],
  store: RunStore,
): Promise<boolean> {
  if (items.length === 0) return false;
  const fids = await store.dispatch(request(operation, { section_fields: items.map(toServer) }));
  // Ids are matched to items by place alone. With one id for two items there is no telling whose
  // it is, so both keep what they had.
  const hasAll = fids.length === items.length;
  settle(hasAll ? items.map((item, place) => ({ ...item, fid: fids[place] })) : items, store);
  return true;
}

/** Sends visibility and position. A rename may just have given an item another id. */
async function sendLooks(items: readonly FieldItem[], store: RunStore): Promise<boolean> {
  if (items.length === 0) return false;
  const { fields } = store.getState();
  const sent = items.map((item) => ({ ...item, fid: fields[item.type][item.id]?.fid ?? item.fid }));
  const content: Record<string, SectionField[]> = {};
  // Grouped under the item's own type: an ineffective factor stays under that key although
  // toServer writes 'alleviating_factor' into the entry.
  for (const item of sent) (content[item.type] ??= []).push(toServer(item));
  const record_type = 'user_preferences_record';
  await store.dispatch(request('syncUpdateRecordPost', { record_type, content }));
  settle(sent, store);
  return true;
}

function toServer(item: FieldItem): SectionField {
  return {
    value: item.name,
    value_type: item.isMedication ? 'medication' : item.systemDefault ? 'default' : 'custom',
    type: item.type === 'ineffective_factor' ? 'alleviating_factor' : item.type,
    isShow: item.show ? 1 : 0,
    position: item.position,
    fid: item.fid === undefined ? undefined : Number(item.fid),
  };
}
