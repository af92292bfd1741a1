import * as v from 'valibot';
import { type Checked, ignored, maybe, numberOrText, numeric, open, operation } from './operation';
import { translation } from './sectionFields';

/** Choices are any text: one that only a newer app knows goes back as it came. */
const frequencyInfo = open({
  frequency: v.nullish(v.string()),
  repeat_every: v.nullish(numberOrText),
  time_start: v.nullish(v.string()),
  time_end: v.nullish(v.string()),
  time: v.nullish(v.string()),
  days_of_week: maybe(v.array(v.string())),
  day_of_month: v.nullish(numeric),
});

export const medication = open({
  /** Negative until the server has given one, like `fid`. */
  nid: numeric,
  /** The id of its item in the factor lists. */
  fid: numeric,
  common_name: v.string(),
  common_name_translation: maybe(v.string()),
  common_name_translations: maybe(v.array(translation)),
  brand_name: v.string(),
  strength: v.nullish(v.string()),
  strength_units: v.string(),
  dosage_units: v.string(),
  take_as_value: v.nullish(v.string()),
  start_date: v.nullish(v.string()),
  end_date: v.nullish(v.string()),
  dosage: maybe(v.array(open({ value: v.nullable(numberOrText), frequency_info: maybe(frequencyInfo) }))),
  /** The fids of the conditions it is taken for. */
  purpose: maybe(v.array(numeric)),
  med_notes: v.nullish(v.string()),
  special_instructions: v.nullish(v.string()),
  /** The server's stamp of its last change. */
  updated: maybe(numeric),
});
export type ApiMedicationObject = Checked<typeof medication>;

export const medicationOperations = {
  syncAddMedicationPost: operation(
    '/sync/addMedication',
    medication,
    open({ nid: numeric, fid: maybe(numeric) }),
  ),
  syncEditMedicationPost: operation('/sync/editMedication', medication, open({ nid: numeric, fid: numeric })),
  syncDeleteMedicationPost: operation('/sync/deleteMedication', v.object({ nid: numeric }), ignored),
};
