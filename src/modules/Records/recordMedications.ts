import type { MedicationId } from '@/modules/Meds/model';
import type { RecordMedications } from './model';

/** Each of these gives the same map back when it doesn't hold the medication. */

export function withoutMedication(medications: RecordMedications, nid: MedicationId): RecordMedications {
  if (!(nid in medications)) return medications;
  return Object.fromEntries(Object.entries(medications).filter(([key]) => key !== String(nid)));
}

export function rekeyMedication(
  medications: RecordMedications,
  old_nid: MedicationId,
  nid: MedicationId,
): RecordMedications {
  const taken = medications[old_nid];
  if (!taken || String(old_nid) === String(nid)) return medications;
  return { ...withoutMedication(medications, old_nid), [nid]: taken };
}
