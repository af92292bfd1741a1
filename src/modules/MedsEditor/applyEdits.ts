import { type Groups, layEdits, layTicks } from '@/core/layEdits';
import type { EditedMedication, EditedPainCondition, Medication, PainCondition } from '@/modules/Meds/model';
import { prepareMedication, toStoredMedication } from './prepareMedication';

const medicationGroups: Groups<Medication> = [
  // "2 tablets" from here with a strength from another phone would be a dose that nobody entered.
  [
    'common_name',
    'common_name_translation',
    'common_name_translations',
    'brand_name',
    'strength',
    'strength_units',
    'dosage_units',
    'dosage',
  ],
  ['start_date', 'end_date'],
  ['take_as_value'],
  ['special_instructions'],
  ['med_notes'],
];

const conditionGroups: Groups<EditedPainCondition> = [
  ['fid', 'value', 'translated_value', 'preferred_language'],
  ['diagnosed'],
  ['first_symptom'],
];

/** What the user changed in the editor, laid over the stored medication, which a sync may have changed meanwhile. */
export function applyMedicationEdits(data: EditedMedication, stored?: Medication): Medication {
  const edited = toStoredMedication(data);
  if (!stored || !data.as_opened) return edited;
  const unedited = (medication: Medication) => toStoredMedication(prepareMedication(medication));
  return {
    ...layEdits(medicationGroups, unedited(data.as_opened), edited, unedited(stored)),
    purpose: layTicks(data.as_opened.purpose, edited.purpose, stored.purpose),
  };
}

/** What the user changed in the editor, laid over the stored condition. */
export function applyConditionEdits(data: EditedPainCondition, stored?: PainCondition): EditedPainCondition {
  if (!stored || !data.as_opened) return data;
  return layEdits(conditionGroups, data.as_opened, data, { ...stored, original_fid: stored.fid });
}
