import { mergePurposes } from '@/modules/Meds/matching';
import type { EditedMedication, EditedPainCondition, Medication, PainCondition } from '@/modules/Meds/model';
import { prepareMedication, toStoredMedication } from './prepareMedication';

/** Fields that mean something only together, and so are taken from one side as a whole. */
type Groups<Item> = readonly (readonly (keyof Item)[])[];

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

/** A missing value, an empty text and an empty list all mean "not given". */
function comparable(value: unknown): string {
  return !value || (Array.isArray(value) && value.length === 0) ? '' : JSON.stringify(value);
}

function changedGroups<Item>(groups: Groups<Item>, opened: Item, edited: Item): Partial<Item> {
  const isChanged = (field: keyof Item) => comparable(edited[field]) !== comparable(opened[field]);
  const fields = groups.filter((group) => group.some(isChanged)).flat();
  return Object.fromEntries(fields.map((field) => [field, edited[field]])) as Partial<Item>;
}

/** Each purpose is ticked by itself, so one that a sync brought stays. */
function applyTicks(opened: Medication, edited: Medication, stored: Medication): readonly number[] {
  const isUnticked = (fid: number) => opened.purpose?.includes(fid) && !edited.purpose?.includes(fid);
  return mergePurposes(
    stored.purpose?.filter((fid) => !isUnticked(fid)),
    edited.purpose?.filter((fid) => !opened.purpose?.includes(fid)),
  );
}

/** What the user changed in the editor, laid over the stored medication, which a sync may have changed meanwhile. */
export function applyMedicationEdits(data: EditedMedication, stored?: Medication): Medication {
  const edited = toStoredMedication(data);
  if (!stored || !data.as_opened) return edited;
  const unedited = (medication: Medication) => toStoredMedication(prepareMedication(medication));
  return {
    ...unedited(stored),
    ...changedGroups(medicationGroups, unedited(data.as_opened), edited),
    purpose: applyTicks(data.as_opened, edited, stored),
  };
}

/** What the user changed in the editor, laid over the stored condition. */
export function applyConditionEdits(data: EditedPainCondition, stored?: PainCondition): EditedPainCondition {
  if (!stored || !data.as_opened) return data;
  return { ...stored, original_fid: stored.fid, ...changedGroups(conditionGroups, data.as_opened, data) };
}
