/*
 * Runs the deletion of a medication or a condition from the question to the toast. Both public
 * hooks share one flow and differ in how they count usages, remove the item and find it again
 * under a new id. The id of the item being deleted is the hook's only state, and the list reads it
 * through deletingTextOf to mark the row.
 */
import { useState } from 'react';
import { pause } from '@/core/pause';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import type { AppThunk, RootState } from '@/core/store/types';
import { isDuplicateMedication, isSameValue } from '@/modules/Meds/matching';
import type { MedicationId } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { toastWhenStored } from '@/shared/components';
import { deleteMedicationOfflineMeds, deletePainConditionOfflineMeds } from '../actions';
import { confirmDeletion } from '../parts/questions';
import { countNidUsages, countPurposeUsages } from '../usages';

interface Deletion<Id> {
  /**
   * Picks the texts and forms the start of the question's key, such as
   * medication_list_delete_confirmation_popup.
   */
  readonly kind: 'medication' | 'pain_condition';
  readonly countUsages: (state: RootState, id: Id) => number;
  /** The id that the item has now: a sync may give it the server's while the question is open. */
  readonly follow: (before: RootState, now: RootState, id: Id) => Id;
  readonly remove: (id: Id) => AppThunk<Promise<void>>;
}

/** Deletes an item after a question. A pause keeps the row's message on the screen long enough to be seen. */
function useDeletion<Id extends MedicationId>({ kind, countUsages, follow, remove }: Deletion<Id>) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [currentId, setCurrentId] = useState<Id>();

  const deleteWithDialog = async (id: Id) => {
    // Taken before the question, because follow needs the item as it was when the user tapped; its
    // old id may be gone by the time of the answer.
    const before = getState();
    const count = countUsages(before, id);
    const key = `${kind}_list_delete_confirmation_popup` as const;
    // An unused item gets no message about usages.
    const message = count > 0 ? Meds.plurals[`${key}_text_usages_count`](count, count) : undefined;
    if (!(await confirmDeletion(key, message))) return;
    // Set after the answer, so declining never marks the row.
    setCurrentId(id);
    await pause(300);
    // Reads the state anew, since a sync may have replaced the id during the question or the
    // pause.
    await dispatch(remove(follow(before, getState(), id)));
    setCurrentId(undefined);
    // Starts once the removal is done and isn't awaited, so the toast doesn't wait for the server.
    void dispatch(sync());
    await toastWhenStored(Meds.text(texts[kind].deleted));
  };
  return {
    // Hides the promise, so a row can use this as a plain press handler.
    deleteWithDialog: (id: Id) => void deleteWithDialog(id),
    deletingTextOf: (id: Id) => (isSameValue(id, currentId) ? Meds.text(texts[kind].deleting) : undefined),
  };
}

const texts = {
  medication: {
    deleting: 'medication_list_delete_medication_overlay_text',
    deleted: 'medication_list_delete_medication_successful_toast_text',
  },
  pain_condition: {
    deleting: 'pain_condition_list_delete_pain_condition_overlay_text',
    deleted: 'pain_condition_list_delete_pain_condition_successful_toast_text',
  },
} as const;

export function useMedicationDeletion() {
  return useDeletion<MedicationId>({
    kind: 'medication',
    countUsages: countNidUsages,
    follow(before, now, nid) {
      // Only a negative id, given offline, is followed. If -3 was asked about and a sync has
      // stored the same medication as 812, the duplicate is found and 812 is removed. Without a
      // match the id stays as it was.
      const asked = Number(nid) < 0 && selectMedications(before).find((each) => isSameValue(each.nid, nid));
      return (asked && selectMedications(now).find((each) => isDuplicateMedication(each, asked))?.nid) || nid;
    },
    remove: deleteMedicationOfflineMeds,
  });
}

export function useConditionDeletion() {
  return useDeletion<number>({
    kind: 'pain_condition',
    countUsages: countPurposeUsages,
    follow(before, now, fid) {
      // Works like the medications' version but matches by value: a condition asked about as -2
      // and now stored as 57 under the same value is removed as 57.
      const asked = fid < 0 && selectPainConditions(before).find((each) => each.fid === fid);
      return (asked && selectPainConditions(now).find(({ value }) => value === asked.value)?.fid) || fid;
    },
    remove: deletePainConditionOfflineMeds,
  });
}
