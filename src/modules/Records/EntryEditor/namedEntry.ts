import type { AppThunk } from '@/core/store/types';
import { setRecordToEdit } from '../actions';
import type { DiaryRecord, RecordDraft } from '../model';

/**
 * Editor routes name an entry by its id on the server, or by minus its local number while the server doesn't know
 * it. A link brings that as a text.
 */
function isNamed(entry: RecordDraft, id: number): boolean {
  return id > 0 ? entry.idOnServer === id : entry.id === -id;
}

export function routeIdOf({ idOnServer, id }: DiaryRecord): number {
  return idOnServer || -id;
}

/** Opens the entry that the editor's route names, unless it is open already or not in the diary. */
export function openNamedEntry(type: RecordDraft['type'], parameter: unknown): AppThunk {
  return (dispatch, getState) => {
    if (parameter === undefined) return;
    const id = Number(parameter);
    const { current, list } = getState().records;
    const edited = type === 'PainRecord' ? current.record : current.reflection;
    if (edited && isNamed(edited, id)) return;
    const named = list.find((entry) => entry.type === type && isNamed(entry, id));
    if (named) void dispatch(setRecordToEdit(named, true));
  };
}

/** Changes when another entry comes under the open sections, which then start afresh. */
export function draftKey({ createDate, localUpdated, isDuplicate }: RecordDraft): string {
  return [createDate, localUpdated, isDuplicate].join();
}
