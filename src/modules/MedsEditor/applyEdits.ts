import { layEdits } from '@/core/layEdits';
import { conditionGroups, layMedicationEdits } from '@/modules/Meds/edits';
import type { EditedMedication, EditedPainCondition, Medication, PainCondition } from '@/modules/Meds/model';
import { prepareMedication, toStoredMedication } from './prepareMedication';

/** What the user changed in the editor, laid over the stored medication, which a sync may have changed meanwhile. */
export function applyMedicationEdits(data: EditedMedication, stored?: Medication): Medication {
  const edited = toStoredMedication(data);
  if (!stored || !data.as_opened) return edited;
  const unedited = (medication: Medication) => toStoredMedication(prepareMedication(medication));
  return layMedicationEdits(unedited(data.as_opened), edited, unedited(stored));
}

/** What the user changed in the editor, laid over the stored condition. */
export function applyConditionEdits(data: EditedPainCondition, stored?: PainCondition): EditedPainCondition {
  if (!stored || !data.as_opened) return data;
  return layEdits<EditedPainCondition>(conditionGroups, data.as_opened, data, {
    ...stored,
    original_fid: stored.fid,
  });
}
