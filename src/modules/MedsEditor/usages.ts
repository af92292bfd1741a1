import type { RootState } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { selectMedications } from '@/modules/Profile/selectors';

/** How many records name the medication; the one that is being edited counts on its own. */
export function countNidUsages({ records }: RootState, nid: MedicationId): number {
  return [...records.list, records.current.record].filter(
    (entry) => entry?.type === 'PainRecord' && entry.medications[nid],
  ).length;
}

/** How many medications are taken for the condition. */
export function countPurposeUsages(state: RootState, fid: number): number {
  return selectMedications(state).filter(({ purpose }) => purpose?.includes(fid)).length;
}
