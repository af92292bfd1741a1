/*
 * Carries out what a card's menu offers: editing, duplicating and deleting an entry. Editing and
 * duplicating look the entry up in the store, put it into the editor's draft and then open the
 * screen; deleting passes the entry on as given.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import {
  trackDeleteDailyReflection,
  trackDeletePainRecord,
  trackStartRecordCreation,
  trackStartRecordEditing,
} from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { deleteRecord, setRecordToDuplicate, setRecordToEdit } from '../actions';
import { editorRouteOf } from '../EntryEditor/namedEntry';
import { type DiaryRecord, findEntry } from '../model';

/** What a list shows may be older than the diary, so the editors get the entry as it is stored now. */
function storedEntry({ createDate }: DiaryRecord): AppThunk<DiaryRecord | undefined> {
  // The creation date is the key of the lookup, so an outdated copy still finds its entry. The
  // result is undefined once the entry is gone.
  return (_dispatch, getState) => findEntry(getState().records.list, createDate);
}

export function editEntry(shown: DiaryRecord): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const entry = dispatch(storedEntry(shown));
    if (!entry) return;
    // The draft is awaited before the navigation, so that the editor finds the entry when it
    // opens.
    await dispatch(setRecordToEdit(entry));
    trackStartRecordEditing(entry.type);
    rootNavigation.navigate('common', editorRouteOf(entry));
  };
}

export function duplicateEntry(
  shown: DiaryRecord,
  track = trackStartRecordCreation,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const entry = dispatch(storedEntry(shown));
    if (!entry) return;
    await dispatch(setRecordToDuplicate(entry));
    track(entry.type);
    // Without a creation date the route is that of a new entry, createRecord for a pain record.
    // Only this copy loses the date; the stored entry is left as it was.
    rootNavigation.navigate('common', editorRouteOf({ ...entry, createDate: undefined }));
  };
}

export function deleteEntry(entry: DiaryRecord): AppThunk<Promise<void>> {
  return (dispatch) => {
    if (entry.type === 'DailyReflection') trackDeleteDailyReflection();
    else trackDeletePainRecord();
    return dispatch(deleteRecord(entry));
  };
}
