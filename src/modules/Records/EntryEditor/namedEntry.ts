import type { AppThunk } from '@/core/store/types';
import { setRecordToEdit } from '../actions';
import { draftsOf } from '../begun';
import type { DiaryRecord, RecordDraft } from '../model';

/**
 * Editor routes name an entry by its id on the server, or by minus its local number while the server doesn't know
 * it. A link brings that as a text.
 */
function isNamed(entry: RecordDraft, id: number): boolean {
  return id > 0 ? entry.idOnServer === id : entry.id === -id;
}

export function routeIdOf({ idOnServer, id }: Pick<DiaryRecord, 'idOnServer' | 'id'>): number {
  return idOnServer || -id;
}

/** The editor for a draft: one for new entries, or the one for the stored entry that it changes. */
export function editorRouteOf(draft: RecordDraft) {
  const isReflection = draft.type === 'DailyReflection';
  if (draft.createDate === undefined)
    return { screen: isReflection ? 'createReflection' : 'createRecord' } as const;
  return {
    screen: isReflection ? 'editReflection' : 'editRecord',
    params: { id: routeIdOf(draft) },
  } as const;
}

/**
 * Opens the entry that the editor's route names, unless it is open already or not in the diary. What was being
 * written when the app ended comes before the entry of the link that starts it again.
 */
export function openNamedEntry(type: RecordDraft['type'], parameter: unknown): AppThunk {
  return (dispatch, getState) => {
    if (parameter === undefined) return;
    const id = Number(parameter);
    const { current, begun, list } = getState().records;
    const kind = type === 'PainRecord' ? 'record' : 'reflection';
    const edited = current[kind];
    if ((edited && isNamed(edited, id)) || draftsOf(begun)[kind]) return;
    const named = list.find((entry) => entry.type === type && isNamed(entry, id));
    if (named) void dispatch(setRecordToEdit(named, true));
  };
}

/** Changes when another entry comes under the open sections, which then start afresh. */
export function draftKey({ createDate, localUpdated, isDuplicate }: RecordDraft): string {
  return [createDate, localUpdated, isDuplicate].join();
}
